import { expect, test } from 'vitest'
import { isBattleUnderWay } from '../../src/entity/ask_battle'
import { globals } from '../../src/global'
import { bingoMark } from '../../src/view/bingo/red_points'
import { nextProfile } from '../../src/view/friend'
import { play } from '../play'

test('what one account has begun or chosen is not the next one’s', async () => {
  await play('veteran')
  Object.assign(globals, { showNowBatUI: true, FirstOpenChangeName: true, lastPMRoleId: 77 })
  Object.assign(globals, { openDiscountPop: true })
  bingoMark.luckBingoPoint = false
  nextProfile.duel = true
  await play('new', { popUps: true })
  expect(isBattleUnderWay()).toBe(false)
  expect([globals.FirstOpenChangeName, globals.lastPMRoleId, nextProfile.duel]).toEqual([false, null, false])
  expect([globals.openDiscountPop, bingoMark.luckBingoPoint]).toEqual([false, true])
})
