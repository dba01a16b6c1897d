/** The seasons of the underground city. */
export interface DungeonSeasonRow {
  /** The species that stands over the season's rewards. */
  showcard?: number
}
