import { type Rows, words } from '../../tables'

export type Button = Rows['buttonsort']

/** The strips of the main screen; buttons at `NOWHERE` are tabs and functions without a button of their own. */
export const [NOWHERE, LEFT, CITY, RIGHT, FIELD] = [0, 1, 2, 3, 5]

/** Only the older main screen has this strip; its offers hang under these buttons. */
export const OFFERS = 4

/** Strips of the event pages: offers for new players, events, welfare, draws, goals. */
export const [FIRST, EVENTS, WELFARE, DRAWS, GOALS] = [21, 26, 44, 45, 46]

export type Rule = Pick<Button, 'openType' | 'key'>
export const always: Rule = { openType: 0, key: [0] }
export const level = (lv: number): Rule => ({ openType: 1, key: [lv] })
/** From that level on, while that row of `limitedtimeactive` is on. */
export const from = (lv: number, hours: number): Rule => ({ openType: 7, key: [lv, [hours]] })
export const stage = (passed: number): Rule => ({ openType: 2, key: [passed] })
export const petHouse = (lv: number): Rule => ({ openType: 6, key: [lv] })
export const trainer = (lv: number, degree: number): Rule => ({ openType: 10, key: [lv, degree] })
export const unbound: Rule = { openType: 14, key: [0] }

/** Its picture, its name, what unlocks it, and the way that a tap opens. */
export type Face = [
  icon: string,
  name: [zh: string, en: string, kr: string],
  rule: Rule,
  way?: number,
  more?: Partial<Button>,
]

/** A row of `buttonsort`, at a place in one of the strips. */
export const button = (
  posType: number,
  order: number,
  ...[icon, name, rule, type = 0, more]: Face
): Button => ({
  ...rule,
  posType,
  order,
  icon,
  name: words(...name),
  title: name[1].replaceAll(' ', '_'),
  type,
  ...more,
})

/** A button of an event; it is there while the event is on. */
export const during = (activity: number, more?: Partial<Button>): Partial<Button> => ({
  activityId: [activity],
  showtime: 1,
  ...more,
})

export const locked = { display: 1 } as const
