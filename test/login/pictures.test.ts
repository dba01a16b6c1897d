import { expect, onTestFinished, test } from 'vitest'
import { Sprite } from '#engine'
import { settings } from '../../src/config'
import { zqx } from '../../src/zqx'
import { play, seconds } from '../play'

test('a platform that wants no logo loses the one that was there before it said so', async () => {
  await play('new', { offCamera: true })
  const { PlatImgType } = settings
  onTestFinished(() => void Object.assign(settings, { PlatImgType }))
  const logo = zqx.Game.ndLogin.find(({ name }) => name === 'bgLogo')!.getComponent(Sprite)!
  expect(logo.spriteFrame).toBeTruthy()
  settings.PlatImgType = -1
  zqx.Game._initLanguage()
  await seconds(0.5)
  expect(logo.spriteFrame).toBeNull()
})
