import type { Drifting } from '../../../src/tables/rows/weather'
import { HOUR, now, secondOfDay } from '../../clock'
import type { Files } from '../../resources'
import { tables as rows, type Tables, words } from '../../tables'
import { rustle } from '../sound/recording'

const FIRST_SKY = 30_101
const WIND = 1181
const RAIN = 1182

const drifting =
  (path: string, speed: number) =>
  (y: number, scale = 100): Drifting => ({ path, scale, speed, y })
const cloud = drifting('cloud', 36)
const petals = drifting('petals', 160)

const DRIZZLING = {
  name: words('细雨', 'Drizzle', '이슬비'),
  des: words('水系技能伤害+20%', 'Water skills hit 20% harder', '물 스킬 피해 +20%'),
  sky: 'effect/drop',
  music: [RAIN],
  particle: 1002,
}

const WEATHERS = [
  {
    name: words('晴朗', 'Clear', '맑음'),
    des: words('火系技能伤害+20%', 'Fire skills hit 20% harder', '불 스킬 피해 +20%'),
    sky: 'effect/sun-2',
    cloudflutter: [cloud(300, 80)],
    anime: FIRST_SKY,
  },
  {
    name: words('多云', 'Cloudy', '흐림'),
    des: words('风系技能伤害+20%', 'Wind skills hit 20% harder', '바람 스킬 피해 +20%'),
    sky: 'effect/breeze',
    music: [WIND],
    cloudflutter: [cloud(420, 110), cloud(100, 80), cloud(-260, 125)],
    sandflutter: [petals(260), petals(-40, 80), petals(-300)],
  },
  { ...DRIZZLING, background: 'drizzle' },
  {
    name: words('流萤', 'Fireflies', '반딧불'),
    des: words('光系技能伤害+20%', 'Light skills hit 20% harder', '빛 스킬 피해 +20%'),
    sky: 'effect/moon',
    background: 'dusk',
    particle: 1001,
  },
  {
    name: words('避风处', 'Sheltered', '바람 없는 곳'),
    des: words('没有属性获得加成', 'No type is stronger here', '어떤 속성도 강해지지 않음'),
    sky: 'effect/lamp',
  },
  { ...DRIZZLING, background: 'dusk' },
]
const [SUN, CLOUDS, DRIZZLE, FIREFLIES, SHELTERED, NIGHT_DRIZZLE] = [1, 2, 3, 4, 5, 6]

/** The groups of scenes that lie under a roof or a mountain: mines, caves, the city below, gym halls. */
const ROOFED = [401, 701, 1001, 1401]

/** As loud as the rows of music, whose volume it takes on when the settings change. */
const sound = (name: string) => ({
  TypeId: 8,
  wedPath: `sound/${name}.wav`,
  loop: 1 as const,
  volumeAcquiescent: 60,
})

export const tables: Tables = {
  weather: Object.fromEntries(
    WEATHERS.map(({ sky, music = [], ...weather }, i) => [i + 1, { ...weather, music, res: FIRST_SKY + i }]),
  ),
  animpath: Object.fromEntries(WEATHERS.map(({ sky }, i) => [FIRST_SKY + i, { type: 0, path: sky }])),
  sound: { [WIND]: sound('wind'), [RAIN]: sound('rain') },
}

export const files: Files = {
  'sound/wind.wav': () => ({ type: 'audio/wav', body: rustle(8, 0.2, 0.4, 8000) }),
  'sound/rain.wav': () => ({ type: 'audio/wav', body: rustle(4, 0.5, 0.14, 11_025) }),
}

/** The sun shines between these hours. */
const [MORNING, EVENING] = [6 * HOUR, 18 * HOUR]
export const isDay = () => secondOfDay() >= MORNING && secondOfDay() < EVENING
/** The weathers take turns. */
const BY_DAY = [SUN, CLOUDS, DRIZZLE]
const BY_NIGHT = [FIREFLIES, FIREFLIES, NIGHT_DRIZZLE]

const SPELL = HOUR / 2
export const untilNextWeather = () => SPELL - (now() % SPELL)

/** It turns every half hour, for everybody under the open sky. */
export function weatherIn(sceneId = 0): number {
  if (ROOFED.includes(rows.map[sceneId]?.group ?? 0)) return SHELTERED
  const turns = isDay() ? BY_DAY : BY_NIGHT
  return turns[Math.floor(now() / SPELL) % turns.length]!
}
