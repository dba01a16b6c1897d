/** `TypeId` 9 is music, 8 weather, anything else an effect. */
export interface SoundRow {
  /** 9 music, 8 weather, anything else an effect. */
  TypeId: number
  /** Its file on the resource server. */
  wedPath: string
  loop?: number | string
  /** The sound's own volume in percent. */
  volumeAcquiescent: number
}
