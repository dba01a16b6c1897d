import { beforeEach, expect, test } from 'vitest'
import {
  answer,
  asked,
  cell,
  entries,
  picture,
  play,
  scrollTo,
  sees,
  seesNo,
  spoil,
  tap,
  texts,
  told,
  views,
} from '../play'

const LIST = 'RankList.MsgGetRankListReq'

beforeEach(async () => {
  await play('veteran')
  await tap('Rankings')
})

test('a veteran leads by power, and looks at the last of the levels', async () => {
  await sees('Rank 1')
  await picture('power')
  await tap('Vera')
  await told('That’s you!')

  await tap('Level')
  const last = cell('list', entries('list') - 1)
  await scrollTo(last)
  await picture('the end of the levels')
  expect(texts(last)).toContain(String(entries('list') + 3))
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
