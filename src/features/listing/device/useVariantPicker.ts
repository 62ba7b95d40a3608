import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import type { Id } from '#/data/records'
import { useParam } from '#/data/store'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { useLatestPress } from '#/navigation/useLatestPress'
import { showAlert } from '#/platform/alert'
import { trackEvent } from '#/platform/engagement'

import { chooseOn, chosenIds, type Level } from './levels'
import { useChooseVariant } from './useChooseVariant'
import { readBaseAttributes, readNextAttribute, readVariant } from './variantQueries'

const alertNotFoundVariant = () =>
  showAlert(translate('noVariantFound'), translate('noVariantFoundMsg'), [{ text: translate('ok') }])

/** Narrows a model down to one variant, attribute by attribute. The server says which options remain. */
export function useVariantPicker() {
  const modelId = useParam('selling').model?._id ?? ''
  const chooseVariant = useChooseVariant()
  const press = useLatestPress()
  const [levels, setLevels] = useState<Level[]>([])
  const [waiting, setWaiting] = useState(0)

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

  async function ask<Answer>(isLatest: () => boolean, read: () => Promise<Answer | undefined>) {
    setWaiting((count) => count + 1)
    const answer = await read().catch(() => null)
    setWaiting((count) => count - 1)
    if (answer) return answer
    if (isLatest()) (answer === null ? showError : alertNotFoundVariant)()
    return undefined
  }

  async function choose(index: number, id: Id) {
    const isAnswered = index === filterableAttributes.length || shown.length > index + 1
    if (shown[index]?.chosen === id && isAnswered) return
    const isLatest = press()
    const kept = chooseOn(shown, index, id)
    setLevels(kept)

    const next = filterableAttributes[index]
    const [option, ...previous] = chosenIds(kept)
    if (!next || !baseAttribute || !option) return
    const answer = await ask(isLatest, async () => {
      const reply = await readNextAttribute(modelId, baseAttribute.id, option, next.id, previous)
      return reply?.queryAttribute
    })
    // The seller may have corrected the choice meanwhile.
    if (answer) setLevels((current) => (current === kept ? [...kept, { attribute: answer }] : current))
  }

  async function confirm() {
    const [option, ...others] = chosen
    if (!baseAttribute || !option) return
    const isLatest = press()
    const variant = await ask(isLatest, () => readVariant(modelId, baseAttribute.id, option, others))
    if (!variant || !isLatest()) return
    chooseVariant(variant)
    trackEvent('Selected Listing Variant', {})
  }

  return {
    levels: shown,
    choose,
    confirm,
    isComplete: Boolean(baseAttribute) && chosen.length === filterableAttributes.length + 1,
    isLoading: waiting > 0 || base.isLoading,
    noAnswer: base.isError,
    retry: base.refetch,
  }
}
