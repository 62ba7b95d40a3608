import { useParam } from '#/data/store'
import { usePostProductStatus } from '#/data/useDraft'
import { useDelayedFlag } from '#/design/useDelayedFlag'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { finish } from '#/navigation/navigate'

/** Covers a page while its draft is posted. Where that takes long, the seller may go on: a line tells them how it went. */
export function PostingLoader() {
  const isPosting = usePostProductStatus() === 'loading'
  const isTradeIn = useParam('selling').trade_in
  const isSlow = useDelayedFlag(isPosting, 1000)
  return (
    <VelmoLoader
      isVisible={isPosting}
      text={isSlow ? translate(isTradeIn ? 'requestIsSent' : 'listingIsSent') : undefined}
      onBack={isSlow ? () => finish('ProductsScreen') : undefined}
      backTitle={translate('continue')}
    />
  )
}
