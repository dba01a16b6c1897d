/*
 * Checks where notices stand on the real screen: on no words, button or face that matters, and not
 * on one another. `covered` compares the boxes of the notices with those of the views on top and
 * names what they hide. `checkNotices` sets off several kinds of notice at once and looks again
 * and again while they move. Other tests use `nextNotices` to catch the first frame, or follow
 * which notices are told and in what order.
 */
import { expect, test } from 'vitest'
import { Button, Lettering, loop, type Node, type Rect, rectsOverlap, stage } from '#engine'
import { clock, HOUR } from '../../sandbox/clock'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { Face } from '../../src/core/component/face'
import type { view_base } from '../../src/view/view_base'
import { fight } from '../battle/fighting'
import { LEEK, troop } from '../battle/troops'
import { arrive } from '../guide/following'
import {
  closeAll,
  enter,
  gains,
  inClient,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  show,
  tap,
  told,
  until,
} from '../play'
import { lineage } from '../play/places'
import { finderOf, viewRoots } from '../play/screen'

const FIELD = 10001
const SHOP = 71

const boxOf = (node: Node): Rect => {
  const words = node.getComponent(Lettering)
  // Text counts by the box of its written words, since its node can be much wider. Without words
  // the node's whole box is taken.
  return node.boxIn(stage.scene, words?.string ? words.writtenBox : undefined)
}

const isFighter = (node: Node) => lineage(node).some(({ name }) => name === 'entity_monster')

/** Without those that just pop up, and the bar while it gives way. */
function noticeBoxes(): Rect[] {
  const notices = finderOf('notice').find(stage.scene)
  const bar = finderOf('broadcast_unit').find(stage.scene)
  // A notice is measured by its first child. A bar with opacity 0 is giving way and hides nothing,
  // and what is scaled above 1 is still popping up.
  return [...notices.map(({ children }) => children[0]!), ...bar.filter(({ opacity }) => opacity)]
    .filter(({ scaleX }) => scaleX <= 1)
    .map(boxOf)
}

/** What the notices on the screen lie on, of all that is read or tapped in the view on top, and of faces. */
function covered(): string[] {
  const boxes = noticeBoxes()
  // Each box is compared with those after it, so a pair is looked at once.
  const crowded = boxes.some((box, i) => boxes.slice(i + 1).some((other) => rectsOverlap(box, other)))
  if (crowded) return ['another notice']
  const views = viewRoots().filter(({ name }) => !/_tips$/.test(name))
  // The guide is kept apart, so that it is checked whichever view forms the ground below.
  const guide = views.findLast(({ name }) => name === 'guide_sys')
  const others = views.filter((view) => view !== guide)
  // The topmost view that cannot be seen through. What lies beneath it is hidden and may be
  // covered.
  const ground = others.findLastIndex(
    (view) => !(view.getComponent(view.name) as view_base | null)?.seeThrough,
  )
  const { width, height } = stage.window
  return [...others.slice(ground), guide].flatMap((view) => {
    const found: string[] = []
    // `find` serves as a walk here: the callback returns false throughout, so it doesn't stop at a
    // first match.
    view?.find((node) => {
      const words = node.getComponent(Lettering)?.string
      // A face counts even on a fighter; a fighter's words and buttons do not.
      const counts = node.getComponent(Face) || (!isFighter(node) && (words || node.getComponent(Button)))
      if (!node.activeInHierarchy || !counts) return false
      const box = boxOf(node)
      // Something larger than three tenths of the window is a background, which notices may lie
      // on.
      const isGround = box.width * box.height > 0.3 * width * height
      if (!isGround && boxes.some((notice) => rectsOverlap(notice, box))) found.push(words || node.name)
      return false
    })
    return found
  })
}

async function checkNotices(where: string) {
  player.send('Chat.MsgWorldChatUpdate', {
    msgList: [{ channel: 3, msg: { txtId: '0', str: ['Linnea has hatched a Nightdrake!'] } as never }],
  })
  await inClient(({ ViewMgr }) => {
    ViewMgr.showGetItemTips([
      { id: 2, count: 1000 },
      { id: 3, count: 5 },
    ])
    ViewMgr.showTips('Your bag has no room', '#FF0000')
    ViewMgr.showConsumeItemTips([{ id: 3, count: 50 }])
    ViewMgr.showTips('Your trainer has to reach level 40 before this place opens. Come back then!')
  })
  await picture(where)
  // Eight looks, 0.4 seconds apart, follow the notices for about three seconds, as one look could
  // miss a notice that arrives or moves later.
  for (let i = 0; i < 8; i++) {
    expect(covered(), where).toEqual([])
    await seconds(0.4)
  }
}

