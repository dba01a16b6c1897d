import { expect, test, vi } from 'vitest'
import { MERIT } from '../../sandbox/features/guild/donations'
import {
  appoint,
  DEPUTY,
  enrol,
  guildOf,
  LEADER,
  MEMBER,
  memberIn,
  pushMember,
  release,
} from '../../sandbox/features/guild/guilds'
import { endOf } from '../../sandbox/features/guild/levels'
import { held } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { showLevelBar } from '../../src/view/guild/guild_facts'
import { judge } from '../../src/view/guild/hall/rights'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import { fight } from '../battle/fighting'
import {
  answer,
  asked,
  closeAll,
  count,
  enter,
  entries,
  inside,
  onlyAsked,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  type,
  until,
  views,
} from '../play'
import { guildmate } from './guildmate'

const guild = (of = player) => guildOf(of)!
const me = (of = player) => memberIn(guild(of), roleOf(of).roleId)!

const REMOVED = 'You’ve been removed from the guild'

async function openHall(tab?: string, prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await tap('Guild')
  await sees('Lantern Keep')
  if (tab) await tap(inside('titles', tab))
}

/** Mirabel leads, and the player has that position. */
const servingAs = (pos: number) => (player: Player) => {
  appoint(guild(player), me(player), pos)
  appoint(guild(player), guild(player).members[0]!, LEADER)
}

async function decide(name: string, action: string) {
  await tap(name)
  await tap(action)
  await tap('Confirm')
  await seesNo('Confirm')
}

test('the declaration is changed, and both donations raise the level', async () => {
  await openHall(undefined, (player) => {
    guild(player).contribution = endOf(5) - 100
  })
  await sees('Lv.5', 'Leader: Vera', '5 / 18', '2900 / 3000')
  await picture('hall')
  await tap('Edit')
  await type('boxDeclaration', "Let's <b>dig</b>")
  pushMember(guild(), guild().members[1]!)
  await picture('motto')
  await tap('Confirm')
  await sees('Let`s <b>dig</b>')

  const before = { ...roleOf(player) }
  await tap('Donate')
  await sees('Remaining: 5 / 5', '+20 guild EXP', '+60 guild EXP')
  await picture('donations')
  spoil('Alliance.MsgContributeReq', 'late')
  await tap(inside('ordinary', 'Give'))
  await tap(inside('advanced', 'Give'))
  await answer()
  await sees('Remaining: 4 / 5', '2920 / 3000', '+90 guild EXP')
  await tap(inside('advanced', 'Give'))
  await sees('Remaining: 3 / 5', '3010 / 4200', 'Lv.6')
  expect(roleOf(player)).toMatchObject({ coin: before.coin - 5000, gold: before.gold - 40, allilv: 6 })
  expect(held(player, MERIT)).toBe(before.allipay + 50 + 225)
})

test('a donation needs a use left and its price', async () => {
  await openHall()
  await tap('Donate')
  changeRole(player, { coin: 0 })
  await tap(inside('ordinary', 'Give'))
  await closeAll()
  me().gifts = new Array(5).fill(Number.MAX_SAFE_INTEGER)
  await tap('Guild')
  await tap('Donate')
  await sees('Remaining: 0 / 5')
  await tap(inside('advanced', 'Give'))
  await told('No donations left today')
  expect(asked('Alliance.MsgContributeReq')).toEqual([])
})

test('a donation without an answer is not made again after the reconnection', async () => {
  await openHall()
  await tap('Donate')
  spoil('Alliance.MsgContributeReq', 'unanswered')
  await tap(inside('ordinary', 'Give'))
  await reconnect()
  await tap('Donate')
  await sees('Remaining: 4 / 5')
  expect(me().gifts).toHaveLength(1)
})

test('after a broken line no donation is offered at the price of the last one', async () => {
  await openHall()
  await tap('Donate')
  spoil('Alliance.MsgContributeReq', 'unanswered')
  await tap(inside('ordinary', 'Give'))
  slow(3)
  await reconnect()
  await tap('Donate')
  await seconds(7)
  await tap('Donate')
  await sees('Remaining: 4 / 5', inside('ordinary', '10000'))
})

test('who applies after a lost refusal of all is not refused unseen', async () => {
  await openHall('Applicants')
  spoil('Alliance.MsgReqListOneClickReq', 'unanswered')
  const [first] = guild().applicants
  await tap('Decline all')
  await tap('Confirm')
  guild().applicants.push(first!)
  await reconnect()
  await sees('雨桐')
  await seesNo('Marlow')
  expect(guild().applicants).toEqual([first])
})

