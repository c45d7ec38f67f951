/** What placing an order keeps. */
export interface PlacingRecords {
  /** Numbers under which label readings are charged, each once. */
  label_charges: {deduct_sn: string; member_id: string; paid: boolean}[];
}
