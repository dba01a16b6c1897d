import { expect, test } from 'vitest'
import { zqx } from '../../src/zqx'
import { inClient, play, seconds } from '../play'

const LOGIN_MUSIC = 1100

test('steps, prizes, new stars and evolutions have their sounds at hand', async () => {
  await play('veteran')
  for (const name of ['step.wav', 'reveal.mp3', 'drawn.mp3', 'grown.mp3', 'risen.mp3'])
    expect(zqx.CountMgr.users('Sound', `sound/${name}`), name).toBeGreaterThan(0)
})

test('the city’s music doesn’t come back at the login', async () => {
  await play('veteran')
  zqx.SoundMgr.playMusicByPath(LOGIN_MUSIC)
  await seconds(1)
  const { clip } = zqx.Game.getAudioBgSource()
  // The city's follows a piece that ends.
  Object.assign(clip!, { duration: 30 })
  zqx.CodeBase.getMainSys()!.playMusic()
  await inClient((client) => client.Game.reconnect())
  await seconds(31)
  expect(zqx.Game.getAudioBgSource().clip).toBe(clip)
  Object.assign(clip!, { duration: 0 })
})
