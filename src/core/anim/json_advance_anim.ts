import {
  type AnimationClip,
  type Color,
  mixColors,
  type NodeRecord,
  SizeMode,
  SpriteFrame,
  type Texture,
  type Vec2,
} from '#engine'
import { BaseAnimData } from './anim_data'

type Pair = [number, number]

interface TreeFile {
  /** Pictures: place and size on the sheet. */
  t: { p: Pair; s: Pair }[]
  /** Nodes: path, picture, position, scale, anchor, rotation, children. */
  s: { l: string; t?: number; p?: Pair; s?: Pair; a?: Pair; r?: number; c?: number[] }[]
  /** Clips by name, their tracks by the path of the node that moves. */
  a: Record<string, Record<string, TrackFile>>
}

interface TrackFile {
  /** The node whose position the position keys start from. */
  s: number
  /** Time, unused, way. */
  pt?: [number, unknown, number, number][]
  /** Time, picture. */
  tt?: [number, number][]
  /** Time, unused, red, green and blue in percent. */
  ct?: [number, unknown, number, number, number][]
}

export interface AnimatedTree {
  clips: AnimationClip[]
  nodes: NodeRecord[]
}

/** Several pictures that hang on each other and move. */
export class JsonAdvanceAnim extends BaseAnimData<AnimatedTree> {
  protected override async createAnimaClip(): Promise<AnimatedTree> {
    const [sheet, file] = await Promise.all([this.fetchPicture('.png'), this.fetch('.json')])
    return readTree(file as TreeFile, sheet)
  }
}

function readTree({ t, s, a }: TreeFile, sheet: Texture): AnimatedTree {
  const frames = t.map(({ p: [x, y], s: [width, height] }) => {
    return new SpriteFrame(sheet, { rect: { x, y, width, height } })
  })
  const children = new Set<number>()
  const roots = s.flatMap((node, index) => {
    const root = !children.has(index)
    for (const child of node.c ?? []) children.add(child)
    return root ? [index] : []
  })

  const nodeAt = (index: number): NodeRecord => {
    const { l, t: frame, p, s: scale, a: anchor, r, c = [] } = s[index]!
    const record: NodeRecord = { name: l.split('/').at(-1)!, childs: c.map(nodeAt) }
    if (frame !== undefined) record.coms = [{ type: 'sprite', m: SizeMode.trimmed, img: frames[frame]! }]
    if (p) record.pos = { x: p[0], y: p[1] }
    if (scale) record.sca = { x: scale[0], y: scale[1] }
    if (anchor) record.anc = { x: anchor[0], y: anchor[1] }
    if (r) record.rot = r
    return record
  }

  const tracksOf = ([path, { s: base, pt = [], tt = [], ct = [] }]: [string, TrackFile]) => {
    const [x = 0, y = 0] = s[base]?.p ?? []
    const places = pt.map(([time, , dx, dy]): Key<Vec2> => [time, { x: x + dx, y: y + dy }])
    const colors = ct.map(([time, , ...percent]): Key<Color> => [time, colorOf(percent)])
    return [
      { path, sets: 'position', ...smooth(places, mixPlaces) },
      { path, sets: 'color', ...smooth(colors, mixColors) },
      { path, sets: 'frame', times: tt.map(([time]) => time), values: tt.map(([, frame]) => frames[frame]!) },
    ] as const
  }

  return {
    clips: Object.entries(a).map(([name, tracks]) => ({
      name,
      duration: 1,
      tracks: Object.entries(tracks).flatMap(tracksOf),
    })),
    nodes: roots.map(nodeAt),
  }
}

type Key<T> = [time: number, value: T]

/** Clips know only steps, so a glide from key to key becomes one step for each frame. */
function smooth<T>(keys: readonly Key<T>[], mix: (from: T, to: T, share: number) => T) {
  const times: number[] = []
  const values: T[] = []
  keys.forEach(([time, value], i) => {
    const [end, next] = keys[i + 1] ?? [time, value]
    const steps = Math.max(1, Math.round((end - time) * 60))
    for (let step = 0; step < steps; step++) {
      times.push(time + ((end - time) * step) / steps)
      values.push(mix(value, next, step / steps))
    }
  })
  return { times, values }
}

const mixPlaces = (from: Vec2, to: Vec2, share: number): Vec2 => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
})

const colorOf = (percent: readonly number[]): Color =>
  percent.reduce((color, part) => (color << 8) | Math.floor((255 * part) / 100), 0)
