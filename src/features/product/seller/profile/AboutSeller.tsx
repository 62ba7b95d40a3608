import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

import { NoDataFound } from './NoDataFound'
import type { TabFrame } from './SellerTabs'

/** Sellers can't describe themselves yet. */
export const AboutSeller = ({ frame }: { frame: TabFrame }) => (
  <ScrollView contentContainerStyle={frame.contentContainerStyle}>
    <NoDataFound title={translate('sellerProfile.NoSescriptionSeller')} />
  </ScrollView>
)
