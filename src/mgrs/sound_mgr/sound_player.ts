import type { AudioClip, Urgency } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Config } from '../../tables'
import type { SoundRow } from '../../tables/rows/sound'
import { warnOnce } from '../../tables/warn_once'
import type { SoundClips } from './sound_clips'
import { soundSettings } from './sound_settings'

export const MUSIC = 9
export const WEATHER = 8

/** The next track of a list begins so many seconds before the end of the last. */
const OVERLAP = 2
/** Its file is fetched so many seconds before that end. */
const AHEAD = 12

/** What the sound managers of all hosts share: the settings, the silence of a hidden page, and the list of tracks. */
export abstract class SoundPlayer extends BaseComponent {
  protected abstract readonly clips: SoundClips
  private playList: readonly number[] = []
  private position = 0
  private muted = false

  override onLoad(): void {
    this.addStateLister(() => this.applySettings(), 'MsgGetSettingListRsp')
    this.addStateLister(() => this.applySettings(), 'MsgSettingUpdate')
  }

  /** Plays a row of the table `sound`. Music and weather that play already go on. */
  playMusicByPath(id: number): void {
    const row = Config('sound')?.[id]
    if (row) this.play(id, row)
    else warnOnce('There is no sound', id)
  }

  /** Plays the tracks one after the other, again and again. */
  playMusicList(list: readonly number[]): void {
    this.playList = list
    this.position = 0
    if (!list.length) return this.stopMusic()
    if (Config('sound')?.[list[0]!]) this.leaveMusic()
    else this.stopMusic()
    this.playMusicByPath(list[0]!)
  }

  /** Keeps effects at hand that will soon be needed, until what it gives is called. */
  hold(ids: Iterable<number>, urgency?: Urgency): () => void {
    const rows = soundSettings.effectsOn ? [...ids].flatMap((id) => Config('sound')?.[id] ?? []) : []
    return this.clips.hold(
      rows.map(({ wedPath }) => wedPath),
      urgency,
    )
  }

  setAllMusicMute(): void {
    this.muted = true
    this.updateMusic()
  }
  resumeAllMusic(): void {
    this.muted = false
    this.updateMusic()
  }

  /** What happens at the end of running effects happens in the next frame; they are heard to their end. */
  cleanAllEffectMusic(): void {
    this.touchAllDelay()
  }

  abstract cleanOldWeather(): void
  /** Brings what plays to the present volume. */
  abstract updateMusic(): void

  protected abstract play(id: number, row: SoundRow): void
  protected abstract applySettings(): void

  protected stopMusic(): void {
    this.unschedule(this.fetchNext)
    this.unschedule(this.nextTrack)
  }

  /** Another may follow at once. */
  protected leaveMusic(): void {
    this.stopMusic()
  }

  protected readonly musicBegan = ({ duration }: AudioClip): void => {
    if (!this.playList.length || !duration) return
    this.scheduleOnce(this.fetchNext, duration - AHEAD)
    this.scheduleOnce(this.nextTrack, duration - OVERLAP)
  }

  /** `volume`: that of the channel. */
  protected volumeOf({ volumeAcquiescent }: SoundRow, volume: number): number {
    return this.muted || soundSettings.silent ? 0 : (volumeAcquiescent / 100) * volume
  }

  private trackAt(position: number): number {
    return this.playList[position % this.playList.length]!
  }

  private readonly fetchNext = (): void => {
    const row = Config('sound')?.[this.trackAt(this.position + 1)]
    if (row) this.clips.load(row.wedPath, () => {})
  }

  private readonly nextTrack = (): void => {
    this.position += 1
    this.playMusicByPath(this.trackAt(this.position))
  }
}
