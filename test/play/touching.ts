import { EditBox, type Node, ScrollView as Scroller, stage, type Vec2 } from '#engine'
import { Button } from '../../src/core/component/button'
import { Touches } from '../../src/core/component/touches'
import { Moment } from '../../src/core/kit'
import { zqx } from '../../src/zqx'
import { TICK } from './acts'
import { listNamed, shoot } from './looking'
import { middleOf, type Place, pathOf, pointOf } from './places'
import {
  around,
  buttonOf,
  type CellFinder,
  coverOf,
  finderOf,
  inFront,
  nameOf,
  seen,
  type Target,
} from './screen'
import { act, fail, pass, settle, wait, word } from './session'

/** Seconds after a touch in which a pop-up comes and lists fill. */
export const MOMENT = 0.3

/** What sways or walks is taken as it is after so many seconds. */
const RESTLESS = 1

interface Aim {
  /** From the target's middle, y down. */
  off?: Vec2
  /** Also when something lies over it, or its button takes no tap yet. */
  force?: boolean
}

const flipped = ({ x, y }: Vec2) => ({ x, y: -y })
const placeOf = (node: Node): Place => ({ path: pathOf(node) })

/** Whether the game would take a tap there for the second half of the last one, or a prize has only just come. */
const isStray = (point: Vec2) =>
  !!stage.scene
    .find((node) => !!node.getComponent(Touches))
    ?.getComponent(Touches)
    ?.slipAt(point) ||
  !!stage.scene.find((node) => node.activeInHierarchy && !!node.getComponent(Moment)?.isNew)

/** Waits until a finger can reach the target and it stands still. Buttons come before mere texts. */
async function reach(target: Target, { off, force }: Aim = {}): Promise<Place & { node: Node }> {
  const finder = finderOf(target)
  const pointOn = (node: Node) => {
    const { x, y } = middleOf(node, finder.link?.(node))
    return { x: x + (off?.x ?? 0), y: y - (off?.y ?? 0) }
  }
  let before = ''
  let watched = 0
  const look = () => {
    const free = seen(finder).filter((node) => force || !coverOf(node, pointOn(node)))
    const node = free.find(buttonOf) ?? free[0]
    if (!node || force) return node
    const button = buttonOf(node)
    const now = JSON.stringify(pointOn(node), (_, value) =>
      typeof value === 'number' ? Math.round(value) : value,
    )
    const still = now === before || watched >= RESTLESS
    before = now
    watched += TICK
    const ready = !(button instanceof Button && !button.isCanClick()) && !isStray(pointOn(node))
    return still && ready && node
  }
  const complaint = () => {
    const [node] = seen(finder)
    const cover = node && coverOf(node, pointOn(node))
    if (cover) return `${finder.says} is covered by ${nameOf(cover)}`
    if (node) return `${finder.says} takes no tap`
    return `The player does not see ${finder.says}${around(finder).length ? ': it is out of view' : ''}`
  }
  const node = await wait(look, complaint)
  if (process.env.PICTURES_OF_STEPS) shoot(`before ${finder.says}`)
  return { node, ...placeOf(node), link: finder.link?.(node), off: off && flipped(off) }
}

async function putDown(target: Target, aim?: Aim): Promise<Place & { node: Node }> {
  const { node, ...place } = await reach(target, aim)
  act('press', place)
  return { node, ...place }
}

async function letGo(): Promise<void> {
  act('lift')
  await settle()
  await pass(MOMENT)
}

export async function tapOn(
  target: Target,
  { times = 1, apart = 0, ...aim }: Aim & { times?: number; apart?: number } = {},
): Promise<void> {
  await putDown(target, aim)
  for (let left = times - 1; left > 0; left--) {
    act('lift')
    await pass(apart)
    act('press')
  }
  await letGo()
}

/**
 * A real touch: it fails when something lies over the target. `times`: quick taps at the same place, before any answer
 * can come or so many seconds `apart`.
 */
export const tap = word(tapOn)

/** A tap near the window's edge, outside any pop-up. */
export const tapOutside = word(async () => {
  const place = { path: [], off: { x: -350, y: 600 } }
  await wait(
    () => !isStray(pointOf(place)),
    () => 'The game takes no tap there',
  )
  act('press', place)
  await letGo()
})

export const hold = word(async (target: Target, seconds: number) => {
  await putDown(target)
  await pass(seconds)
  await letGo()
})

const isWay = (to: Target | Vec2): to is Vec2 => typeof to === 'object' && 'x' in to && !('name' in to)

