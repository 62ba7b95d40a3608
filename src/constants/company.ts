/** Facts of the company behind the app, which texts and pages name. */
export const COMPANY = {
  website: 'velmo.example',
  phone: '8001234567',
  registry: '000000',
  twitter: 'https://twitter.com/velmo',
  instagram: 'https://www.instagram.com/velmo?hl=en',
}

/** Where devices are handed in. */
export const TradeInOffices = [
  {
    id: '1',
    name: 'Riyadh',
    nameAr: 'الرياض',
    addressLine1: 'King Fahd Road, Al Olaya',
    addressLine1Ar: 'طريق الملك فهد، العليا',
    addressLine2: 'Building 12, ground floor',
    addressLine2Ar: 'مبنى 12، الدور الأرضي',
    timing: 'Sunday to Thursday, 9 AM to 5 PM',
    timingAr: 'الأحد إلى الخميس، 9 ص إلى 5 م',
    locationUrl: 'https://www.openstreetmap.org/?mlat=24.6949&mlon=46.6850#map=16/24.6949/46.6850',
  },
]
