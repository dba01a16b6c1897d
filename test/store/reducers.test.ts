import { beforeEach, describe, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import { codeBase } from '../../src/mgrs/code_base'
import type { StoreKey } from '../../src/newReducer'
import { ChatDatas, InitChatDatas } from '../../src/newReducers/chat_datas'
import type { AlliArea, Contest, Payload, RedPacket } from '../../src/protocol'
import { Proto_MAP } from '../../src/protocol'
import { type Managers, zqx } from '../../src/zqx'
import { texts, useManagers, useTables } from '../core/world'
import { newStore, say } from './client'

const ViewMgr = { showTips: vi.fn(), showConsumeItemTips: vi.fn(), showConnection: vi.fn() }
const Game = { reconnect: vi.fn() }
const SdkMgr = { reportFirEquipFinish: vi.fn() }
const Net = { request: vi.fn() }

beforeEach(() => {
  vi.clearAllMocks()
  newStore()
  useManagers({ ViewMgr, Game, SdkMgr, Net, CodeBase: codeBase as Managers['CodeBase'] })
  useTables({
    err: texts({ 7: '"${str0} logged in elsewhere"', 9: '' }),
    tovanixpark: { 1: {}, 2: {}, 3: {} },
    mine: { 1: { id: 4, name: 'deep' } },
  })
  globals.RoleId = 1
  globals.lastPMRoleId = null
  InitChatDatas()
})

const role = { roleId: 1, name: 'Ann', gold: 100, power: 5 }
const attrs = (...data: [name: string, value: string][]) =>
  say('Role.MsgRoleAttrUpdate', { data: data.map(([name, value]) => ({ name, value })) })

const team = (teamType: number, index: number, uids: number[]) => ({
  teamType,
  index,
  info: uids.map((uid) => ({ uid, id: uid, count: 1, power: 0, clCount: 0, character: 1, sex: 0 })),
})

const winner = (stage: number, oneId: number, twoId: number, won: number): Payload<Contest.MatchData> => ({
  stage,
  oneId,
  twoId,
  winner: won,
})
const entrant = (roleId: number) => ({ roleId }) as Payload<Contest.Entrant>

const area = (id: number, ...boss: [id: number, hp: number][]): Payload<AlliArea.AlliAreaData> => ({
  id,
  boss: boss.map(([bossId, hp]) => ({ id: bossId, hp, idx: bossId * 10 })),
})
const areas = (...list: Payload<AlliArea.AlliAreaData>[]) =>
  say('AlliArea.MsgAlliAreaDataRsp', { battle: 1, simulate: 1, list })

const packet = (uid: number, status: number, expired: number): Payload<RedPacket.RedPacketData> => ({
  id: 1,
  roleId: 1,
  uid,
  name: `p${uid}`,
  status,
  expired,
})

const beast = (x: number, bossId: number) => ({
  bossId,
  type: 1,
  status: 1,
  delay: 0,
  pos: [x, 1],
  name: '',
  roleId: 0,
})
const activity = (actId: number, uid = 0) => ({
  actId,
  uid,
  openTimeS: 0,
  openTimeE: 0,
  showTimeS: 0,
  showTimeE: 0,
  timeType: 0,
})
const title = (id: number, dressed: boolean) => ({ id, dressed })
const letter = {
  mailId: 1,
  id: 3,
  status: 0,
  state: 1,
  titleId: 7,
  titleStr: '',
  txtId: 8,
  str: ['Ann'],
  time: 9,
}
const boss = (id: number, hp: number) => ({ bossInfo: { id, index: 1, bossId: 1, hp, maxhp: 9 } })
const pair = (...cardList: number[]) => ({
  cardList,
  time: 9,
  happy: 0,
  free: false,
  pos: cardList.length && 1,
})
const friend = { roleId: 5, id: 5, name: 'Ann', head: 1, lv: 1, vip: 0, power: 0, lastlogout: 0 }
const slot = (pos: number, status: number) => ({ pos, status })
const recharged = (recharge: number, ...awdStatus: ReturnType<typeof slot>[]) =>
  say('Activity.MsgDailySumCumSingleRsp', { actId: 10042, recharge, awdStatus })

const floor = (passId: number) => say('Dungeons.MsgGetDungeonsInfoRsp', { passId, fateCount: 3 } as never)
const won = say('Dungeons.MsgBattleResRsp', { res: true, getFateCount: true, passAll: false })

it.each<[what: string, key: StoreKey, said: (() => void)[], state: object]>([
  // The trainer
  [
    'numbers become numbers, names stay texts',
    'roleInfo',
    [say('Role.MsgRoleDataRsp', role as never), attrs(['name', '12'], ['lv', '12'], ['power', '9'])],
    { roleData: { name: '12', lv: 12, power: 9, oldPower: 5 } },
  ],
  [
    'teams have six places, cheering teams as many as they are',
    'teamInfo',
    [
      say('CardTeam.MsgUpdateCardDataRsp', { list: [team(1, 1, [7, 8]), team(5, 1, [7, 8])] }),
      say('CardTeam.MsgUpdateOneCardDataRsp', { team: team(1, 1, [0, 9]) }),
    ],
    {
      list: [
        { info: [undefined, { uid: 9 }, ...Array(4).fill(undefined)] },
        { info: [{ uid: 7 }, { uid: 8 }] },
      ],
    },
  ],
  [
    'there are three empty battle teams when the server knows of none',
    'teamInfo',
    [say('CardTeam.MsgUpdateCardDataRsp', {})],
    { list: [1, 2, 3].map((index) => ({ teamType: 1, index, info: [] })) },
  ],
  [
    'an outfit that is gained undresses nobody',
    'wardrobeInfo',
    [
      say('Wardrobe.MsgWardrobeRsp', {
        wardrobeList: [
          { id: 2, dressed: true },
          { id: 1, dressed: false },
        ],
      }),
      say('Wardrobe.MsgWardrobeUpdate', { list: [{ opt: 1, wardrobe: { id: 3, dressed: false } }] }),
    ],
    { currentDress: 2, isNewWardobe: true, list: [{ id: 1 }, { id: 2 }, { id: 3 }] },
  ],
  [
    'an outfit that is put on takes the place of the one before',
    'wardrobeInfo',
    [
      say('Wardrobe.MsgWardrobeRsp', {
        wardrobeList: [
          { id: 2, dressed: false },
          { id: 6, dressed: true },
        ],
      }),
      say('Wardrobe.MsgWardrobeUpdate', { list: [{ opt: 2, wardrobe: { id: 2, dressed: true } }] }),
    ],
    {
      currentDress: 2,
      list: [
        { id: 2, dressed: true },
        { id: 6, dressed: false },
      ],
    },
  ],
  [
    'a title that is put on takes the place of the one before',
    'titleInfo',
    [
      say('Title.MsgTitleRsp', { titlelist: [title(2, false), title(3, true)] }),
      say('Title.MsgTitleUpdate', { list: [{ opt: 2, title: title(2, true) }] }),
    ],
    { currentDress: 2 },
  ],
  [
    'the first species of a set begins its record',
    'AtlasData',
    [
      say('CardAtlas.MsgAtlasInfoRsp', { list: [1] }),
      say('CardAtlas.MsgAtlasUpdateListRsp', { atlasUpdateData: [{ cardId: 5, idList: [2] }] }),
    ],
    { list: [1, 5], atlasList: [undefined, { info: [5] }] },
  ],
  [
    'a friend who is told of twice is one friend',
    'friendInfo',
    Array(2).fill(say('Friend.MsgFriendListUpdate', { list: [{ opt: 1, role: friend }] })),
    { list: [friend] },
  ],
  [
    'a portrait that is told of twice is new once',
    'HeadInfo',
    Array(2).fill(say('RoleHead.MsgUpdateListRsp', { id: 9 })),
    { headlist: [9], redlist: [9] },
  ],
  [
    'a count remembers what it was',
    'countInfo',
    [
      say('Count.MsgAllCountRsp', { data: [{ type: 4, today: 3, todayall: 5, buy: 0 }] }),
      say('Count.MsgCountUpdate', { data: { type: 4, today: 2, todayall: 5, buy: 0 } }),
    ],
    { data: { 4: { today: 2, oldtoday: 3 } } },
  ],

  // Tasks, mail and red packets
  [
    'news of a letter change what they name, and a new one may leave out what is empty',
    'mailInfo',
    [
      say('Mail.MsgMailListRsp', { list: [letter] }),
      say('Mail.MsgMailUpdate', {
        list: [
          { opt: 2, mail: { mailId: 1, status: 1 } },
          { opt: 1, mail: { mailId: 2, titleStr: 'Hello' } },
        ],
      }),
    ],
    {
      list: [
        { ...letter, status: 1 },
        { mailId: 2, titleStr: 'Hello', status: 0, state: 0, time: 0, attach: [] },
      ],
    },
  ],
  [
    'progress takes nothing from the finished tasks',
    'taskCompInfo',
    [
      say('Task.MsgGetTaskCompletedRsp', { taskId: [1, 2] }),
      say('Task.MsgTaskUpdate', { list: [{ opt: 1, data: { id: 3, value: 0 } }] }),
    ],
    { taskId: [1, 2] },
  ],
  [
    'the open packets stand first, by their end',
    'RedPacketInfo',
    [
      say('RedPacket.MsgRedPacketInfoRsp', { list: [packet(1, 1, 5), packet(2, 0, 9), packet(3, 0, 7)] }),
      say('RedPacket.MsgRedPacketRsp', {}),
      say('RedPacket.MsgRobRoleRPRsp', { id: 1, roleId: 1, uid: 3, status: 0 }),
      say('RedPacket.MsgRemoveRedPacketRsp', { list: [packet(1, 0, 0)] }),
    ],
    {
      list: [
        { uid: 2, status: 0 },
        { uid: 3, status: 1 },
      ],
    },
  ],

  // Activities
  [
    'activities are added, replaced at the end and removed',
    'actListInfo',
    [
      say('Activity.MsgActListRsp', { list: [activity(1), activity(2)] }),
      say('Activity.MsgActListUpdate', {
        list: [
          { opt: 3, data: activity(1, 9) },
          { opt: 3, data: activity(77) },
          { opt: 2, data: activity(2) },
          { opt: 1, data: activity(3) },
        ],
      }),
    ],
    { actDataList: { list: [activity(1, 9), activity(3)] } },
  ],
  [
    'a push changes the status of known slots only',
    'dRechargeUpInfo',
    [recharged(1, slot(1, 0), slot(2, 0)), recharged(5.5, slot(2, 1), slot(3, 1))],
    { 10042: { recharge: 5.5, awdStatus: [slot(1, 0), slot(2, 1)] } },
  ],
  [
    'an egg that was refused costs no hammers',
    'GoldenEgg',
    [
      say('Activity.MsgGoldenEggInfoRsp', { curItemNum: 4, totalConsume: 6 }),
      say('Activity.MsgOpenGoldenEggRsp', { result: false }),
    ],
    { curItemNum: 4, totalConsume: 6, hitResult: false },
  ],
  [
    'the last fight of one kind is gone, though the answer leaves the 0 out',
    'AlliAreaData',
    [
      say('AlliArea.MsgAlliAreaDataRsp', { battle: 1, simulate: 2 }),
      say('AlliArea.MsgAlliAreaBattleRsp', { type: 1, damage: 9 }),
    ],
    { battle: 0, simulate: 2, damage: 9 },
  ],
  [
    'the last hammer is gone, though the answer leaves the 0 out',
    'GoldenEgg',
    [
      say('Activity.MsgGoldenEggInfoRsp', { curItemNum: 1, totalConsume: 6 }),
      say('Activity.MsgOpenGoldenEggRsp', { result: true, totalConsume: 7 }),
    ],
    { curItemNum: undefined, totalConsume: 7, hitResult: true },
  ],
  [
    'half a sign-in update leaves the other half',
    'ActHolidaySign',
    [
      say('Activity.MsgHolidaySignUpdate', { activeInfo: [{ signTimes: 1, signStatus: 1 }] }),
      say('Activity.MsgHolidaySignUpdate', { holidayInfo: [{ day: 1, isOpen: 1 }] } as never),
    ],
    { activeInfo: [{ signTimes: 1 }], holidayInfo: [{ day: 1 }] },
  ],
  [
    'after its last floor the park begins again',
    'TovanixPark',
    [
      say('Activity.MsgTovanixParkInfoRsp', { curPass: 3, curItemNum: 1, totalPassNum: 2 }),
      say('Activity.MsgRushPassRsp', { result: true, isPassed: 1, totalPassNum: 3 } as never),
    ],
    { curPass: 1, totalPassNum: 3 },
  ],
  [
    'a refused run or claim takes no reward out of the park',
    'TovanixPark',
    [
      say('Activity.MsgTovanixParkInfoRsp', {
        curPass: 2,
        rwdStatus: [{ pos: 1, cond: 1, status: 1 }],
      } as never),
      say('Activity.MsgRushPassRsp', { result: false } as never),
      say('Activity.MsgRushRwdRsp', { result: false, pos: 1 } as never),
    ],
    { curPass: 2, rwdStatus: [{ pos: 1, status: 1 }] },
  ],
  [
    'a claimed month card leaves the other one',
    'monthInfo',
    [
      say('Activity.MsgMonthCardInfoRsp', { monStatus: 1, superStatus: 1, monBuy: true } as never),
      say('Activity.MsgMonthCardRwdRsp', { type: 2 }),
    ],
    { monStatus: 1, superStatus: 2, monBuy: true },
  ],

  // Modes
  [
    'the last match tells how far a player came',
    'ContestData',
    [
      say('Contest.MsgContestDataRsp', {
        stage: [
          {
            nomal: { list: [entrant(1), entrant(2), entrant(3)] },
            nomalHis: [winner(3, 1, 2, 1), winner(2, 1, 9, 9)],
            worship: false,
            worshipNum: 0,
          },
        ],
        signUp: 1,
        hasRwd: 0,
      }),
      say('Contest.MsgContestSignUpRsp', { signUp: 0 }),
    ],
    { signUp: 1, stage: [{ nomal: { list: [{ winStage: 3 }, { winStage: 4 }, { roleId: 3 }] } }] },
  ],
  [
    'a refusal leaves the cool-downs and the reward of the contest',
    'ContestData',
    [
      say('Contest.MsgContestDataRsp', { signUp: 1, syncDelay: [50, 60], hasRwd: 1 }),
      say('Contest.MsgContestSyncPowerRsp', { result: false }),
      say('Contest.MsgContestGetRewardRsp', { result: false, hasRwd: 0 }),
    ],
    { syncDelay: [50, 60], hasRwd: 1 },
  ],
  [
    'a won battle opens the next floor',
    'dungeonsData',
    [floor(1), floor(1), won],
    { nextFloor: false, isNext: true, isPopView: true, fateCount: 4 },
  ],
  ['a battle before the first answer says nothing', 'dungeonsData', [won], {}],
  [
    'each area shows its first living boss, and what is new',
    'AlliAreaData',
    [areas(area(1, [1, 0])), areas(area(1, [1, 0], [2, 5], [3, 5]), area(2, [4, 0]), area(3, [5, 1]))],
    {
      newOpenBoss: [20, 30],
      openBoss: [
        { id: 1, idx: 20, bossId: 2 },
        { id: 3, idx: 50, bossId: 5 },
      ],
    },
  ],
  [
    'beasts are known by their place, and the foremost one stays until another is told',
    'IslandData',
    [
      say('Island.MsgIslandDataRsp', {
        delay: 0,
        list: [{ islandId: 1, bossList: [beast(1, 5), beast(2, 6)], firstBoss: beast(1, 5) }],
      }),
      say('Island.MsgIslandDataUpdate', { list: [{ islandId: 1, bossList: [beast(2, 7), beast(3, 8)] }] }),
    ],
    { list: [{ bossList: [{ bossId: 5 }, { bossId: 7 }, { bossId: 8 }], firstBoss: { bossId: 5 } }] },
  ],
  [
    'the first fossil makes the four suits',
    'FossilData',
    [say('AlliArchaeology.MsgUpgradeFossilRsp', { type: 2, itemInfo: { itemId: 5, level: 1 } })],
    { fossilSuitInfo: [{ itemInfo: [] }, { type: 2, itemInfo: [{ itemId: 5, level: 1 }] }, {}, {}] },
  ],
  [
    'news of another world boss leave the one that is fought',
    'BossInfo',
    [
      say('WorldBoss.MsgWorldBossInfoRsp', boss(1, 5)),
      say('WorldBoss.MsgUpdateOneBossDataPsp', boss(1, 4)),
      say('WorldBoss.MsgUpdateOneBossDataPsp', boss(2, 0)),
    ],
    boss(1, 4),
  ],
  [
    'a pair that goes home leaves the day care, whatever record tells of it',
    'petHouseInfo',
    [
      say('PetHouse.MsgPetHouseDataRsp', { house: { lv: 1, mood: 5 }, layList: [pair(1, 2)] }),
      say('PetHouse.MsgPetHouseLayCardUpdate', { layList: [{ opt: 3, layCard: pair() }] }),
    ],
    { layList: [] },
  ],
  [
    'the consigned pair is kept until its egg is taken',
    'petHouseInfo',
    [
      say('PetHouse.MsgPetHouseDataRsp', { house: { lv: 1, mood: 5 } }),
      say('PetHouse.MsgPetHouseLayCardUpdate', {
        layList: [{ opt: 1, layCard: { cardList: [1, 2], time: 9, happy: 0, free: false, pos: 1 } }],
      }),
      say('PetHouse.MsgPetHouseFixUpRsp', { mood: 9 }),
    ],
    { house: { lv: 1, mood: 9 }, layList: [{ cardList: [1, 2] }] },
  ],
])('%s', (_, key, said, state) => {
  for (const speak of said) speak()
  const stored = zqx.NewStore.getData(key)
  if (Object.keys(state).length) expect(stored).toMatchObject(state)
  else expect(stored).toEqual({})
})

it('tells what was spent', () => {
  say('Role.MsgRoleDataRsp', role as never)()
  attrs(['gold', '70'])()
  attrs(['gold', '90'])()
  expect(ViewMgr.showConsumeItemTips.mock.calls).toEqual([[[expect.objectContaining({ count: 30 })], true]])
})

it('reports the first equipment once', () => {
  const progress = (opt: number, value: number) =>
    say('Task.MsgTaskUpdate', { list: [{ opt, data: { id: 203001, value } }] })()
  progress(1, 0)
  progress(2, 1)
  progress(2, 2)
  expect(SdkMgr.reportFirEquipFinish).toHaveBeenCalledOnce()
})

it('shows the mine before its listeners hear, and asks for the list again', () => {
  const seen: unknown[] = []
  zqx.NewStore.addStateLister((state) => seen.push(state), 'update_mine_data')
  say('ZuvoMine.MsgMineGetInfoRsp', { id: 4, mineList: [{ pos: 1, meid: 1 }] })()
  say('ZuvoMine.MsgMineInfoUpdate', { mine: { pos: 1, meid: 1, time: 9 } })()
  expect(seen).toHaveLength(2)
  expect(seen[1]).toMatchObject({ item: { name: 'deep' }, mineList: [{ time: 9 }] })
  expect(Net.request).toHaveBeenCalledWith(Proto_MAP.ZuvoMine.MsgMineGetListReq)
})

describe('an error', () => {
  it('is told in words, or by its number', () => {
    say('System.MsgError', { errorId: 5 })()
    expect(ViewMgr.showTips).toHaveBeenLastCalledWith('<color = red>错误码: 5</color>')
    expect(Game.reconnect).not.toHaveBeenCalled()
    say('System.MsgError', { errorId: 9 })()
    expect(ViewMgr.showTips).toHaveBeenLastCalledWith('<color = red>错误码: 9</color>')
  })

  it('leads back to the login when the account is used elsewhere', () => {
    say('System.MsgError', { errorId: 7, args: ['Ann'] })()
    expect(ViewMgr.showTips).toHaveBeenLastCalledWith('<color = red>Ann logged in elsewhere</color>')
    expect(Game.reconnect).toHaveBeenCalledOnce()
    expect(ViewMgr.showConnection).toHaveBeenCalledWith({ type: 3 })
  })
})

describe('chat', () => {
  const line = (expired: number, more = {}) => ({ roleId: 5, name: 'Bo', txtId: 'a', expired, ...more })
  const world = (channel: number, expired: number, more = {}) =>
    say('Chat.MsgWorldChatUpdate', { msgList: [{ channel, msg: line(expired, more) }] })()
  const filled = () => ChatDatas.flatMap((list, i) => (list.length ? [i] : []))

  it.each([
    [1, [0, 2, 7]],
    [3, [0, 1, 7]],
    [4, [0, 6]],
    [7, [0, 7]],
    [99, [0]],
  ])('channel %i stands in lists %j', (channel, lists) => {
    world(channel, 1)
    world(channel, 1)
    expect(filled()).toEqual(lists)
    if (lists.length > 1) expect(ChatDatas[0]).toHaveLength(1)
  })

  it('keeps the latest eighty in their order', () => {
    for (let i = 1; i <= 81; i++) world(1, (i * 7) % 82)
    expect(ChatDatas[2]?.map(({ msg }) => msg.expired)).toEqual(Array.from({ length: 80 }, (_, i) => i + 2))
  })

  it('names the server of a sender from afar', () => {
    world(12, 1, { servId: 5 })
    expect(ChatDatas[6]?.[0]?.msg.name).toBe('S5.Bo')
  })

  it('notes battle notices among the news', () => {
    say('Chat.MsgPVPSystemUpdate', { txtId: '9' })()
    expect(filled()).toEqual([0, 1, 7])
    expect(zqx.NewStore.getData('ChatInfo').chatData).toBe(ChatDatas)
  })

  it('sorts private talk by partner and forgets it with the friend', () => {
    const talk = (roleId: number) =>
      say('Chat.MsgPMUpdate', { roleId, name: '', msg: 'hi', lv: 1, time: 1, head: 1 })()
    talk(1)
    talk(5)
    globals.lastPMRoleId = 5
    talk(1)
    const { privateChat } = zqx.NewStore.getData('ChatInfo')
    expect(privateChat?.[5]?.map(({ read }) => read)).toEqual([false, true])
    expect(Object.keys(privateChat!)).toEqual(['5'])
    say('Friend.MsgFriendListUpdate', { list: [{ opt: 3, role: { roleId: 5 } as never }] })()
    expect(privateChat).toEqual({})
  })
})
