import { beforeAll, expect, test, vi } from 'vitest'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { closeAll, link, play, seconds, show, tap } from '../play'

const RULES = 999_001
const words = 'Read <on click="openUrl" param="https://a.example">more</on>'

beforeAll(async () => {
  await play('new', { offCamera: true })
  Object.assign(Config('i18n')!, { [RULES]: { value: words, value_en: words } })
})

test.each<[where: string, open: () => unknown]>([
  ['the rules', () => zqx.ViewMgr.showRule(RULES)],
  ['the description of an event', () => show('common_actDescribe_pop', { describe: words })],
  ['an alert', () => zqx.ViewMgr.showAlert({ describe: words })],
  ['a notice', () => zqx.ViewMgr.showBroadcast({ msgList: [{ channel: 3, msg: { txtId: `${RULES}` } }] })],
])('a link in %s can be tapped', async (_, open) => {
  const opened = vi.spyOn(zqx.SdkMgr, 'openUrl').mockReturnValue(undefined)
  await open()
  await seconds(3)
  await tap(link('more'))
  expect(opened).toHaveBeenCalledExactlyOnceWith({ url: 'https://a.example', isText: false })
  opened.mockRestore()
  await closeAll()
})
