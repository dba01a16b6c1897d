import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { track } from '../../sandbox/features/elves/creature'
import { addCreature, creaturesOf, grow, regroup } from '../../sandbox/features/elves/roster'
import {
  COMET_ORE,
  DAWN_DEW,
  EVOLUTION_LAMP,
  RANK_CORE,
  RELIC,
  STAND_INS,
  STAR_HEART,
  STARDUST,
  TITAN_SEED,
} from '../../sandbox/features/elves/step_goods'
import { lineupOf } from '../../sandbox/features/formation/teams'
import { CHANGE } from '../../sandbox/features/item/bag'
import { giveAll, held as heldBy } from '../../sandbox/features/item/goods'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  closeAll,
  entries,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  tap,
  told,
  until,
} from '../play'
import { Growth, grown, held, mine, openTab } from './veteran'

const [RELEASE_WAY, GYM_TEAM_WAY] = [218, 160]
const [COINS, POOL, STAR_SAND, DEW, CUPCAKE] = [2, 4, 6034, 6038, 7019]
const STAG = 1091
/** Umbrelle, and what stands in for its copies. */
const [JELLY, COPY] = [1121, STAND_INS[5]!]
/** What the levels up to 30 and the intimacy up to 5 have cost. */
const [EXP_30, CUPCAKES_5] = [88_450, 28]

const owned = () => zqx.NewStore.getData('bagInfo').cardBag!.length
const counts = (list: string) => rows(list).map(([count]) => Number(count))

test('spare creatures are released for the refund that is shown; a locked one stays', async () => {
  await openTab(1)
  await tap('btnRoster')
  await tap('Release')
  await tap('btnRelease')
  await told('Pick the creatures to release first')
  await picture('nobody picked')
  await scrollTo('Lakeshell')
  await tap(inside(inside('spare', 'Lakeshell'), 'creature'))
  await sees(/can’t be released/)
  await picture('locked')
  await tap('Got it')

  await tap('Pick the weakest')
  await tap(cell('chosen', 0))
  await tap(inside(inside('spare', 'Grovestag'), 'creature'))
  await until(() => entries('chosen') === 6, 1)
  await sees(inside('chosen', 'Grovestag'))
  await picture('six picked')
  const [kinds, refund] = [[COINS, STAR_SAND, CUPCAKE, POOL, DEW], counts('refund')]
  // Five of quality 1 and one of quality 5, with 70 % of its growth.
  expect(refund).toEqual([
    5000,
    expect.any(Number),
    10 + Math.floor(CUPCAKES_5 * 0.7),
    2000 + (EXP_30 * 70) / 100,
    4,
  ])
  const [before, creatures] = [kinds.map(held), owned()]
  await tap('btnRelease')
  await until(() => owned() === creatures - 6, 2)
  expect(kinds.map((id, at) => held(id) - before[at]!)).toEqual(refund)
  await sees('Tap creatures above to pick them')
})

test('nobody is released out of sight, nor after a look at the other tab', async () => {
  await play('veteran')
  await open(RELEASE_WAY)
  await scrollTo('Grovestag')
  await tap(inside(inside('spare', 'Grovestag'), 'creature'))
  await tap('Pick the weakest')
  await sees(inside('chosen', 'Grovestag'))
  await picture('the best in sight')
  await tap('Rebirth')
  await tap(inside('tabs', 'Release'))
  await tap('Pick the weakest')
  await tap('btnRelease')
  await sees('Tap creatures above to pick them')
  expect(mine(STAG)).toBeDefined()
})

test('nobody is released or reborn unseen whose species the tables don’t know yet', async () => {
  await play('veteran')
  const item = { ...creaturesOf(player).find(({ enter, lock }) => !enter && !lock)!, id: 9999 }
  item.cultureAttr = mine(STAG).cultureAttr
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: CHANGE, item }] })
  await open(RELEASE_WAY)
  await tap('Pick the weakest')
  await tap('btnRelease')
  expect(asked('Bag.MsgSellReq')[0]!.uidList).not.toContain(item.uid)
  await tap('Rebirth')
  await tap('ordinary')
  expect(asked('Card.MsgCardRebornReq')[0]!.uid).not.toBe(item.uid)
})

test('who has left the battle team, but not the gym’s, can be reborn, or released by hand', async () => {
  await play('new', { prepare: (owner) => void addCreature(owner, STAG, 5) })
  // The gym’s team begins as a copy.
  await open(GYM_TEAM_WAY)
  await closeAll()
  regroup(player, lineupOf(player)!, creaturesOf(player).slice(0, 1))
  await open(RELEASE_WAY)
  await tap('Pick the weakest')
  await sees('Tap creatures above to pick them')
  await tap(inside(inside('spare', 'Grovestag'), 'creature'))
  await sees(inside('chosen', 'Grovestag'))
  await tap('Rebirth')
  await sees(inside('grown', 'Grovestag'))
})

