/** The seeded orders that tests speak of most, by where they stand. The releasing shop's, and the receiving shop's once taken. */
export const seeded = {
  /** In the pool. */
  open: '701',
  alsoOpen: '702',
  subsidised: '704',
  /** Shops may offer their price. */
  withQuotes: '705',
  /** For the receiving shop alone, which has not answered yet. */
  assigned: '711',
  assignedFromChannel: '712',
  toPay: '715',
  /** The receiving shop has it and has to send it next. */
  taken: '721',
  withPhotosInReview: '723',
  withOwnRider: '731',
  withCourier: '732',
  withAnotherCourier: '734',
  readyToSend: '735',
  delivered: '741',
  finished: '753',
  refundAsked: '771',
  /** Written and not released. */
  saved: '791',
};
