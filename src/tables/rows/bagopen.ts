/** What each further page of a bag costs. */
export interface BagPageRow {
  type: number
  count: number
  cost: number
}
