/*
 * Turns the description of one movement into timelines that write into a pose, along with its
 * events and duration. Names are first looked up in the plan, which gives an index for bones and
 * slots and a place among the pose's numbers for constraints. Each group of keys then goes through
 * a reader of its own, which settles defaults and older spellings before `readKeys` builds the
 * times, values and curves. The order of the list matters, since the timelines are applied one
 * after another to the same pose.
 */
import type { Movement, Shape, Skin } from './data'
import type { BoneKey, DeformKey, EventFile, LikenessKey, MovementFile, ReachKey, SlotKey } from './file'
import { colorNumbers, likenessShares, reachNumbers } from './numbers'
import type { Plan } from './plan'
import { BoneNumber, SLOT_NUMBERS, shortTurn } from './pose'
import { ReachNumber } from './reach'
import { readKeys, timesOf } from './read-keys'
import { DeformTimeline, NumberTimeline, OrderTimeline, ShapeTimeline, type Timeline } from './timelines'

/** What the movements of one skeleton refer to. */
interface Surroundings {
  readonly plan: Plan
  /** The pose at rest, from which the keys of bones are counted. */
  readonly numbers: readonly number[]
  readonly skins: ReadonlyMap<string, Skin>
  readonly events: Readonly<Record<string, EventFile>>
}

/** What stands under a name that the skeleton doesn't have is left out. */
export function readMovement(name: string, file: MovementFile, around: Surroundings): Movement {
  const { plan, skins } = around
  const timelines: Timeline[] = []
  for (const [bone, kinds] of Object.entries(file.bones ?? {})) {
    const place = plan.bones.get(bone)
    if (place !== undefined) timelines.push(...boneTimelines(place, kinds, around))
  }
  for (const [slot, kinds] of Object.entries(file.slots ?? {})) {
    const place = plan.slots.get(slot)
    if (place !== undefined) timelines.push(...slotTimelines(place, kinds, plan))
  }
  for (const [reach, keys] of Object.entries(file.ik ?? {})) {
    const at = plan.reaches.get(reach)
    if (at !== undefined) timelines.push(...reachTimelines(at, keys, plan))
  }
  for (const [likeness, keys] of Object.entries(file.transform ?? {})) {
    const at = plan.likenesses.get(likeness)
    if (at !== undefined) timelines.push(likenessTimeline(at, keys, plan))
  }
  // After the shapes, which they bend.
  for (const { skin, slot, shape, keys } of deforms(file)) {
    // `Pose.show` drops the moves of a slot whose shape changes, so moves written before that
    // would be lost.
    const place = plan.slots.get(slot)
    // The shape is looked up in the skin that the keys name, not in the one worn later, because
    // the number of its places fixes the size of each frame.
    const bent = place === undefined ? undefined : skins.get(skin)?.shape(place, shape)
    if (bent) timelines.push(deformTimeline(place!, bent, keys, plan))
  }
  if (file.drawOrder) timelines.push(orderTimeline(file.drawOrder, plan))
  // Later spreads win: what the key itself says goes over the event's defaults, and those over 0
  // and the empty string. An event without defaults adds nothing here, as spreading undefined is
  // allowed.
  const events = (file.events ?? []).map(({ time = 0, name: event, ...own }) => {
    return { time, name: event, int: 0, float: 0, string: '', ...around.events[event], ...own }
  })
  // The 0 keeps a movement without timelines and events from lasting -Infinity. Events count too,
  // so one after the last key lengthens the movement.
  const duration = Math.max(0, ...timelines.map(({ end }) => end), ...timesOf(events))
  return { name, duration, timelines, events }
}

interface BoneTimeline {
  at: number
  values: (key: BoneKey) => number[]
  /** The keys are factors, not distances. */
  scales?: boolean
}

const one = ({ value = 0 }: BoneKey) => [value]
const two = ({ x = 0, y = 0 }: BoneKey) => [x, y]
/**
 * A factor left out is 1, which keeps the scale at rest; 0 would make the bone vanish.
 */
const oneFactor = ({ value = 1 }: BoneKey) => [value]
const twoFactors = ({ x = 1, y = 1 }: BoneKey) => [x, y]

