import { beforeEach, expect, it, vi } from 'vitest'
import { Node } from '#engine'
import { codeBase } from '../../src/mgrs/code_base'
import { RPMgr } from '../../src/mgrs/redpoint_mgr'
import { buttonOpen, claimable, levelReached, limitedShop, rowsHeld } from '../../src/mgrs/redpoint_mgr/forms'
import { gatherPredicates, type RedPoints } from '../../src/mgrs/redpoint_mgr/predicates'
import { zqx } from '../../src/zqx'
import { useManagers, useStore, useTables } from '../core/world'
import { expectError } from '../play/slips'

const NOW = 1000
const TICKETS = 501

beforeEach(() => {
  const model = {
    getActCacheCfgsById: (actId: number) => ({ result: actId === 1 }),
    getButtonOpenOrClose: (btnId: number) => btnId === 1,
    getItemCount: (id: number) => (id === TICKETS ? 10 : 0),
  }
  useManagers({
    CodeBase: { ...codeBase, getServTime: () => NOW },
    DataMgr: { getDataInst: (() => model) as never },
  })
  useTables({
    buttonsort: { 1: { key: [10] }, 2: { key: [11] } },
    mall: {
      1: { type: 22, itemModelId: 71, costtype: TICKETS, cost: 10 },
      2: { type: 22, itemModelId: 72, costtype: TICKETS, cost: 11 },
      3: { type: 5, itemModelId: 72, costtype: TICKETS, cost: 1 },
      4: { type: 22, itemModelId: 73, costtype: 0, cost: 0 },
    },
  })
})

const entries = (...statuses: number[]) => statuses.map((status) => ({ status }))

const spending = (gate?: () => boolean) => claimable('DailyConsume', 'rwdStatus', { gate })
const READY = { DailyConsume: { rwdStatus: entries(2, 1, 0) }, roleInfo: { roleData: { lv: 10 } } }
const signIn = claimable('ActDailySign', ({ sign, totalSign }) => [sign, totalSign], { status: 2 })

it.each([
  ['an entry is ready', spending(), READY, true],
  ['all are taken or not reached', spending(), { DailyConsume: { rwdStatus: entries(2, 0) } }, false],
  ['nothing has come', spending(), {}, false],
  ['the status stands alone', claimable('YXLoginInfo', 'rwdStatus'), { YXLoginInfo: { rwdStatus: 1 } }, true],
  ['another status counts', signIn, { ActDailySign: { sign: entries(1), totalSign: entries(1) } }, false],
  ['the second list has it', signIn, { ActDailySign: { totalSign: entries(2) } }, true],
  ['the rows are held', spending(rowsHeld(1)), READY, true],
  ['the rows are missing', spending(rowsHeld(2)), READY, false],
  ['the button is locked', spending(buttonOpen(2)), READY, false],
  ['the level is just reached', spending(levelReached(1)), READY, true],
  ['a level is lacking', spending(levelReached(2)), READY, false],
  ['the button has no row', spending(levelReached(3)), READY, false],
])('something to claim: %s', (_, predicate, records, lit) => {
  useStore(records)
  expect(predicate()).toBe(lit)
})

const shop = (id: number, buyNum = 1, actTime = [NOW, NOW + 1], type = 22) => ({
  type,
  actTime,
  list: [{ id, buyNum }],
})

it.each([
  ['has just opened', [shop(71)], true],
  ['names its goods by their row', [shop(1)], true],
  ['has just closed', [shop(71, 1, [0, NOW])], false],
  ['has no time', [shop(71, 1, [])], false],
  ['is sold out', [shop(71, 0)], false],
  ['sells without a limit', [shop(71, -1)], true],
  ['is too dear', [shop(72)], false],
  ['gives something away', [shop(73)], true],
  ['sells what the table lacks', [shop(99)], false],
  ['is of another type', [shop(71, 1, undefined, 24)], false],
  ['was replaced by a later one', [shop(71), shop(71, 0)], false],
  ['has not come', undefined, false],
])('a limited shop that %s', (_, list, lit) => {
  useStore({ MallInfoList: { list } })
  expect(limitedShop(22)()).toBe(lit)
})

/** A manager that knows the composites and these members alone. */
function managerWith(redPoints: RedPoints) {
  const { getAdventureRed, getAdvenDailyRed, getAdvenChallengRed, getLimitTimePoint } = Object.fromEntries(
    gatherPredicates(),
  )
  const composites = { getAdventureRed, getAdvenDailyRed, getAdvenChallengRed, getLimitTimePoint }
  const predicates = gatherPredicates({ composites: { redPoints: composites }, members: { redPoints } })
  zqx.RPMgr = Object.assign(new Node().addComponent(RPMgr), { predicates })
  return zqx.RPMgr
}

it('lights a composite for any member, whatever is missing or fails beside it', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expectError('getDailycopyRed')
  let waiting = 0
  const manager = managerWith({
    getDailycopyRed: () => JSON.parse('{'),
    getGuildCopyPoint: () => waiting,
  })
  const ADVENTURE = 1007
  expect(manager.check(ADVENTURE)).toBe(false)
  waiting = 3
  expect([manager.check(ADVENTURE), manager.getRPData(ADVENTURE)]).toEqual([true, true])
  expect(warn.mock.calls.filter(([, name]) => name === 'getCaveBattleRed')).toHaveLength(1)
  warn.mockRestore()
})

it('refuses a red point that two features decide', () => {
  const file = { redPoints: { getHeadPoint: () => true } }
  expect(() => gatherPredicates({ trainer: file, main: file })).toThrow('in trainer and in main')
})
