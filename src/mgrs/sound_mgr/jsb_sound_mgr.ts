import { AudioSource, assets, isHeard } from '#engine'
import { settings } from '../../config'
import { Config } from '../../tables'
import type { SoundRow } from '../../tables/rows/sound'
import { loops, start } from './channel'
import { SoundClips } from './sound_clips'
import { MUSIC, SoundPlayer, WEATHER } from './sound_player'
import { soundSettings } from './sound_settings'

interface Sound {
  readonly row: SoundRow
  readonly player: AudioSource
  /** Its file has come and is counted. */
  began: boolean
}

const isMusic = ({ row }: { row: SoundRow }) => Math.trunc(row.TypeId) === MUSIC
/** Of these there is one of each type at a time. */
const isUnique = ({ row }: { row: SoundRow }) => isMusic({ row }) || loops(row)

/** The sound manager inside a native app. There weather is an effect, and every sound follows the settings while it plays. */
export class JsbSoundMgr extends SoundPlayer {
  /** The app's own folder, where its sounds lie. */
  _resRoot = settings.NativeResDir || 'resources'

  protected readonly clips = new SoundClips({
    load: (path, ...order) => assets.load(`${this._resRoot}/${path}`, ...order),
    release: (path) => assets.release(`${this._resRoot}/${path}`),
  })
  private readonly sounds = new Set<Sound>()
  private readonly idlePlayers: AudioSource[] = []
  /** The last music that was asked for. */
  private music: number | undefined
  private musicOn = true
  private effectsOn = true

  override cleanOldWeather(): void {
    this.stop(({ row }) => Math.trunc(row.TypeId) === WEATHER)
  }

  override updateMusic(): void {
    for (const sound of this.sounds) sound.player.volume = this.volume(sound)
  }

  protected override play(id: number, row: SoundRow): void {
    if (isMusic({ row })) this.music = id
    if (isMusic({ row }) ? !this.musicOn : !this.effectsOn) return
    if (isUnique({ row })) {
      const rival = [...this.sounds].find((each) => isUnique(each) && each.row.TypeId === row.TypeId)
      if (rival?.row.wedPath === row.wedPath) return
      if (isMusic({ row })) this.stopMusic()
      else this.stop((each) => each === rival)
    } else if (!isHeard()) return
    const player = this.idlePlayers.pop() ?? this.node.addComponent(AudioSource)
    this.begin({ row, player, began: false })
  }

  protected override applySettings(): void {
    const { musicOn, effectsOn } = soundSettings
    const back = musicOn && !this.musicOn
    this.musicOn = musicOn
    this.effectsOn = effectsOn
    if (!musicOn) this.stopMusic()
    else if (back && this.music && Config('sound')?.[this.music]) this.playMusicByPath(this.music)
    if (!effectsOn) this.stop((sound) => !isMusic(sound))
    this.updateMusic()
  }

  protected override stopMusic(): void {
    super.stopMusic()
    this.stop(isMusic)
  }

  private begin(sound: Sound): void {
    const { row, player } = sound
    this.sounds.add(sound)
    this.clips.load(row.wedPath, (clip) => {
      if (!this.sounds.has(sound)) return
      if (!clip) return this.forget(sound)
      sound.began = true
      this.clips.count(row.wedPath)
      start(player, clip, row, this.volume(sound))
      if (isMusic(sound)) this.musicBegan(clip)
      if (!loops(row)) this.delayFunction(() => this.forget(sound), clip.duration)
    })
  }

  private volume({ row }: Sound): number {
    const { musicOn, musicVolume, effectsOn, effectsVolume } = soundSettings
    if (isMusic({ row })) return musicOn ? this.volumeOf(row, musicVolume) : 0
    return effectsOn ? this.volumeOf(row, effectsVolume) : 0
  }

  private stop(which: (sound: Sound) => boolean): void {
    for (const sound of [...this.sounds].filter(which)) {
      sound.player.stop()
      this.forget(sound)
    }
  }

  private forget(sound: Sound): void {
    if (!this.sounds.delete(sound)) return
    this.idlePlayers.push(sound.player)
    if (sound.began) this.clips.release(sound.row.wedPath)
  }
}
