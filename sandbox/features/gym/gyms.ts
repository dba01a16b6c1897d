/*
 * Defines the gyms and derives everything else from their order in `GYMS`. A gym's place gives its
 * id, and from that come its buff, trainers, street and hall by plain arithmetic. The rows in
 * `tables` are built once at loading, while `foesOf` makes the opposing team for each battle from
 * the same species and levels, so what a trainer's row announces matches who is fought.
 */
import { hallPlaces } from '../../art/world/hall'
import { streetPlaces } from '../../art/world/street'
import type { ThingName } from '../../art/world/things'
import { MINUTE } from '../../clock'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { type Team, wildTeam } from '../battle/teams'
import { scene } from '../map/maps'

/**
 * The order is that of the arguments of `words`, into which these are spread.
 */
type Said = [zh: string, en: string, kr: string]
/**
 * The stats that `foesOf` raises to match the challengers; a gym's boost is one of them too.
 */
const STATS = ['maxHp', 'attack', 'magic', 'defence', 'ward', 'speed'] as const
type Stat = (typeof STATS)[number]

export const FIRST_GYM = 1001
export const GYM_POINTS = 12
/**
 * holders.ts compares this with the time since a gym changed hands, and the client gets it through
 * `configvalue`.
 */
export const PROTECTION = 30 * MINUTE
const [FIRST_STREET, FIRST_HALL] = [130101, 140101]
/** Rows of `timebuff` by gym; of `pavilionnpc`, `animpath` and `reward` by trainer. */
const [FIRST_BUFF, FIRST_TRAINER] = [1_411_101, 1_411_201]

const AREAS: [name: Said, land: string][] = [
  [['樱花街', 'Blossom Row', '벚꽃 거리'], 'street-1'],
  [['红枫坡', 'Maple Rise', '단풍 언덕'], 'autumnstreet-1'],
]

interface Gym {
  name: Said
  building: ThingName
  /** The element, by its words and its sign. */
  kind: Said
  sign: number
  /**
   * That of the first trainer; each later one is a level higher.
   */
  level: number
  /** The leader has them all, the others the last ones. */
  species: number[]
  leader: Said
  boast: Said
  /** What its holder's team has a tenth more of. */
  boost: [Stat, Said]
}

// biome-ignore format: a table
const GYMS: Gym[] = [
  { name: ['林语道馆', 'Grove Gym', '숲속 도장'], building: 'groveGym', kind: ['草', 'leaf', '풀'], sign: 3, level: 10, species: [1032, 1061, 1031, 1031], leader: ['青禾', 'Fern', '새솔'], boast: ['根扎得深，就不怕风。', 'Deep roots fear no storm. Let’s see yours.', '뿌리 깊은 나무는 흔들리지 않아.'], boost: ['maxHp', ['生命', 'HP', 'HP']] },
  { name: ['潮声道馆', 'Tide Gym', '파도 도장'], building: 'tideGym', kind: ['水', 'water', '물'], sign: 2, level: 16, species: [1101, 1022, 1021, 1021], leader: ['阿澜', 'Marina', '바다'], boast: ['潮水总会回来，你呢？', 'The tide always comes back. Will you?', '파도는 늘 돌아오지. 너는 어떨까?'], boost: ['ward', ['特防', 'Ward', '특방']] },
  { name: ['烛火道馆', 'Ember Gym', '불꽃 도장'], building: 'emberGym', kind: ['火', 'fire', '불'], sign: 1, level: 23, species: [1013, 1052, 1012, 1011], leader: ['炎生', 'Flint', '불새'], boast: ['别靠太近，会烫着。', 'Don’t stand too close. It’s about to get warm.', '너무 가까이 오면 뜨거울걸.'], boost: ['attack', ['攻击', 'Attack', '공격']] },
  { name: ['惊雷道馆', 'Thunder Gym', '천둥 도장'], building: 'thunderGym', kind: ['电', 'spark', '전기'], sign: 4, level: 30, species: [1111, 1043, 1042, 1042], leader: ['小霆', 'Zara', '우레'], boast: ['一眨眼就结束了。', 'Blink and you’ll miss it.', '눈 깜짝할 새에 끝날 거야.'], boost: ['speed', ['速度', 'Speed', '속도']] },
  { name: ['磐石道馆', 'Crag Gym', '바위 도장'], building: 'cragGym', kind: ['岩', 'stone', '바위'], sign: 5, level: 37, species: [1053, 1111, 1052, 1052], leader: ['石伯', 'Boris', '돌쇠'], boast: ['山可不会给人让路。', 'A mountain steps aside for nobody.', '산은 누구에게도 비켜 주지 않는다.'], boost: ['defence', ['防御', 'Defence', '방어']] },
  { name: ['暮色道馆', 'Dusk Gym', '황혼 도장'], building: 'duskGym', kind: ['夜', 'night', '밤'], sign: 8, level: 46, species: [1121, 1083, 1082, 1074], leader: ['夜阑', 'Vesper', '그믐'], boast: ['走到这里，灯都该熄了。', 'This is where the lanterns go out.', '여기서 모든 등불이 꺼진다.'], boost: ['magic', ['特攻', 'Magic', '특공']] },
]

