import { expect, test } from 'vitest'
import { inClient, inside, open, play, sees, tap, views } from '../play'

const SHOP = 71
const CREATURES = 21

test('the plus beside the coins leads to the first shop, also from another shop', async () => {
  await play('veteran')
  await open(SHOP)
  await tap('Rare goods')
  await sees('Tailor')
  await tap(inside('common_uibase_sys', /^\d+K$/))
  await sees('General store')
})

test('who leaves for a shop does not end up where they came from', async () => {
  await play('veteran')
  await open(CREATURES)
  await tap('btnRoster')
  await tap('Fragments')
  // As each of an item's sources does.
  await inClient(({ ViewMgr, CodeBase }) => {
    ViewMgr.closeAllUI()
    CodeBase.openDesignatedUI(71)
  })
  await sees('General store')
  expect(views()).toEqual(['common_uibase_sys'])
})
