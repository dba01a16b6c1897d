import type { Drifting } from '../../../src/tables/rows/weather'
import { now } from '../../clock'
import type { Files } from '../../resources'
import { type Tables, words } from '../../tables'
import { rustle } from '../sound/tune'

const FIRST_SKY = 30_101
const WIND = 1181
const RAIN = 1182

const drifting =
  (path: string, speed: number) =>
  (y: number, scale = 100): Drifting => ({ path, scale, speed, y })
const cloud = drifting('cloud', 36)
const petals = drifting('petals', 160)

const WEATHERS = [
  {
    name: words('晴朗', 'Clear'),
    des: words('阳光正好，适合出门。', 'The sun is out, and so is everybody else.'),
    sky: 'effect/rays-2',
    cloudflutter: [cloud(300, 80)],
    anime: FIRST_SKY,
  },
  {
    name: words('多云', 'Cloudy'),
    des: words('风系精灵今天心情不错。', 'Wind creatures are in high spirits.'),
    sky: 'effect/kite',
    music: [WIND],
    cloudflutter: [cloud(420, 110), cloud(100, 80), cloud(-260, 125)],
    sandflutter: [petals(260), petals(-40, 80), petals(-300)],
  },
  {
    name: words('细雨', 'Drizzle'),
    des: words('水系精灵最爱这样的天气。', 'Water creatures love days like this.'),
    sky: 'effect/drop',
    music: [RAIN],
    background: 'drizzle',
    particle: 1002,
  },
  {
    name: words('流萤', 'Fireflies'),
    des: words('灯谷最美的时刻，记得抬头。', 'The valley at its best. Remember to look up.'),
    sky: 'effect/moon',
    background: 'dusk',
    particle: 1001,
  },
]

const sound = (name: string, volumeAcquiescent: number) => ({
  TypeId: 8,
  wedPath: `sound/${name}.wav`,
  loop: 1 as const,
  volumeAcquiescent,
})

export const tables: Tables = {
  weather: Object.fromEntries(
    WEATHERS.map(({ sky, music = [], ...weather }, i) => [i + 1, { ...weather, music, res: FIRST_SKY + i }]),
  ),
  animpath: Object.fromEntries(WEATHERS.map(({ sky }, i) => [FIRST_SKY + i, { type: 0, path: sky }])),
  sound: { [WIND]: sound('wind', 50), [RAIN]: sound('rain', 30) },
}

export const files: Files = {
  'sound/wind.wav': () => ({ type: 'audio/wav', body: rustle(8, 0.03) }),
  'sound/rain.wav': () => ({ type: 'audio/wav', body: rustle(5, 0.5) }),
}

/** The weather turns every half hour, for everybody. */
export const weather = () => 1 + (Math.floor(now() / 1800) % WEATHERS.length)