test('the level bar fills within the level, and is full at the top', async () => {
  await play('new')
  const bar = { show: vi.fn() }
  for (const [lv, contribution] of [
    [1, 40],
    [2, 280],
    [10, 9500],
  ] as const)
    showLevelBar(bar, { lv, contribution })
  expect(bar.show.mock.calls).toEqual([
    [40, 200, '40 / 200'],
    [80, 400, '280 / 600'],
    [1, 1, '9000 / 9000'],
  ])
})

test('applicants are accepted and refused until the red points go, and the journal tells of it', async () => {
  await openHall('Applicants')
  await sees('ndApplied', 'Dulcie')
  await picture('applicants')
  await tap(inside('Dulcie', 'Accept'), { times: 2 })
  await seesNo('Dulcie')
  await tap(inside('Marlow', 'Decline'))
  await seesNo('Marlow')
  await sees('ndApplied', 'spGH_HD')
  await tap('Decline all')
  await picture('refusing all')
  await tap('Confirm')
  await sees('Nobody has applied')
  await seesNo('ndApplied', 'spGH_HD')
  await picture('no applicants')
  expect(asked('Alliance.MsgReqListOptReq').map(({ opt }) => opt)).toEqual([true, false])
  await tap('Journal')
  await sees('Dulcie joined the guild', 'Vera turned down Marlow', 'Vera turned down 雨桐')
  await picture('journal')
})

test('an applicant goes though the answer comes after long silence', async () => {
  await openHall('Applicants')
  onlyAsked('Alliance.MsgUpdateCheckListRsp')
  spoil('Alliance.MsgReqListOptReq', 'late')
  await tap(inside('Dulcie', 'Accept'))
  await seconds(22)
  await answer()
  await seesNo('Dulcie')
})

test('what another deputy decides is seen in the open list of applicants', async () => {
  await openHall('Applicants')
  await sees('Dulcie', 'Marlow', '雨桐')
  const { ask } = guildmate('Mila', DEPUTY)
  const [first, second] = guild().applicants as [number, number]
  const decide = (roleId: number, opt: boolean) => ask('Alliance.MsgReqListOptReq', { roleId, opt })
  decide(first, true)
  await until(() => entries('applicants') === 2)
  decide(second, false)
  await until(() => entries('applicants') === 1)
  await picture('decided by another deputy')
  ask('Alliance.MsgReqListOneClickReq', { opt: false })
  await sees('Nobody has applied')
  await seesNo('ndApplied', 'spGH_HD')
})

test('the auto-accept mark follows another deputy, but not while the player’s own choice is under way', async () => {
  await openHall('Applicants')
  const { ask } = guildmate('Mila', DEPUTY)
  const choose = (auto: boolean) => ask('Alliance.MsgModAskRuleReq', { rule: { type: 1, value: 0 }, auto })
  choose(true)
  await sees('ticked')
  choose(false)
  await seesNo('ticked')
  spoil('Alliance.MsgModAskRuleReq', 'late')
  await tap('Auto-accept')
  choose(true)
  await tap('Auto-accept')
  await answer()
  await sees('ticked')
  expect(asked('Alliance.MsgModAskRuleReq').map(({ auto }) => auto)).toEqual([true, true])
})

test('the auto-accept mark shows what was sent, however often it is answered', async () => {
  await openHall('Applicants')
  spoil('Alliance.MsgModAskRuleReq', 'doubled')
  await tap('Auto-accept')
  await sees('ticked')
  await seconds(1)
  await sees('ticked')
  await tap('Auto-accept')
  await seesNo('ticked')
  expect(guild().auto).toBe(false)
})

test('an answer without a result is no yes', async () => {
  await openHall('Applicants')
  spoil('Alliance.MsgModAskRuleReq', 'lost')
  await tap('Auto-accept')
  player.send('Alliance.MsgModAskRuleRsp', { result: false })
  player.send('Alliance.MsgReqListOneClickRsp', { result: false })
  await seconds(1)
  expect(count('ticked')).toBe(0)
  await sees('Dulcie', 'ndApplied', 'spGH_HD')
  await tap('Hall')
  await tap('Edit')
  for (const name of ['ModDeclar', 'Demise', 'KickMember'] as const)
    player.send(`Alliance.Msg${name}Rsp`, { result: false })
  await seconds(1)
  await sees('Guild motto')
})