/**
 * Six gyms in two areas make three a street. It has to be a whole number, as it divides and wraps
 * the gyms' places below.
 */
const GYMS_A_STREET = GYMS.length / AREAS.length
const { first, second, leader } = hallPlaces.folk
/**
 * In the order of the fights. A trainer's index here is the `place` used throughout, and equals
 * the count of those beaten before.
 */
const PLACES = [first, second, leader]
const LEADER = PLACES.length - 1

/**
 * One fewer than the places: the leader finds no entry here or in `GREETINGS`, and so gets a name
 * and boast of their own.
 */
const RANKS: Said[] = [
  ['学徒', 'Apprentice', '수련생'],
  ['教练', 'Coach', '사범'],
]
const GREETINGS: Said[] = [
  [
    '想见馆主？先过我这一关！',
    'Want to see the leader? You’ll have to get past me!',
    '관장님을 만나려면 나부터 이겨 봐!',
  ],
  [
    '有两下子。不过到此为止了。',
    'Not bad at all. But this is as far as you go.',
    '제법인데. 하지만 여기까지야.',
  ],
]
const GRADES: Said[] = [
  ['简单', 'Easy', '쉬움'],
  ['普通', 'Normal', '보통'],
  ['困难', 'Hard', '어려움'],
]

/**
 * The ids must run without gaps, since gym.ts finds the next gym by adding one.
 */
export const GYM_IDS = GYMS.map((_, at) => FIRST_GYM + at)
/**
 * Expects an id from `GYM_IDS`; another one gives undefined despite the type.
 */
const gymOf = (id: number) => GYMS[id - FIRST_GYM]!
export const buffOf = (id: number) => FIRST_BUFF + id - FIRST_GYM
export const boostOf = (id: number) => gymOf(id).boost[0]

/**
 * The leader of gym 1002 is 1,411,201 + 1 × 3 + 2 = 1,411,206. The stride is the number of places,
 * so no two trainers share an id.
 */
const trainerId = (id: number, place: number) => FIRST_TRAINER + (id - FIRST_GYM) * PLACES.length + place
/**
 * Place 0 gets the last two species, place 1 the last three and the leader all four.
 */
const speciesOf = (id: number, place: number) => gymOf(id).species.slice(LEADER - place)
const levelOf = (id: number, place: number) => gymOf(id).level + place

/** They keep pace with strong challengers, the more so the later the gym; the first of them strikes first. */
export function foesOf(id: number, place: number, { fighters: challengers }: Team): Team {
  const team = wildTeam(speciesOf(id, place), levelOf(id, place), { boss: place === LEADER })
  // From 0.6 at the first gym to 1 at the sixth.
  const share = 0.6 + 0.08 * (id - FIRST_GYM)
  for (const stat of STATS) {
    // Needs at least one challenger, or the mean is not a number.
    const mean = challengers.reduce((sum, each) => sum + each[stat], 0) / challengers.length
    // Stats are only ever raised: at the third gym a mean of 400 lifts an attack of 200 to 304,
    // while a mean of 200 would ask for 152 and leaves it alone.
    for (const foe of team.fighters) foe[stat] = Math.max(foe[stat], Math.round(mean * share))
  }
  // Comes after the loop, so that speeds raised there are counted: if the fastest has 120, the
  // first foe gets 121.
  team.fighters[0]!.speed = 1 + Math.max(...[...challengers, ...team.fighters].map(({ speed }) => speed))
  return team
}

