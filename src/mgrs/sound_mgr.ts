import { type AudioClip, AudioSource } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Config } from '../tables'
import { warnOnce } from '../tables/warn_once'
import { zqx } from '../zqx'
import { Channel, start } from './sound_mgr/channel'
import { SoundClips } from './sound_mgr/sound_clips'
import { soundSettings } from './sound_mgr/sound_settings'

declare module '../zqx' {
  interface Managers {
    SoundMgr: SoundMgr
  }
}

declare module '../tables' {
  interface Tables {
    sound: SoundRow
  }
}

export interface SoundRow {
  /** 9 music, 8 weather, anything else an effect. */
  TypeId: number
  /** Its file on the resource server. */
  wedPath: string
  loop?: number
  /** The sound's own volume in percent. */
  volumeAcquiescent: number
}

const MUSIC = 9
const WEATHER = 8
/** The next track of a list begins so many seconds before the end of the last. */
const OVERLAP = 2

/** Plays music, weather and effects by their rows in the table `sound`, as the player has set it. */
export class SoundMgr extends BaseComponent {
  private readonly clips = new SoundClips()
  private readonly music = new Channel(zqx.Game.getAudioBgSource(), this.clips)
  private readonly weather = new Channel(zqx.Game.getAudioWeatherource(), this.clips)
  private idlePlayers: AudioSource[] = []
  private playList: readonly number[] = []
  private position = 0
  /** The page is hidden. */
  private muted = false

  override onLoad(): void {
    this.addStateLister(() => this.applySettings(), 'MsgGetSettingListRsp')
    this.addStateLister(() => this.applySettings(), 'MsgSettingUpdate')
  }

  /** The music and the weather that play already go on. */
  playMusicByPath(id: number): void {
    const row = Config('sound')?.[id]
    if (!row) return warnOnce('There is no sound', id)
    switch (Math.trunc(row.TypeId)) {
      case MUSIC:
        this.music.wanted = id
        if (!soundSettings.musicOn || this.music.current === id) return
        this.stopMusic()
        this.music.play(id, row, () => this.volumeOf(row, soundSettings.musicVolume), this.musicBegan)
        return
      case WEATHER:
        this.weather.wanted = id
        if (!soundSettings.effectsOn || this.weather.current === id) return
        this.weather.play(id, row, () => this.volumeOf(row, soundSettings.musicVolume))
        return
      default:
        this.playEffect(row)
    }
  }

  /** Plays the tracks one after the other, again and again. */
  playMusicList(list: readonly number[]): void {
    this.playList = list
    this.position = 0
    this.stopMusic()
    if (list.length) this.playMusicByPath(list[0]!)
  }

  cleanOldWeather(): void {
    this.weather.stop()
    this.weather.wanted = undefined
  }

  setAllMusicMute(): void {
    this.muted = true
    this.updateMusic()
  }
  resumeAllMusic(): void {
    this.muted = false
    this.updateMusic()
  }

  /** Brings music and weather to the present volume; effects end as they began. */
  updateMusic(): void {
    const row = this.music.wanted && Config('sound')?.[this.music.wanted]
    if (!row) return
    const volume = soundSettings.musicOn ? this.volumeOf(row, soundSettings.musicVolume) : 0
    this.music.player.volume = volume
    this.weather.player.volume = volume
  }

  /** The players of running effects are free from the next frame on. */
  cleanAllEffectMusic(): void {
    this.touchAllDelay()
  }

  private applySettings(): void {
    const { music, weather } = this
    if (!soundSettings.musicOn) this.stopMusic()
    else if (music.wanted) this.playMusicByPath(music.wanted)
    if (!soundSettings.effectsOn) this.stopEffects()
    else if (weather.wanted) this.playMusicByPath(weather.wanted)
    this.updateMusic()
  }

  private volumeOf({ volumeAcquiescent }: SoundRow, volume: number): number {
    return this.muted || soundSettings.silent ? 0 : (volumeAcquiescent / 100) * volume
  }

  private stopMusic(): void {
    this.unschedule(this.nextTrack)
    this.music.stop()
  }

  private readonly musicBegan = ({ duration }: AudioClip): void => {
    if (this.playList.length && duration) this.scheduleOnce(this.nextTrack, duration - OVERLAP)
  }

  private readonly nextTrack = (): void => {
    this.position += 1
    this.playMusicByPath(this.playList[this.position % this.playList.length]!)
  }

  private playEffect(row: SoundRow): void {
    if (!soundSettings.effectsOn) return
    const { wedPath, loop } = row
    this.clips.load(wedPath, (clip) => {
      if (!clip || !soundSettings.effectsOn) return
      const player = this.idlePlayers.pop() ?? zqx.Game.getBgAudioNd().addComponent(AudioSource)
      start(player, clip, !!loop, this.volumeOf(row, soundSettings.effectsVolume))
      this.clips.count(wedPath)
      this.delayFunction(() => {
        this.clips.release(wedPath)
        if (player.isValid) this.idlePlayers.push(player)
      }, clip.duration)
    })
  }

  private stopEffects(): void {
    for (const player of zqx.Game.getBgAudioNd().components) player.destroy()
    this.idlePlayers = []
    this.weather.stop()
  }
}
