import type { ReactNode } from 'react'
import { ErrorBoundary } from 'react-error-boundary'

import { crash } from '#/platform/crash'

type Props = {
  /** What the card shows. Lists recycle their cells, and the next record gets a try of its own. */
  record: unknown
  children: ReactNode
}

/** Goes around each card of a list: one that fails to render is left out, and the rest of the page stays. */
export const CardBoundary = ({ record, children }: Props) => (
  <ErrorBoundary fallback={null} resetKeys={[record]} onError={crash.recordError}>
    {children}
  </ErrorBoundary>
)
