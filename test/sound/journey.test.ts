import { expect, test } from 'vitest'
import { zqx } from '../../src/zqx'
import { inClient, play, seconds } from '../play'

test('steps, prizes, new stars and evolutions have their sounds at hand', async () => {
  await play('veteran')
  for (const name of ['step.wav', 'reveal.mp3', 'drawn.mp3', 'grown.mp3', 'risen.mp3'])
    expect(zqx.CountMgr.users('Sound', `sound/${name}`), name).toBeGreaterThan(0)
})

test('the city’s music doesn’t come back at the login', async () => {
  await play('veteran')
  const { clip } = zqx.Game.getAudioBgSource()
  Object.assign(clip!, { duration: 30 })
  zqx.CodeBase.getMainSys()!.playMusic()
  await inClient((client) => client.Game.reconnect())
  await seconds(30)
  expect(zqx.Game.getAudioBgSource().clip!.address).toMatch(/login/)
  Object.assign(clip!, { duration: 0 })
})
