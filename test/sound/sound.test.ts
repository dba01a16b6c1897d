import { beforeEach, describe, expect, it, vi } from 'vitest'
import { AudioSource, loop, Node, stage, timers } from '#engine'
import { settings } from '../../src/config'
import { FileUsers } from '../../src/core/file_users'
import { globals, Setting } from '../../src/global'
import { GameResMgr } from '../../src/mgrs/res_mgr'
import { SoundMgr } from '../../src/mgrs/sound_mgr'
import { JsbSoundMgr } from '../../src/mgrs/sound_mgr/jsb_sound_mgr'
import type { SoundPlayer } from '../../src/mgrs/sound_mgr/sound_player'
import { zqx } from '../../src/zqx'
import { arrival } from '../anim/files'
import { useManagers, useTables } from '../core/world'
import { newStore, say } from '../store/client'
import { phone, sounding } from './speaker'

const row = (TypeId: number, wedPath: string, volumeAcquiescent = 100) => ({
  ...{ TypeId, wedPath, volumeAcquiescent },
  loop: 1,
})

let music: AudioSource
let weather: AudioSource
let effects: Node
let sound: SoundPlayer
let requests: string[]
/** The only folder that has sounds. */
let root: string

beforeEach(() => {
  Object.assign(Setting, { 10: 0, 11: 1, 12: 100, 13: 1, 15: 100 })
  useTables({
    sound: {
      1: row(9, 'town.mp3', 50),
      2: row(9, 'fight.mp3'),
      5: row(8, 'rain.mp3', 50),
      7: { ...row(1, 'bell.mp3'), loop: '0' },
      8: row(9, 'missing.mp3'),
      10: row(1, 'horn.mp3'),
      11: row(1, 'gong.mp3'),
      12: row(9, 'plaza.mp3'),
      13: row(1, 'drum.mp3'),
      14: row(9, 'dance.mp3'),
    },
  })
  requests = []
  root = settings.RES_SERVER
  const seconds: Record<string, number> = {
    town: 30,
    fight: 20,
    rain: 9,
    bell: 3,
    horn: 2,
    gong: 2,
    plaza: 30,
    drum: 2,
    dance: 20,
  }
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.startsWith(root) ? address.slice(root.length).replace('.mp3', '') : ''
    requests.push(name)
    return new Response(new Uint8Array(seconds[name] ?? 0), { status: name in seconds ? 200 : 404 })
  })
  stage.scene.clear()
  pass(0.01)
  const node = new Node('sound_mgr')
  stage.scene.addChild(node)
  effects = new Node()
  stage.scene.addChild(effects)
  music = node.addComponent(AudioSource)
  weather = node.addComponent(AudioSource)
  if (zqx.CountMgr) timers.stopAll(zqx.CountMgr)
  useManagers({
    CountMgr: new FileUsers(),
    Game: {
      getAudioBgSource: () => music,
      getAudioWeatherource: () => weather,
      getBgAudioNd: () => effects,
    },
  })
  useManagers({ ResMgr: new GameResMgr() })
  newStore()
  sound = node.addComponent(SoundMgr)
})

function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 20); i++) loop.step(0.05)
}
const set = (id: number, value: number) => say('Setting.MsgSettingUpdate', { list: [{ id, value }] })()
const heard = (player: AudioSource) =>
  player.isPlaying && [player.clip!.address.slice(root.length, -4), player.volume]
const users = (path: string) => zqx.CountMgr.users('Sound', path)

