import { globals } from '../../global'
import { Config } from '../../tables'

/** What differs between the two games. Names, titles and rules are text ids. */
export interface RuinsGame {
  /** In `ruinsReward`, and for a sweep. */
  type: number
  countGroup: number
  name: number
  title: number
  rules: number
  ranking: number
  way: number
  /** Follows a result. */
  unit: string
  place: string
}

export const DESERT: RuinsGame = {
  type: 1,
  countGroup: 32,
  name: 1003324,
  title: 1003329,
  rules: 1003464,
  ranking: 121,
  way: 229,
  unit: 's',
  place: 'desert',
}
export const PAGODA: RuinsGame = {
  type: 2,
  countGroup: 33,
  name: 1003325,
  title: 1003331,
  rules: 1003465,
  ranking: 122,
  way: 230,
  unit: '',
  place: 'pagoda',
}

/** The pop-ups are told a game by its place here. */
export const GAMES = [DESERT, PAGODA]

export const getRuinsPath = (name: string) => `${globals.ResNetPath}ruins/${name}`

/** The best first. */
export const tiersOf = (game: RuinsGame) =>
  Object.values(Config('ruinsReward') ?? {}).filter(({ type }) => type === game.type)

/** None for a result that is worse than all. */
export const tierFor = (game: RuinsGame, result: number) =>
  tiersOf(game).find(({ time }) => time[1] >= result)