/**
 * `at` is the place of the first value within a bone's numbers, and further values follow it. So
 * `translate` writes x and y, and `shear` writes shearX and shearY. Kinds not listed here are
 * skipped.
 */
const BONE_TIMELINES: Record<string, BoneTimeline> = {
  rotate: { at: BoneNumber.rotation, values: one },
  translate: { at: BoneNumber.x, values: two },
  translatex: { at: BoneNumber.x, values: one },
  translatey: { at: BoneNumber.y, values: one },
  scale: { at: BoneNumber.scaleX, values: twoFactors, scales: true },
  scalex: { at: BoneNumber.scaleX, values: oneFactor, scales: true },
  scaley: { at: BoneNumber.scaleY, values: oneFactor, scales: true },
  shear: { at: BoneNumber.shearX, values: two },
  shearx: { at: BoneNumber.shearX, values: one },
  sheary: { at: BoneNumber.shearY, values: one },
}

function boneTimelines(bone: number, kinds: Record<string, BoneKey[]>, { plan, numbers }: Surroundings) {
  return Object.entries(kinds).flatMap(([name, keys]) => {
    const kind = BONE_TIMELINES[name]
    if (!kind) return []
    const at = bone * BoneNumber.count + kind.at
    // With 30 degrees at rest, a key of 15 gives 45; with a scale of 2 at rest, a factor of 1.5
    // gives 3. `i` tells which value of the key is meant, so y is counted from the y at rest.
    // Control points given in units pass through here as well and so stay in line with the keys.
    const placed = (value: number, i: number) => {
      const rest = numbers[at + i]!
      return kind.scales ? rest * value : rest + value
    }
    const list = name === 'rotate' ? turns(keys, plan) : keys
    return [new NumberTimeline(at, readKeys(list, plan.curvesInUnits, kind.values, placed))]
  })
}

/** Older files mean the short way round from one key to the next. */
function turns(keys: BoneKey[], { curvesInUnits }: Plan): BoneKey[] {
  // Holds the angle reached so far, which may pass 180 degrees. Keys of 170 and -170 become 170
  // and 190, so the bone turns by 20 degrees and not back by 340.
  let last = 0
  return keys.map((key) => {
    const angle = key.angle ?? key.value ?? 0
    last = curvesInUnits ? angle : last + shortTurn(angle - last)
    // Written as `value` whichever name the angle had, because that is the field `one` reads.
    return { ...key, value: last }
  })
}

/**
 * With neither field the colour is opaque white, which leaves the tint unchanged.
 */
const color = (key: SlotKey) => colorNumbers(key.color ?? key.light)

/** Where in a slot's colour a timeline begins, and what its keys say. */
const COLOR_TIMELINES: Record<string, [at: number, values: (key: SlotKey) => number[]]> = {
  color: [0, color],
  rgba: [0, color],
  twoColor: [0, color],
  rgba2: [0, color],
  rgb: [0, (key) => color(key).slice(0, 3)],
  rgb2: [0, (key) => color(key).slice(0, 3)],
  alpha: [3, ({ value = 1 }) => [value]],
}

function slotTimelines(slot: number, kinds: Record<string, SlotKey[]>, plan: Plan): Timeline[] {
  return Object.entries(kinds).flatMap(([name, keys]): Timeline[] => {
    if (name === 'attachment') {
      // Names are kept instead of shapes, since the skin is handed over when the timeline is
      // applied. Null becomes undefined, like a missing name.
      const names = keys.map((key) => key.name ?? undefined)
      return [new ShapeTimeline(slot, timesOf(keys), names)]
    }
    const kind = COLOR_TIMELINES[name]
    if (!kind) return []
    // With 10 bones the colours begin at 70, so the alpha of slot 2 stands at 70 + 2 * 4 + 3 = 81.
    const at = plan.colors + slot * SLOT_NUMBERS + kind[0]
    return [new NumberTimeline(at, readKeys(keys, plan.curvesInUnits, kind[1]))]
  })
}