describe('music and weather', () => {
  it('play at the volume of the row and of the settings, and come back when switched on again', async () => {
    sound.playMusicByPath(1)
    sound.playMusicByPath(5)
    await arrival()
    expect([heard(music), heard(weather)]).toEqual([
      ['town', 0.5],
      ['rain', 0.5],
    ])
    set(12, 40)
    expect(heard(music)).toEqual(['town', 0.2])
    set(12, 0)
    set(13, 0)
    expect([heard(music), heard(weather), users('town.mp3'), users('rain.mp3')]).toEqual([false, false, 0, 0])
    set(12, 100)
    set(13, 1)
    expect([heard(music), heard(weather)]).toEqual([
      ['town', 0.5],
      ['rain', 0.5],
    ])
  })

  it('go on when they are asked for again, and while settings arrive', async () => {
    sound.playMusicByPath(1)
    await arrival()
    const play = vi.spyOn(music, 'play')
    sound.playMusicByPath(1)
    say('Setting.MsgGetSettingListRsp', { list: [{ id: 11, value: 1 }] })()
    expect(play).not.toHaveBeenCalled()
    expect(users('town.mp3')).toBe(1)
  })

  it('are silent with the page, or when the player wants silence', async () => {
    sound.setAllMusicMute()
    sound.playMusicByPath(1)
    await arrival()
    expect(heard(music)).toEqual(['town', 0])
    sound.resumeAllMusic()
    expect(heard(music)).toEqual(['town', 0.5])
    set(10, 1)
    expect(heard(music)).toEqual(['town', 0])
    // The next account has never changed a setting.
    say('Setting.MsgGetSettingListRsp', { list: [] })()
    expect(heard(music)).toEqual(['town', 0.5])
  })

  it('is the last one asked for, whichever file comes last', async () => {
    sound.playMusicByPath(1)
    sound.playMusicByPath(2)
    await arrival()
    expect(heard(music)).toEqual(['fight', 1])
    expect([users('town.mp3'), users('fight.mp3')]).toEqual([0, 1])
  })

  it('goes on until the next can be played, and never beside it', async () => {
    sounding.clear()
    sound.playMusicByPath(1)
    await arrival()
    // Two scenes are left in a row.
    sound.playMusicList([1])
    sound.playMusicList([2])
    expect(heard(music)).toEqual(['town', 0.5])
    await arrival()
    expect([heard(music), sounding.size]).toEqual([['fight', 1], 1])
    sound.playMusicList([])
    expect([heard(music), sounding.size]).toEqual([false, 0])
  })

  it('ends where a scene names none that there is', async () => {
    sound.playMusicByPath(1)
    await arrival()
    vi.spyOn(console, 'warn').mockImplementationOnce(() => {})
    sound.playMusicList([99])
    expect(heard(music)).toBe(false)
  })

  it('comes after the first pictures of the game, and the login’s goes on until then', async () => {
    sound.playMusicByPath(1)
    await arrival()
    requests = []
    Object.assign(globals, { FirstLogin: false, RoleId: 1, FirstLoadEnd: false })
    sound.hold([13], 'later')
    sound.playMusicList([12])
    pass(4)
    sound.playMusicByPath(7)
    await arrival()
    // An effect would be heard too late.
    expect([requests, heard(music)]).toEqual([['bell'], ['town', 0.5]])
    globals.FirstLoadEnd = true
    pass(3)
    await arrival()
    expect([requests, heard(music)]).toEqual([
      ['bell', 'plaza', 'drum'],
      ['plaza', 1],
    ])
    globals.FirstLogin = true
  })

  it('is loaded anew after each failure, which is told once', async () => {
    const told = vi.spyOn(console, 'error').mockImplementation(() => {})
    for (let i = 0; i < 2; i++) {
      sound.playMusicByPath(8)
      await arrival()
    }
    expect([requests, told.mock.calls.length]).toEqual([['missing', 'missing'], 1])
    told.mockRestore()
  })

  it('ends with its weather', async () => {
    sound.playMusicByPath(5)
    await arrival()
    sound.cleanOldWeather()
    set(13, 0)
    set(13, 1)
    expect([heard(weather), users('rain.mp3')]).toEqual([false, 0])
  })

  it('follows a list, each track there two seconds before the end of the last', async () => {
    sound.playMusicByPath(1)
    sound.playMusicList([1, 14])
    await arrival()
    pass(27.9)
    await arrival()
    expect(heard(music)).toEqual(['town', 0.5])
    pass(0.2)
    expect(heard(music)).toEqual(['dance', 1])
    pass(18.1)
    expect(heard(music)).toEqual(['town', 0.5])
  })
})

describe('effects', () => {
  const players = () => effects.components as AudioSource[]

  it('play side by side on players that are used again', async () => {
    sound.playMusicByPath(7)
    sound.playMusicByPath(7) // still loads: heard once
    await arrival()
    expect(players().map(heard)).toEqual([['bell', 1]])
    expect(players()[0]!.loop).toBe(false)
    sound.playMusicByPath(7)
    expect([players().length, users('bell.mp3')]).toEqual([2, 2])
    pass(3.1)
    sound.playMusicByPath(7)
    expect([players().length, users('bell.mp3')]).toEqual([2, 1])
  })

  it('that are held are there at once, and stay until they are let go', async () => {
    const drop = sound.hold([7])
    await arrival()
    vi.setSystemTime(Date.now() + 90_000)
    pass(7)
    sound.playMusicByPath(7)
    expect([players().map(heard), users('bell.mp3')]).toEqual([[['bell', 1]], 2])
    drop()
    expect(users('bell.mp3')).toBe(1)
    vi.useRealTimers()
  })

  it('come before those that are only held', async () => {
    sound.hold([10, 11])
    sound.playMusicByPath(11)
    await arrival()
    expect([requests, players().map(heard)]).toEqual([['gong', 'horn'], [['gong', 1]]])
  })

  it('of a phone call are not heard after it', async () => {
    phone.call = true
    for (let i = 0; i < 3; i++) {
      sound.playMusicByPath(7)
      await arrival()
    }
    phone.call = false
    expect(players()).toEqual([])
  })

  it('end when they are switched off', async () => {
    sound.playMusicByPath(7)
    await arrival()
    set(15, 0)
    pass(0.1)
    sound.playMusicByPath(7)
    expect(players()).toEqual([])
  })
})

describe('inside a native app', () => {
  const heardNow = () => {
    const players = sound.node.components.filter((each) => each instanceof AudioSource)
    return players.flatMap((player) => [heard(player) || []].flat()).join(' ')
  }

  beforeEach(() => {
    root = 'GameRes/'
    const node = new Node('native')
    stage.scene.addChild(node)
    sound = node.addComponent(JsbSoundMgr)
  })

  it('every sound follows the settings while it plays, weather as an effect', async () => {
    for (const id of [1, 2, 1, 5, 7]) sound.playMusicByPath(id)
    await arrival()
    expect(heardNow()).toBe('town 0.5 rain 0.5 bell 1')
    set(15, 50)
    expect(heardNow()).toBe('town 0.5 rain 0.25 bell 0.5')
    pass(3.1)
    set(12, 0)
    expect([heardNow(), users('bell.mp3')]).toEqual(['rain 0.25', 0])
    set(13, 0)
    set(13, 1)
    set(12, 100)
    expect([heardNow(), users('rain.mp3')]).toEqual(['town 0.5', 0])
  })
})