test('a plain member decides nothing', async () => {
  await openHall(undefined, servingAs(MEMBER))
  await seesNo('Edit', 'ndApplied')
  await tap('Applicants')
  await tap(inside('Dulcie', 'Accept'))
  await told('You don’t have permission to do that')
  await seesNo('spGH_HD')
  expect(asked('Alliance.MsgReqListOptReq')).toEqual([])
})

test('members are looked at, promoted up to the cap, demoted and removed', async () => {
  await openHall('Members')
  await sees('Away 2h')
  await tap('Promote')
  await told('Choose a member first')
  await tap(inside('members', 'Vera'))
  await tap('Remove')
  await told('Choose somebody other than yourself')
  await tap('Tobin')
  await picture('members')
  await tap('Promote')
  await sees('Change Tobin’s position to Deputy?')
  await picture('question')
  pushMember(guild(), guild().members[1]!)
  await tap('Confirm')
  await sees(inside('Tobin', 'Deputy'))

  await tap('夏夏')
  await tap('Promote')
  await tap('Confirm')
  await told('The guild has all the deputies it can have')
  await tap('Cancel')
  await decide('Mirabel', 'Demote')
  await sees(inside('Mirabel', 'Member'))
  await decide('老陈', 'Remove')
  await until(() => entries('members') === 4)
  expect(guild().members.map(({ pos }) => pos)).toEqual([MEMBER, MEMBER, DEPUTY, LEADER])
  await tap('Tobin')
  await tap('Profile')
  await until(() => views().includes('check_information_pop'))
})

test.each([
  [1, 2, [{ btnType: 2 }, {}, {}]],
  [1, 3, [{ btnType: 1 }, 1002757, {}]],
  [2, 1, [1002753, 1002753, 1002753]],
  [2, 2, [1002753, 1002753, 1002753]],
  [2, 3, [1002753, 1002757, {}]],
  [3, 3, [1002753, 1002753, 1002753]],
])('position %i may promote, demote and remove position %i: %j', (own, other, verdicts) => {
  expect([1, 2, 3].map((move) => judge(move, own, other))).toEqual(
    verdicts.map((verdict) => (typeof verdict === 'number' ? { refusal: verdict } : verdict)),
  )
})

test('a name in a question is no markup', async () => {
  await openHall()
  const cfg = { ...me(), ...roleOf(player), name: '<b>Eve</b>', lastlogout: 0 }
  const record = { ...cfg, contribution: 0, contricount: 0, totalpay: 0, active: 0 }
  await show('guild_t_pop', { type: 2, index: 3, cfg: record, guildData: [] })
  await sees('Remove <b>Eve</b> from the guild?')
})

test('the leader hands the guild over before leaving; an answer without a result changes nothing', async () => {
  await openHall()
  await tap('Leave')
  await tap('Confirm')
  await told('Hand the guild over before you leave')
  await tap('Cancel')
  await tap(inside('titles', 'Members'))
  await decide('Mirabel', 'Promote')
  await sees(inside('Mirabel', 'Leader'))
  await tap('Hall')
  await tap('Leave')
  player.send('Alliance.MsgQuitRsp', { result: false })
  await seconds(1)
  expect(views()).toContain('guild_hall_pop')
  await tap('Confirm')
  await told('You’ve left the guild')
  expect(tips()).not.toContain(REMOVED)
  await tap('Guild')
  await sees('Create a guild')
})

test('who leads a guild alone can leave it, also before its record has come', async () => {
  const sendHome = (player: Player) => {
    for (const member of [...guild(player).members]) if (member !== me(player)) release(guild(player), member)
  }
  await play('veteran', { prepare: sendHome })
  slow(2)
  await tap('Guild')
  await tap('Leave')
  await until('1 / 18')
  await tap('Confirm')
  await until(() => !guildOf(player))
})

test('who leaves is told so, even when the loss of the guild is told before the answer', async () => {
  await openHall(undefined, servingAs(MEMBER))
  await tap('Leave')
  spoil('Alliance.MsgQuitReq', 'lost')
  await tap('Confirm')
  release(guild(), me())
  await seconds(1)
  player.send('Alliance.MsgQuitRsp', { result: true })
  await told('You’ve left the guild')
  await until(() => !views().some((view) => view.startsWith('guild_')))
  expect(tips()).not.toContain(REMOVED)
})

