import { beforeEach, expect, test } from 'vitest'
import { tapButton } from '../activity/events'
import {
  answer,
  asked,
  cell,
  entries,
  heard,
  inside,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  views,
} from '../play'

const LIST = 'RankList.MsgGetRankListReq'

beforeEach(async () => {
  await play('veteran')
  await tapButton('Rankings')
})

test('a veteran leads by power, and looks at the last of the levels', async () => {
  await sees('Rank 1')
  await picture('power')
  await tap('Vera')
  await told('That’s you!')

  await tap('Creature')
  await sees(inside(cell('places', 0), 'creature'))
  await picture('creatures')
  await tap('Level')
  const last = cell('places', entries('places') - 1)
  await scrollTo(last)
  await picture('the end of the levels')
  expect(texts(last)).toContain(String(entries('places') + 3))
  await tap(last)
  expect(views().at(-1)).toBe('check_information_pop')
  await picture('a profile')
})

test('a list that comes late does not replace the one that was chosen meanwhile', async () => {
  spoil(LIST, 'late')
  await tap('Cave')
  await tap('Journey')
  await answer()
  await sees('Stage 60')
  await seesNo(/^Floor/)
  await tap('Power')
  expect(asked(LIST).map(({ type }) => type)).toEqual([124, 123, 11])
})

test('a list that the line has lost comes after the new login, though something was refused meanwhile', async () => {
  spoil(LIST, 'unanswered')
  await tap('Cave')
  player.refuse()
  await told('That isn’t possible right now')
  await reconnect()
  await sees(/^Floor/)
})

test('a profile offers a duel when it is opened from a row, but not from the podium', async () => {
  await tap('step1')
  await sees('Add friend')
  await seesNo('Spar')
  await tapOutside()
  await tap(cell('places', 0))
  await sees('Spar')
})

test('a stranger has the same power in the ranking, in the profile and in the team there', async () => {
  await sees('Rank 1')
  const { roleId, name, rankValue, vip } = heard('RankList.MsgGetRankListRsp')[0]!
    .list.slice(3)
    .find(({ vip, lv = 0 }) => vip && lv < 40)!
  await scrollTo(name)
  await tap(name)
  await sees(String(rankValue[0]), `VIP ${vip}`, new RegExp(`\\D${rankValue[0]}$`))
  expect(asked('OtherPeople.MsgOtherPeopleDataReq')).toEqual([{ roleId }])
  await tap('Team 3')
  await sees('Nobody is on this team yet')
  await picture('an empty team')
})
