import { landOf } from '../../art/world/lands'
import { rewards } from '../../rewards'
import { type Tables, words } from '../../tables'

const JOURNEY_MUSIC = 1101
const STAGE = 2

function scene(group: number, name: [zh: string, en: string], file: string, stage = 0, rewardStage = 0) {
  const { born, wild } = landOf(file).places
  return {
    name: words(...name),
    group,
    mapType: group,
    res: file,
    pic: file,
    bornpoint: born,
    point: wild,
    music: [JOURNEY_MUSIC],
    ground: file,
    icon: file,
    opentype: [STAGE, stage] as [number, number],
    rewardkey: [STAGE, rewardStage] as [number, number],
    reward: rewards([1, 50], [2, 5000]),
    rewardshow: rewards([6034, 1], [6051, 1]),
    rewardshow2: rewards([6035, 1], [6036, 1]),
  }
}

export const tables: Tables = {
  map: {
    20001: scene(201, ['灯谷城', 'Lantern City'], 'city'),

    10001: scene(101, ['流萤草甸', 'Firefly Meadows'], 'field', 0, 5),
    10002: scene(101, ['琥珀丘陵', 'Amber Hills'], 'autumn-1', 10, 15),
    10003: scene(101, ['银沙湾', 'Silversand Bay'], 'beach-1', 20, 25),
    10004: scene(101, ['低语林地', 'Whispering Woods'], 'meadow-4', 35, 40),
    10005: scene(101, ['旧采石场', 'Old Quarry'], 'rock-1', 50, 60),
    10006: scene(101, ['星落高原', 'Starfall Heights'], 'snow-1', 70, 80),

    11101: scene(111, ['迷雾小径', 'Misty Trail'], 'meadow-5'),
    11102: scene(111, ['迷雾深处', 'Heart of the Mist'], 'meadow-6'),
    15101: scene(151, ['浮灯群岛', 'Isles of Floating Lanterns'], 'sea-1'),
    16001: scene(161, ['家园', 'Homestead'], 'home-1'),
    16002: scene(171, ['饲育屋', 'Breeding House'], 'hall-1'),
    30001: scene(301, ['公会营地', 'Guild Camp'], 'autumn-2'),
    30002: scene(302, ['公会秘境', 'Guild Wilds'], 'snow-2'),
    40001: scene(401, ['萤石矿', 'Glowstone Mine'], 'rock-2'),
    50001: scene(501, ['神兽岛', 'Isle of Beasts'], 'beach-2'),
    70001: scene(701, ['回声洞窟', 'Echo Cave'], 'rock-3'),
    90001: scene(901, ['秘境庭院', 'Secret Garden'], 'meadow-9'),
    100101: scene(1001, ['地下城', 'City Below'], 'rock-4'),
    130101: scene(1301, ['道馆街', 'Gym Street'], 'autumn-3'),
    140101: scene(1401, ['晨曦道馆', 'Dawn Gym'], 'hall-2'),
  },
}