async function slide(to: Target | Vec2, seconds: number): Promise<void> {
  const steps = Math.max(1, Math.round(seconds / TICK))
  const find = (target: Target) => seen(target)[0] ?? fail(`The player does not see ${finderOf(target).says}`)
  for (let left = steps; left > 0; left--) {
    if (isWay(to)) act('move', flipped(to), 1 / steps)
    else act('move', placeOf(find(to)), 1 / left)
    await pass(TICK)
  }
}

/** To another target, or by a distance with y down. `hold`: seconds before the finger moves. */
export const drag = word(
  async (from: Target, to: Target | Vec2, how: Aim & { hold?: number; seconds?: number } = {}) => {
    await putDown(from, how)
    await pass(how.hold ?? 0)
    await slide(to, how.seconds ?? 0.5)
    await letGo()
  },
)

/** The three parts of a drag, for what happens in between. */
export const press = word(async (target: Target, aim?: Aim) => void (await putDown(target, aim)))
export const moveTo = word((to: Target | Vec2, seconds: number = 0.5) => slide(to, seconds))
export const lift = word(letGo)

/** Taps a field and replaces its text. Then the player leaves it, presses the return key, or stays. */
export const type = word(async (field: Target, text: string, then: 'leave' | 'enter' | 'stay' = 'leave') => {
  const { node } = await putDown(field)
  act('lift')
  const box = node.find((part) => !!part.getComponent(EditBox)?.isFocused)
  if (!box) fail(`${finderOf(field).says} is no field that takes typing`)
  const place = placeOf(box)
  act('type', place, text)
  if (then !== 'stay' && box.activeInHierarchy) act('endTyping', place, then === 'enter')
  await settle()
  await pass(MOMENT)
})

/** Scrolls to a cell, or looks through the lists that a finger can reach until the target is in view. */
export const scrollTo = word(async (target: Target | CellFinder) => {
  const found = async () => {
    await pass(MOMENT)
    const [node] = around(target)
    if (node) act('reveal', placeOf(node))
    await pass(node ? MOMENT : 0)
    return !!node
  }
  if (await found()) return
  if (typeof target === 'object' && 'list' in target) {
    act('scrollToEntry', placeOf(listNamed(target.list).node), target.index)
    if (await found()) return
  }
  const reachable = inFront().filter((node) => node.getComponent(Scroller) && !coverOf(node, middleOf(node)))
  for (const node of reachable.reverse()) {
    const scroller = node.getComponent(Scroller)!
    const [axis, page] = scroller.vertical ? (['y', node.height] as const) : (['x', node.width] as const)
    const was = scroller.offset
    for (let at = 0; node.activeInHierarchy && page > 0 && at < scroller.range[axis] + page; at += page) {
      act('scroll', placeOf(node), { [axis]: at })
      if (await found()) return
    }
    if (node.activeInHierarchy) act('scroll', placeOf(node), was)
  }
  fail(`No list holds ${finderOf(target).says}`)
})

// The map

/** Sends the trainer towards a cell and waits for nothing: somebody may stop them on the way. */
export const setOut = word(async (cell: Vec2) => act('walk', cell))

/** Walks to a cell of the map, or up to something that stands there, however far away. */
export const walkTo = word(async (goal: Vec2 | Target) => {
  const map = zqx.SceneMgr.getCurMap() ?? fail('There is no map')
  const beside = async (target: Target) => {
    const node = await wait(
      () => around(target)[0] ?? map.node.find((each) => each.name === target),
      () => `${finderOf(target).says} is not on the map`,
    )
    const { x, y } = map.transformPosToZQXGrid(node.pointIn(map.node))
    const ring = [2, 3, 4, 6].flatMap((far) => [
      { x, y: y + far },
      { x: x - far, y },
      { x: x + far, y },
      { x, y: y - far },
    ])
    return ring.find((cell) => map.isAtMap(cell) && !map.isGridBlock(cell)) ?? { x, y }
  }
  const { x, y } = isWay(goal) ? goal : await beside(goal)
  act('walk', { x, y })
  const arrived = () => {
    const at = map.isValid && map.getMainRoleGrid()
    // A walk ends a hair short of its cell, which may count as the one before.
    const near = at && Math.abs(at.x - x) <= 1 && Math.abs(at.y - y) <= 1
    return !at || (near && map.mainRole?._stateMachine.state === 'F')
  }
  await wait(
    arrived,
    () => `The trainer stands at ${JSON.stringify(map.getMainRoleGrid())}, not at ${x}, ${y}`,
    60,
  )
  await pass(MOMENT)
})