/** Its switches change at once, the rest on the way. */
function reachTimelines(at: number, keys: ReachKey[], { curvesInUnits }: Plan): Timeline[] {
  const { bend } = ReachNumber
  // Blending the bend from 1 to -1 would pass through 0, where the joint would be straight. Hence
  // the numbers from `bend` on get a timeline whose keys are all stepped, while mix and softness
  // before it keep their own curves.
  const switches = keys.map(({ time = 0, ...key }): ReachKey => ({ ...key, time, curve: 'stepped' }))
  return [
    new NumberTimeline(
      at,
      readKeys(keys, curvesInUnits, (key) => reachNumbers(key).slice(0, bend)),
    ),
    new NumberTimeline(
      at + bend,
      readKeys(switches, curvesInUnits, (key) => reachNumbers(key).slice(bend)),
    ),
  ]
}

function likenessTimeline(at: number, keys: LikenessKey[], { curvesInUnits }: Plan): Timeline {
  // The six shares stand side by side from `at`, in the order in which `Likeness` reads them.
  return new NumberTimeline(at, readKeys(keys, curvesInUnits, likenessShares))
}

interface Deform {
  readonly skin: string
  readonly slot: string
  readonly shape: string
  readonly keys: DeformKey[]
}

function deforms({ deform = {}, attachments = {} }: MovementFile): Deform[] {
  const older = Object.entries(deform).flatMap(([skin, slots]) =>
    Object.entries(slots).flatMap(([slot, shapes]) =>
      Object.entries(shapes).map(([shape, keys]) => ({ skin, slot, shape, keys })),
    ),
  )
  // The newer form has one more level, which names what is keyed on the shape. An attachment
  // without `deform` gets an empty list here and is dropped below.
  const newer = Object.entries(attachments).flatMap(([skin, slots]) =>
    Object.entries(slots).flatMap(([slot, shapes]) =>
      Object.entries(shapes).map(([shape, { deform: keys = [] }]) => ({ skin, slot, shape, keys })),
    ),
  )
  return [...older, ...newer].filter(({ keys }) => keys.length)
}

function deformTimeline(slot: number, shape: Shape, keys: DeformKey[], { curvesInUnits }: Plan): Timeline {
  // Each frame covers the whole shape: three numbers for a place (x, y, weight) make two moves, so
  // 12 numbers give 8. What the key leaves out stays 0, meaning unmoved. Numbers reaching past the
  // end make `set` throw.
  const frames = keys.map(({ offset = 0, vertices = [] }) => {
    const moves = new Float32Array((shape.places.length / 3) * 2)
    moves.set(vertices, offset)
    return moves
  })
  // The curves of these keys count from 0 to 1 everywhere; the timeline counts the frames.
  const counted = keys.map((key, i) => {
    const { curve } = key
    if (!curvesInUnits || !Array.isArray(curve)) return { ...key, i }
    // Odd entries are the heights of control points and are raised by the frame's index: 0.25 in
    // the curve of key 2 becomes 2.25, on the way from frame 2 to 3. Even entries are times and
    // stay. Curves in shares need no shift, as `readKeys` scales them between the two indices.
    return { ...key, i, curve: curve.map((unit, k) => (k % 2 ? unit + i : unit)) }
  })
  return new DeformTimeline(
    slot,
    shape,
    readKeys(counted, curvesInUnits, ({ i }) => [i]),
    frames,
  )
}

function orderTimeline(keys: NonNullable<MovementFile['drawOrder']>, plan: Plan): Timeline {
  const orders = keys.map(({ offsets = [] }) => {
    // Filled by position and with holes at first, which the search for gaps below relies on.
    const order: number[] = []
    const moved = new Set<number>()
    for (const { slot, offset } of offsets) {
      const place = plan.slots.get(slot)
      if (place === undefined) continue
      // Offsets count from the slot's place in the list, not from the order of the previous key.
      // Of four slots with the first moved by 2, position 2 gets slot 0 and the result is 1, 2, 0,
      // 3.
      order[place + offset] = place
      moved.add(place)
    }
    // The others fill the gaps in their own order.
    let gap = 0
    for (let place = 0; place < plan.slots.size; place++) {
      if (moved.has(place)) continue
      // `gap` never goes back, so the slots that were not moved keep their order among themselves.
      while (order[gap] !== undefined) gap += 1
      order[gap] = place
    }
    return order
  })
  return new OrderTimeline(timesOf(keys), orders)
}
