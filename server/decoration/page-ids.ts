/** Ids of the sample pages; the app and the common configuration know some of them. */
export const pageIds = {
  home: '2001000000000000001',
  homeScenic: '2001000000000000011',
  homeRoutes: '2001000000000000012',
  homeStays: '2001000000000000013',
  homeFood: '2001000000000000014',
  winter: '2001000000000000021',
  discountTickets: '1955196417245425666',
  ticketLinkage: '2016044788281319426',
  /** The same page; QR codes and the hotel orders lead to it. */
  ticketLinkageOffers: '2015612196218281986',
  coupons: '2020709124090195969',
} as const
