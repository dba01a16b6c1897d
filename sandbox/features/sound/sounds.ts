import type { Files } from '../../resources'
import type { Tables } from '../../tables'
import { tune } from './tune'

declare module '../../tables' {
  interface Rows {
    /** `TypeId` 9 is music, 8 weather, anything else an effect. */
    sound: { TypeId: number; wedPath: string; loop: 0 | 1; volumeAcquiescent: number }
  }
}

const music = (name: string) => ({
  TypeId: 9,
  wedPath: `sound/${name}.wav`,
  loop: 1 as const,
  volumeAcquiescent: 60,
})

export const tables: Tables = {
  sound: { 1100: music('login'), 1101: music('journey') },
}

const wav = (body: Uint8Array) => ({ type: 'audio/wav', body })

export const files: Files = {
  'sound/login.wav': () =>
    wav(
      tune(
        100,
        'A-E- D-C- E-G- E--- A-G- E-D- C-D- E---  A-E- D-C- E-G- A--- G-E- D-C- D-B- A---',
        'a--- c--- d--- c--- a--- e--- d--- e---  a--- c--- d--- c--- d--- a--- e--- a---',
      ),
    ),
  'sound/journey.wav': () =>
    wav(
      tune(
        132,
        'C-EG A-G- E-DC D--- C-EG A-C- G-E- D---  A-GE D-E- G-A- G--- E-DC A-C- D-E- C---',
        'c--- f--- a--- g--- c--- f--- a--- g---  f--- g--- a--- e--- f--- f--- g--- c---',
      ),
    ),
}
