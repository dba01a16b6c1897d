/** A method that guides call by name. */
export interface GuideActionRow {
  id: number
  /** The path of a node, and a component on it; without a path the method is one of `CodeBase`. */
  node?: string
  script?: string
  action: string
  actionParam?: number | string | (number | string)[]
}

/** The id of a row; as a text also "~id" for the opposite, and "id|a|b" with arguments. */
export type ActionRef = number | string
