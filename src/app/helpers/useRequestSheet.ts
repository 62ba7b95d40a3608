import { useMutation, useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'

import type { ApiError } from '#/data/http'
import type { ModalizeRef } from '#/design/Modalize'
import { showError } from '#/design/showError'

type Options<Input> = {
  request: (input: Input) => Promise<unknown>
  /** Called once the sheet has gone. */
  onSuccess: () => void
}

/**
 * For a sheet that asks before it changes something: open from the moment it is mounted until the server has
 * answered. Without an answer it stays open for another try. `isSending` belongs on its buttons.
 */
export function useRequestSheet<Input = void>({ request, onSuccess }: Options<Input>) {
  const queries = useQueryClient()
  const sheet = useRef<ModalizeRef>(null)
  useEffect(() => sheet.current?.open(), [])

  const { mutate, isPending } = useMutation({
    mutationFn: request,
    onSuccess: () => sheet.current?.close(onSuccess),
    onError({ reason }: ApiError) {
      showError(reason)
      if (!reason) return
      sheet.current?.close()
      // A refusal means that the screen shows what is no longer so.
      void queries.invalidateQueries()
    },
  })
  return { sheet, close: () => sheet.current?.close(), send: mutate, isSending: isPending }
}