function gymRow(id: number) {
  const { name, building, kind, level } = gymOf(id)
  const at = id - FIRST_GYM
  const area = Math.floor(at / GYMS_A_STREET)
  // Spreads the grades evenly: gyms 1 and 2 are easy, 3 and 4 normal, 5 and 6 hard.
  const grade = GRADES[Math.floor((at * GRADES.length) / GYMS.length)]!
  // Serves as both `npcid` and `reward`, because the rows of both tables have the trainers' ids.
  // gym.ts slices the two lists by the same count, so their order must agree.
  const trainers = PLACES.map((_, place) => trainerId(id, place))
  return {
    name: words(...name),
    city: words(...AREAS[area]![0]),
    team: words(`以${kind[0]}属性精灵为主`, `Mostly ${kind[1]} creatures`, `${kind[2]} 속성 정령 위주`),
    hard: words(
      `${grade[0]} · ${level}级起`,
      `${grade[1]} · from level ${level}`,
      `${grade[2]} · ${level}레벨부터`,
    ),
    num: at + 1,
    type: area + 1,
    sceneid: FIRST_STREET + area,
    litsceneid: FIRST_HALL + at,
    pos: Object.values(streetPlaces.folk)[at % GYMS_A_STREET]!,
    ...(at === GYMS_A_STREET - 1 && { nextdoor: streetPlaces.gate }),
    npcid: trainers,
    npcpos: PLACES,
    reward: trainers,
    icon: building,
    attribute: [buffOf(id)],
    integral: 40 + 20 * at,
  }
}

function trainerRow(id: number, place: number) {
  const { leader, boast } = gymOf(id)
  const [robot, level] = [speciesOf(id, place), levelOf(id, place)]
  const { length } = robot
  return {
    name: words(...(RANKS[place] ?? [`馆主${leader[0]}`, `Leader ${leader[1]}`, `관장 ${leader[2]}`])),
    speak: words(...(GREETINGS[place] ?? boast)),
    des: words(
      `${length}只${level}级精灵。正式挑战受的伤会保留到明天。`,
      `${length} creatures at level ${level}. Real wounds last all day.`,
      `${level}레벨 정령 ${length}마리. 정식 도전의 부상은 내일까지 남습니다.`,
    ),
    acition: trainerId(id, place),
    robot,
  }
}

/**
 * The leader of the third gym gives 1000 × 3 × 3 = 9,000 coins, 15 gym points and 15 diamonds.
 */
function prizeFor(id: number, place: number) {
  const num = id - FIRST_GYM + 1
  const prize = rewards([COINS, 1000 * num * (place + 1)], [GYM_POINTS, 5 * num])
  return { rewardDefs: place === LEADER ? [...prize, ...rewards([DIAMONDS, 5 * num])] : prize }
}

/**
 * Keys count up from `first` in the order of the gyms, which is why `buffOf` finds the row of its
 * gym.
 */
const byGym = <Row>(first: number, row: (id: number) => Row) =>
  Object.fromEntries(GYM_IDS.map((id, at) => [first + at, row(id)]))
const byTrainer = <Row>(row: (id: number, place: number) => Row) =>
  Object.fromEntries(
    GYM_IDS.flatMap((id) => PLACES.map((_, place) => [trainerId(id, place), row(id, place)])),
  )

export const tables: Tables = {
  map: {
    ...Object.fromEntries(AREAS.map(([name, land], at) => [FIRST_STREET + at, scene(1301, name, land)])),
    ...byGym(FIRST_HALL, (id) => scene(1401, gymOf(id).name, 'hall-2')),
  },
  pavilion: byGym(FIRST_GYM, gymRow),
  pavilionnpc: byTrainer(trainerRow),
  reward: byTrainer(prizeFor),
  animpath: byTrainer((id, place) => ({
    type: 0,
    path: `gymnpc/${(id + place) % 2 ? 'f' : 'm'}${21 + trainerId(id, place) - FIRST_TRAINER}`,
  })),
  timebuff: byGym(FIRST_BUFF, (id) => {
    // The +10% is fixed text; the factor of 1.1 itself is in gym_team.ts, and the two must agree.
    const { boost, sign } = gymOf(id)
    const [zh, en, kr] = boost[1]
    return { name: words(`道馆${zh}+10%`, `Gym ${en} +10%`, `도장 ${kr} +10%`), icon: `${sign}` }
  }),
  configvalue: { 10326: { content: String(PROTECTION) } },
}
