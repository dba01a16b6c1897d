import { beforeEach, expect, it } from 'vitest'
import { codeBase } from '../../src/mgrs/code_base'
import { NewStore } from '../../src/newStore'
import { useManagers, useTables } from '../core/world'

beforeEach(() => {
  useManagers({ CodeBase: codeBase, TimeMgr: { getServTimes: () => 1000 } })
  useTables({
    strategy: { 4: { version: 2 } },
    maincity: { 1: { buildid: 7, lv: 1, lvcd: 60 }, 2: { buildid: 7, lv: 2, lvcd: 600 } },
  })
})

type Said = [message: string, fields: object]

/** The state after these messages, under a server's map that gives them all one key. */
function stateAfter(pack: string, said: Said[]) {
  const store = new NewStore()
  store.initStore(
    said.map(() => pack),
    said.map(([name]) => name),
    said.map(() => 'errorInfo'),
  )
  for (const [id, [, fields]] of said.entries()) store.storeData(id, fields)
  return store.getData('errorInfo')
}

/** A message without a method is stored as it comes. */
const held = (state: object): Said => ['MsgInfoRsp', state]

it.each<[what: string, pack: string, said: Said[], state: object]>([
  [
    'a building takes the time of the level that it has',
    'MainCity',
    [
      held({ list: [{ id: 7, lv: 1 }] }),
      ['MsgBuildLvUpSuccRsp', { buildId: 7, buildLv: 2 }],
      ['MsgBuildLvUpRsp', { buildId: 7 }],
      ['MsgQuickBuildLvUpRsp', { buildId: 8, time: 5 }],
    ],
    { list: [{ id: 7, lv: 2, lvExpire: 1600 }] },
  ],
  [
    'an ended work frees all workers, and an order goes to those of its quality',
    'MainCity',
    [
      held({ worker: [{ quality: 1, paperId: 3, expired: 9 }, { quality: 2 }] }),
      ['MsgSTComposeEndRsp', { result: true, id: 3, count: 2, total: 5 }],
      ['MsgComposePaperRsp', { quality: 2, paperId: 4, expired: 20 }],
    ],
    { worker: [{ quality: 1 }, { quality: 2, paperId: 4, itemId: 4, expired: 20 }], compose: [2, 3, 2, 5] },
  ],
  [
    'a book is known by type and id, and only what was raised changes',
    'MainCity',
    [
      ['MsgBookLvUpRsp', { type: 1, bookId: 1, lv: 2 }],
      ['MsgBookLvUpRsp', { type: 2, bookId: 1, lv: 5 }],
      ['MsgBookRankUpRsp', { type: 1, bookId: 1, rank: 3, lv: 0 }],
    ],
    {
      list: [
        { type: 1, bookId: 1, lv: 2, rank: 3 },
        { type: 2, bookId: 1, lv: 5 },
      ],
    },
  ],
  [
    'the sage joins equal rewards in the place of the first',
    'MainCity',
    [held({ sageRwd: [9, 2, 9].map((id) => ({ id, count: 2 })) }), ['MsgSageUnderstandRsp', {}]],
    {
      sageRwd: [],
      storeRwd: [
        { id: 9, count: 4 },
        { id: 2, count: 2 },
      ],
    },
  ],
  [
    'a vote counts for the present version only',
    'Strategy',
    [
      held({ strategy: [{ id: 4, version: 1, agree: 0, reward: 0 }] }),
      ['MsgStrategyRwdRsp', { id: 4 }],
      ['MsgStrategyAgreeRsp', { id: 4, count: 8 }],
      ['MsgStrategyAgreeRsp', { id: 4, count: 9 }],
    ],
    {
      strategy: [
        { id: 4, version: 1, agree: 0, reward: 0 },
        { id: 4, version: 2, agree: 1, reward: 1 },
      ],
      agreeList: [{ id: 4, version: 2, count: 9 }],
    },
  ],
  [
    'a level gift takes no field that it did not have',
    'Gift',
    [
      ['MsgGetLevelGiftRewardRsp', { list: { id: 1, status: 1 } }],
      ['MsgGetLevelGiftRewardRsp', { list: { id: 1, status: 2, more: 1 } }],
      ['MsgGetLevelGiftRewardRsp', { list: { id: 2, status: 2 } }],
    ],
    { list: [{ id: 1, status: 2 }] },
  ],
  [
    'a sweep leaves the statuses of the copies alone',
    'DailyCopy',
    [
      ['MsgGetCopyStatuRsp', { list: [1] }],
      ['MsgMopUpRsp', {}],
      ['MsgBattleRsp', {}],
    ],
    { list: [1] },
  ],
  [
    'the rules of the automatic run outlast a new list of settings',
    'Setting',
    [
      ['MsgAutoRunInfoTypeUpdate', { list: [{ eventType: 1, type: 2 }] }],
      ['MsgAutoRunInfoSelectUpdate', { list: [{ eventType: 1, type: 0, select: 3 }] }],
      ['MsgGetSettingListRsp', { list: [] }],
    ],
    { list: [], diceSet: [{ eventType: 1, type: 2, select: 3 }] },
  ],
  [
    'a boss that was never fought shows no rank of another',
    'AlliArea',
    [
      held({ list: [] }),
      ['MsgAlliAreaRankRsp', { my: { rank: 3 }, rank: [{ rank: 3 }] }],
      ['MsgAlliAreaRankRsp', { rank: [] }],
    ],
    { list: [], rank: [] },
  ],
])('%s', (_what, pack, said, state) => {
  expect(stateAfter(pack, said)).toEqual(state)
})
