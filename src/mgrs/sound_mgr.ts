import { type AudioClip, AudioSource, isHeard, onceHeard, timers } from '#engine'
import { globals } from '../global'
import { Config } from '../tables'
import type { SoundRow } from '../tables/rows/sound'
import { zqx } from '../zqx'
import { Channel, start } from './sound_mgr/channel'
import { SoundClips, type SoundFiles } from './sound_mgr/sound_clips'
import { MUSIC, SoundPlayer, WEATHER } from './sound_mgr/sound_player'
import { soundSettings } from './sound_mgr/sound_settings'

declare module '../zqx' {
  interface Managers {
    SoundMgr: SoundPlayer
  }
}

/** Seconds in which the first pictures of the game have the line to themselves. */
const PICTURES_FIRST = 3

/** Plays one music, one weather sound and any number of effects. */
export class SoundMgr extends SoundPlayer {
  protected readonly clips = new SoundClips({
    load: (...order) => onceHeard(() => this.fetch(...order)),
    release: (path) => zqx.ResMgr.releaseWebRes(path),
  })
  private readonly music = new Channel(zqx.Game.getAudioBgSource(), this.clips)
  private readonly weather = new Channel(zqx.Game.getAudioWeatherource(), this.clips)
  private idlePlayers: AudioSource[] = []
  /** Effects that will be heard once their file has come. */
  private readonly coming = new Set<string>()

  override cleanOldWeather(): void {
    this.weather.stop()
    this.weather.wanted = undefined
  }

  /** Effects end as they began. */
  override updateMusic(): void {
    const row = this.music.wanted && Config('sound')?.[this.music.wanted]
    if (!row) return
    const volume = soundSettings.musicOn ? this.volumeOf(row, soundSettings.musicVolume) : 0
    this.music.player.volume = volume
    this.weather.player.volume = volume
  }

  protected override play(id: number, row: SoundRow): void {
    const volume = () => this.volumeOf(row, soundSettings.musicVolume)
    switch (Math.trunc(row.TypeId)) {
      case MUSIC:
        this.music.wanted = id
        if (!soundSettings.musicOn || this.music.current === id) return
        this.leaveMusic()
        this.music.play(id, row, volume, this.musicBegan)
        return
      case WEATHER:
        this.weather.wanted = id
        if (soundSettings.effectsOn && this.weather.current !== id) this.weather.play(id, row, volume)
        return
      default:
        if (soundSettings.effectsOn && isHeard()) this.playEffect(row)
    }
  }

  protected override applySettings(): void {
    const { music, weather } = this
    if (!soundSettings.musicOn) this.stopMusic()
    else if (music.wanted) this.playMusicByPath(music.wanted)
    if (!soundSettings.effectsOn) this.stopEffects()
    else if (weather.wanted) this.playMusicByPath(weather.wanted)
    this.updateMusic()
  }

  protected override stopMusic(): void {
    super.stopMusic()
    this.music.stop()
  }

  /** It goes on until another can be played. */
  protected override leaveMusic(): void {
    super.stopMusic()
    this.music.leave()
  }

  /** A trainer on the way into the game hears the login's music meanwhile. */
  private fetch(...order: Parameters<SoundFiles['load']>): void {
    const { FirstLogin, FirstLoadEnd, RoleId } = globals
    if (order[2] !== 'effect' && !FirstLogin && !FirstLoadEnd && RoleId)
      timers.once(this, () => this.fetch(...order), PICTURES_FIRST)
    else zqx.ResMgr.loadWebRes(...order)
  }

  private playEffect(row: SoundRow): void {
    const { wedPath } = row
    if (this.coming.has(wedPath)) return
    this.coming.add(wedPath)
    const arrived = (clip?: AudioClip) => {
      this.coming.delete(wedPath)
      if (!clip || !soundSettings.effectsOn) return
      const player = this.idlePlayers.pop() ?? zqx.Game.getBgAudioNd().addComponent(AudioSource)
      start(player, clip, row, this.volumeOf(row, soundSettings.effectsVolume))
      this.clips.count(wedPath)
      this.delayFunction(() => {
        this.clips.release(wedPath)
        if (player.isValid) this.idlePlayers.push(player)
      }, clip.duration)
    }
    this.clips.load(wedPath, arrived, 'effect')
  }

  private stopEffects(): void {
    for (const player of zqx.Game.getBgAudioNd().components) player.destroy()
    this.idlePlayers = []
    this.weather.stop()
  }
}