test('a grown creature is reborn at level 1, and what it took comes back', async () => {
  await play('veteran')
  await open(RELEASE_WAY)
  await tap('Rebirth')
  await tap(inside(inside('grown', 'Grovestag'), 'creature'))
  await picture('rebirth')
  await sees(inside('ordinaryResources', `${(EXP_30 * 70) / 100}`))
  const [pool, cupcakes, creatures, { uid }] = [held(POOL), held(CUPCAKE), owned(), mine(STAG)]
  await tap('perfect')
  await until(() => grown(STAG, Growth.LEVEL).value === 1, 2)
  expect(asked('Card.MsgCardRebornReq')).toEqual([{ uid, perfect: true }])
  // A copy for its awakening, and one for its rank.
  expect([held(POOL) - pool, held(CUPCAKE) - cupcakes, owned() - creatures]).toEqual([EXP_30, CUPCAKES_5, 2])
  expect(grown(STAG, Growth.STAR).value).toBe(0)
  await tap('Tap to close')
  await tap('perfect')
  await told('Not enough resources')
})

test('who is chosen to be reborn stays chosen when news of others come', async () => {
  await play('veteran')
  await open(RELEASE_WAY)
  await tap('Rebirth')
  await tap(inside(inside('grown', 'Grovestag'), 'creature'))
  await seconds(2)
  const [other] = creaturesOf(player)
  grow(player, other!, () => Object.assign(track(other!, Growth.LEVEL), { exp: 1 }))
  await seconds(2)
  const { uid } = mine(STAG)
  await tap('ordinary')
  expect(asked('Card.MsgCardRebornReq')).toEqual([{ uid, perfect: false }])
})

test('a perfect rebirth returns the materials of every step, and none twice', async () => {
  const MATERIALS = [STARDUST, DAWN_DEW, COMET_ORE, STAR_HEART, RANK_CORE, EVOLUTION_LAMP, TITAN_SEED, RELIC]
  await play('veteran', {
    prepare(owner) {
      const plenty = [COINS, DIAMONDS, COPY, ...MATERIALS].map((id): [number, number] => [id, 10_000_000])
      giveAll(owner, rewards(...plenty))
      for (const fodder of [1011, 1012, 1013]) giveAll(owner, rewards([fodder, 6]))
    },
  })
  const creature = creaturesOf(player).find(({ id }) => id === JELLY)!
  const { uid } = creature
  const ask = async (times: number, ...[message, record]: Parameters<typeof zqx.Net.request>) => {
    for (let i = 0; i < times; i++) {
      await inClient(({ Net }, ...request) => Net.request(...request), message, record)
      await until(() => !zqx.Net.requests.awaits(message))
    }
  }
  const purse = () => MATERIALS.map((id) => heldBy(player, id))
  const before = [...purse(), heldBy(player, COPY)]
  grow(player, creature, () => Object.assign(track(creature, Growth.LEVEL), { value: 80 }))
  await ask(10, Proto_MAP.Card.MsgCardUpStarReq, { uid })
  await ask(5, Proto_MAP.Card.MsgCardAwakenReq, { uid, uidList: [] })
  await ask(1, Proto_MAP.Card.MsgEvolutionReq, { uid, index: 1 })
  await ask(1, Proto_MAP.Card.MsgCardBiggerReq, { uid, type: 2 })
  await ask(10, Proto_MAP.Card.MsgCardBiggerRankReq, { uid })
  for (let rank = 0; rank < 6; rank++) {
    for (let step = 0; step < 3; step++) {
      dice.load(0)
      const fodder = 1011 + (rank >> 1)
      const { uid: gone } = creaturesOf(player).find(
        ({ id, enter, lock }) => id === fodder && !enter && !lock,
      )!
      await ask(1, Proto_MAP.Card.MsgCardRankReq, { uid, uidList: [gone] })
    }
    await ask(1, Proto_MAP.Card.MsgCardRankReq, { uid, uidList: [] })
  }
  const values = [Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION, Growth.RANK].map(
    (type) => track(creature, type).value,
  )
  expect([...values, track(creature, Growth.GIANT).exp]).toEqual([10, 5, 1, 6, 10])

  const copies = () => creaturesOf(player).filter(({ id }) => id === JELLY).length - 1
  const [spent, had] = [before.at(-1)! - heldBy(player, COPY), copies()]
  await ask(1, Proto_MAP.Card.MsgCardRebornReq, { uid, perfect: true })
  expect(purse()).toEqual(before.slice(0, -1))
  expect(copies() - had).toBe(spent)
})

test('a new trainer has nobody to release or to let be reborn', async () => {
  await play('new')
  await open(RELEASE_WAY)
  await sees('No spare creatures')
  await tap('Pick the weakest')
  await picture('nobody')
  await tap('Rebirth')
  await tap('ordinary')
  await told('No spare creature has grown yet')
  await picture('nobody grown')
})

test('the creature screen turns from a creature that is released to the team', async () => {
  await openTab(1)
  await tap('btnRoster')
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await tap('btnRoster')
  await tap('Release')
  await scrollTo('Umbrelle')
  await tap(inside(inside('spare', 'Umbrelle'), 'creature'))
  await tap('btnRelease')
  await until(() => !mine(1121), 2)
  for (const view of ['elves_system_setFree_sys', 'elves_system_backpack_sys'])
    await tap(inside(view, 'btnBack'))
  await tap('+1 level')
  await sees(inside('face', 'lv.41'))
})