test('notices lie on no title, price, prize or button, whatever is on top', async () => {
  await play('veteran')
  await checkNotices('the city')
  await open(SHOP)
  await checkNotices('a full view')
  await closeAll()
  await tap('Creatures')
  await tap('btnRoster')
  await checkNotices('the roster over its view')
  await closeAll()
  await show('quickbattle_pop')
  await checkNotices('a window')
  await closeAll()
  await tap('ndAddchat')
  await checkNotices('a high window')
  await closeAll()
  await show('arena_doubtful_sys', { type: 1, oldList: [], title: 'Leaf team', elvesType: 3 })
  await checkNotices('a window without room above it')
  await closeAll()
  await inClient((client) => client.ViewMgr.showRewardGet([{ id: 2, count: 1000 }]))
  await checkNotices('prizes')
  await closeAll()
  await enter(FIELD)
  await checkNotices('the field')
  await fight()
  await sees('Quit')
  await checkNotices('a battle')
  await tap('Auto')
  await until('Victory!')
  await checkNotices('a victory')
})

test('news that run as a battle begins lie on no boss’s name and health', async () => {
  await play('veteran')
  player.send('Chat.MsgWorldChatUpdate', {
    msgList: [{ channel: 3, msg: { txtId: '0', str: ['Linnea has hatched a Nightdrake!'] } as never }],
  })
  // The news is sent before the fight, so that it is still running when the boss's name and health
  // appear.
  await fight({ auto: true, foes: troop([LEEK], 25, { boss: true }) })
  await sees(/^BOSS /)
  await seconds(0.5)
  await picture('a boss')
  for (let i = 0; i < 12; i++) {
    expect(covered()).toEqual([])
    await seconds(0.4)
  }
})

/** Where the next notices stand in their first frame. */
function nextNotices(): () => Rect[] {
  let first: Rect[] = []
  const look = () => {
    first = noticeBoxes()
    // Looks again after each draw until there is a notice, then stops, so `first` keeps the boxes
    // of that frame. It has to be called before the notices are set off and while none is showing.
    if (!first.length) loop.afterDraw(look)
  }
  look()
  return () => first
}

test('the first gains after a login are in their place from the first frame', async () => {
  await play('veteran')
  await relogin({ popUps: true, away: () => clock.skip(2 * HOUR) })
  await sees('While you were away')
  const first = nextNotices()
  await sees(gains)
  await picture('the first gains', 0.3)
  // The boxes of the first frame must equal the present ones: a notice that first stood elsewhere
  // and then jumped would differ.
  expect(first()).toEqual(noticeBoxes())
})

test('what was bought is told in its place from the first frame, though the window closes with it', async () => {
  await play('veteran')
  await inClient(({ ViewMgr }) => ViewMgr.showGetItemTips())
  await tap('Shop')
  await tap('Whetstone')
  await tap('Buy')
  // Armed before the tap that buys, since the gains may be drawn before that tap has returned.
  const first = nextNotices()
  await tap(inside('bigShop_t_pop', 'Buy'))
  await sees(gains)
  expect(first()).toEqual(noticeBoxes())
})

test('a great moment ends what was told before it, and shows one notice after the other', async () => {
  await play('veteran')
  await inClient(({ ViewMgr }) => ViewMgr.showTips('Your bag has no room'))
  // Lets the first tip come up, so that there is something for the prizes to end.
  await seconds(1.2)
  await inClient(({ ViewMgr }) => {
    ViewMgr.showRewardGet([{ id: 2, count: 1000 }])
    ViewMgr.showTips('Power +96')
    ViewMgr.showTips('A new title')
  })
  const seen = new Set<string>()
  for (let i = 0; i < 8; i++) {
    await seconds(0.4)
    const notices = finderOf('notice').find(stage.scene)
    expect(notices.length).toBeLessThan(2)
    for (const notice of notices)
      notice.find((node) => !!seen.add(node.getComponent(Lettering)?.string ?? '') && false)
  }
  // A set keeps the order in which texts were first seen, so this also proves the sequence, and
  // that the earlier tip about the bag was gone. Nodes without text left an empty string, which is
  // dropped.
  expect([...seen].filter(Boolean)).toEqual(['Power +96', 'A new title'])
})

test('nor on what the guide says', async () => {
  await arrive()
  await sees(/Welcome/)
  await checkNotices('a talk')
  // Some speak in the middle of the window.
  for (const part of ['ndGrilBg', 'ndDialog']) nodeOf(part).y += 290
  // The talk was moved by hand, so the notices are told to find their places anew.
  await inClient(({ ViewMgr }) => ViewMgr.notices.renewSoon())
  await checkNotices('a talk in the middle')
})

test('what the trainer gains after a new login is told without what has changed meanwhile', async () => {
  await play('veteran')
  const gain = (power: number) => changeRole(player, { power: roleOf(player).power + power })
  gain(20)
  await told('Power +20')
  await reconnect(() => {
    // Changed on the server's role directly, not through `changeRole`, while the player is away.
    // The next gain must then read +40, not +540.
    roleOf(player).power += 500
  })
  gain(40)
  await told('Power +40')
})
