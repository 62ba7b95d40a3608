import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import type { Id } from '#/data/records'
import { useParam } from '#/data/store'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'

import { chooseOn, chosenIds, type Level } from './levels'
import { useChooseVariant } from './useChooseVariant'
import { readBaseAttributes, readNextAttribute, readVariant } from './variantQueries'

const alertNotFoundVariant = () =>
  showAlert(translate('noVariantFound'), translate('noVariantFoundMsg'), [{ text: translate('ok') }])

/** Narrows a model down to one variant, attribute by attribute. The server says which options remain. */
export function useVariantPicker() {
  const modelId = useParam('selling').model?._id ?? ''
  const chooseVariant = useChooseVariant()
  const isInFront = useIsInFront()
  const [levels, setLevels] = useState<Level[]>([])
  const [isBusy, setBusy] = useState(false)

  const base = useQuery({
    queryKey: ['Variant Attributes', modelId],
    queryFn: async () => (await readBaseAttributes(modelId)) ?? null,
    // The choices of this visit stand on one answer.
    staleTime: Infinity,
    gcTime: 0,
  })
  const { baseAttribute, filterableAttributes = [] } = base.data ?? {}
  const shown = levels.length || !baseAttribute ? levels : [{ attribute: baseAttribute }]
  const chosen = chosenIds(shown)

  async function ask<Answer>(read: () => Promise<Answer | undefined>) {
    setBusy(true)
    const answer = await read().catch(() => null)
    setBusy(false)
    if (answer === null) showError()
    else if (!answer) alertNotFoundVariant()
    return answer ?? undefined
  }

  async function choose(index: number, id: Id) {
    const isAnswered = index === filterableAttributes.length || shown.length > index + 1
    if (shown[index]?.chosen === id && isAnswered) return
    const kept = chooseOn(shown, index, id)
    setLevels(kept)

    const next = filterableAttributes[index]
    const [option, ...previous] = chosenIds(kept)
    if (!next || !baseAttribute || !option) return
    const answer = await ask(async () => {
      const reply = await readNextAttribute(modelId, baseAttribute.id, option, next.id, previous)
      return reply?.queryAttribute
    })
    if (answer) setLevels([...kept, { attribute: answer }])
  }

  async function confirm() {
    const [option, ...others] = chosen
    if (!baseAttribute || !option) return
    const variant = await ask(() => readVariant(modelId, baseAttribute.id, option, others))
    if (variant && isInFront()) chooseVariant(variant)
  }

  return {
    levels: shown,
    choose,
    confirm,
    isComplete: Boolean(baseAttribute) && chosen.length === filterableAttributes.length + 1,
    isLoading: isBusy || base.isLoading,
    noAnswer: base.isError,
    retry: base.refetch,
  }
}
