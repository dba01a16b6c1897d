import { Setting } from '../../global'

const volume = (id: number) => Math.max(0, (Setting[id] ?? 0) / 100)

/** What the player has set about sounds. Volumes run from 0 to 1. */
export const soundSettings = {
  get silent(): boolean {
    return !!Setting[10]
  },
  get musicOn(): boolean {
    return !!Setting[11] && this.musicVolume > 0
  },
  get musicVolume(): number {
    return volume(12)
  },
  get effectsOn(): boolean {
    return !!Setting[13] && this.effectsVolume > 0
  },
  get effectsVolume(): number {
    return volume(15)
  },
}
