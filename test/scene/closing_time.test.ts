import { onTestFinished, test } from 'vitest'
import { Config } from '../../src/tables'
import { enter, play, relogin, sees, setClock } from '../play'

const THURSDAY = 4

test.each([
  ['the cave', 1082, 70001],
  ['the city below', 1095, 100101],
])('who logs in in %s after its closing time finds the way out', async (_, button, scene) => {
  await play('veteran')
  await enter(scene)
  const row = Config('buttonsort')![button]!
  const { openType, key } = row
  onTestFinished(() => void Object.assign(row, { openType, key }))
  Object.assign(row, { openType: 7, key: [18, [THURSDAY]] })
  await setClock(THURSDAY, '03:00')
  await relogin()
  await sees('Leave')
})