test.each(['open', 'refused'])('the question to who leaves ends with the guild: %s', async (state) => {
  await openHall(undefined, servingAs(MEMBER))
  await tap('Leave')
  if (state === 'refused') {
    spoil('Alliance.MsgQuitReq', 'lost')
    await tap('Confirm')
  }
  release(guild(), me())
  if (state === 'refused') player.refuse()
  await until(() => !views().some((view) => view.startsWith('guild_')))
})

test('who has left without an answer is asked no more after the reconnection', async () => {
  await openHall(undefined, servingAs(MEMBER))
  await tap('Leave')
  spoil('Alliance.MsgQuitReq', 'unanswered')
  await tap('Confirm')
  await reconnect()
  await seesNo('Guild hall')
  expect(views().filter((view) => view.startsWith('guild_'))).toEqual([])
  expect(asked('Alliance.MsgQuitReq')).toHaveLength(1)
})

test.each([20001, 30001])(
  'who is removed in scene %i is told, and no window of the guild stays',
  async (scene) => {
    await play('veteran', { prepare: servingAs(MEMBER) })
    await enter(scene)
    await tap('Guild')
    await tap('Leave')
    await tap('Cancel')
    await tap('Donate')
    await sees('Donations')
    release(guild(), me())
    await told(REMOVED)
    await until(() => !views().some((view) => view.startsWith('guild_')))
    expect(tips()).not.toContain(REMOVED)
    expect(zqx.SceneMgr.getCurMapId()).toBe(20001)
    expect(zqx.NewStore.getData('AllianceSweepData').bossData).toBeUndefined()
  },
)

test.each([
  [10001, 10001],
  [30001, 20001],
])('who is removed while fighting in scene %i fights on, and is then in scene %i', async (scene, after) => {
  await play('veteran', { prepare: servingAs(MEMBER) })
  await enter(scene)
  await fight()
  release(guild(), me())
  await told(REMOVED)
  await picture('removed in a fight')
  await win()
  await seconds(5)
  expect([zqx.SceneMgr.getCurMapId(), views()]).toEqual([after, []])
  expect(tips()).not.toContain(REMOVED)
})

test('who is removed in the city is told so once; who was away is not', async () => {
  await play('veteran', { prepare: servingAs(MEMBER) })
  const [keep, vera] = [guild(), me()]
  release(keep, vera)
  await told(REMOVED)
  await relogin()
  enrol(keep, vera)
  await relogin({ away: () => release(keep, vera) })
  enrol(keep, vera)
  await reconnect(() => release(keep, vera))
  expect(tips()).not.toContain(REMOVED)
})

test('who loses the guild during a break of the connection does not stay in its camp', async () => {
  await play('veteran')
  await enter(30001)
  Object.assign(roleOf(player), { aid: 0, allipos: 0 })
  await reconnect()
  await until(() => zqx.SceneMgr.getCurMapId() === 20001)
  await seesNo('Guild bag')
})

test.each([
  ['a tap outside', tapOutside, 'su_match_startOrStop_game'],
  ['no', () => tap('Cancel'), 'su_match_startOrStop_game'],
  ['yes', () => tap('Confirm'), 'su_closeView_match'],
])('the race hears %s to its question', async (_, reply, event) => {
  await play('veteran')
  const fired = vi.spyOn(zqx.NewStore, 'triggerDesignListener').mockClear()
  await open(126, { type: 3, index: 3 })
  await sees(/^Your score so far will count/)
  await reply()
  await seesNo('Confirm')
  expect(fired.mock.calls.map(([name]) => name).filter((name) => name.includes('match'))).toEqual([event])
})

test('the lone way out dismisses a guild of one', async () => {
  await play('veteran', {
    prepare(player) {
      guild(player).members = [me(player)]
    },
  })
  await show('kit_gallery', { shelf: 'guild' })
  await sees('A guild is a trainer’s second home.')
  await tap('Open')
  await picture('way out')
  await tap('Leave')
  await tap('Confirm')
  await told('You’ve left the guild')
  expect(tips()).not.toContain(REMOVED)
  expect(asked('Alliance.MsgDismissReq')).toHaveLength(1)
})

test('without a guild the hall leads to the list', async () => {
  await play('new')
  await open(125)
  await sees('Create a guild')
  expect(views()).not.toContain('guild_hall_pop')
})
