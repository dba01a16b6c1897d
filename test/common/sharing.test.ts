import { expect, test } from 'vitest'
import { BaseBtnUnit } from '../../src/core/component/base_btn_unit'
import { closeAll, inClient, picture, play, sees, seesNo, show, tap, told, views } from '../play'

test('sharing is offered with its reward', async () => {
  await play('veteran')
  await show('common_share_sys')
  await sees('100')
  await seesNo('ndAward', 'Claimed')
  await picture('sharing')
  await tap('Share')
  await told('Shared')
  expect(views()).not.toContain('common_share_sys')
})

const ABOUT = 1001272

test('rules have a title of their own or the common one, and a button calls their view by its path', async () => {
  await play('veteran', { offCamera: true })
  await show('comon_rule_pop', { title: 'Rules', content: 'Be kind.', tips: 'Really' })
  await sees('Rules', 'Be kind.', 'Really')
  await inClient(() => {
    const button = new BaseBtnUnit()
    button.setData({ jspath: 'comon_rule_pop', click: { func: 'setRuleID', args: ABOUT } })
    button.onClick()
  })
  await sees('About')
})

test('the details of an item lead to its sources', async () => {
  await play('veteran')
  await inClient((zqx) => zqx.ViewMgr.showItemDetailePop(6022, true))
  await sees('Sources')
  await picture('an item')
  await tap('Sources')
  expect(views()).toContain('common_getway_pop')
  await closeAll()
  await inClient((zqx) => zqx.ViewMgr.showGoldNotEnougthPop())
  await sees('Get diamonds')
  await picture('no diamonds')
  await tap('Get diamonds')
  expect(views()).toEqual(['shop_recharge_pop'])
})
