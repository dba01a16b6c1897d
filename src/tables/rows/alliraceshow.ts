/** How a thing on the guild's race track looks; its id is the thing's type. */
export interface RaceThingRow {
  /** A picture in the folder "alliancerace". */
  icon?: string
  anime?: number
}
