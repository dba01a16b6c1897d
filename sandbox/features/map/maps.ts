import { landOf } from '../../art/world/lands'
import { rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { ARENA, CAVES, CITY, FIELDS, HOME, ISLANDS } from '../sound/sounds'

/** What is heard in each group of scenes; elsewhere it is that of the fields. */
const MUSIC: Record<number, number> = {
  201: CITY,
  301: CITY,
  161: HOME,
  171: HOME,
  401: CAVES,
  701: CAVES,
  1001: CAVES,
  151: ISLANDS,
  501: ISLANDS,
  1301: ARENA,
  1401: ARENA,
}
const STAGE = 2

/** A row of `map`; `file` names its land, as in `landOf`. */
export function scene(
  group: number,
  name: [zh: string, en: string, kr: string],
  file: string,
  stage = 0,
  rewardStage = 0,
) {
  const { born, wild } = landOf(file).places
  return {
    name: words(...name),
    group,
    mapType: group,
    res: file,
    pic: file,
    bornpoint: born,
    point: wild,
    music: [MUSIC[group] ?? FIELDS],
    ground: file,
    icon: file,
    opentype: [STAGE, stage] as [number, number],
    rewardkey: [STAGE, rewardStage] as [number, number],
    reward: rewards([1, 50], [2, 5000]),
    rewardshow: rewards([6034, 1], [6051, 1]),
    rewardshow2: rewards([6038, 1], [6036, 1]),
  }
}

export const tables: Tables = {
  map: {
    20001: scene(201, ['灯谷城', 'Lantern City', '등불 마을'], 'city'),

    10001: scene(101, ['流萤草甸', 'Firefly Meadows', '반딧불 초원'], 'field', 0, 5),
    10002: scene(101, ['琥珀丘陵', 'Amber Hills', '호박빛 언덕'], 'autumn-1', 10, 15),
    10003: scene(101, ['银沙湾', 'Silversand Bay', '은모래 만'], 'beach-1', 20, 25),
    10004: {
      ...scene(101, ['低语林地', 'Whispering Woods', '속삭이는 숲'], 'meadow-4', 35, 40),
      icon: 'woods',
    },
    10005: scene(101, ['旧采石场', 'Old Quarry', '옛 채석장'], 'rock-1', 50, 60),
    10006: scene(101, ['星落高原', 'Starfall Heights', '별똥별 고원'], 'snow-1', 70, 80),
  },
}
