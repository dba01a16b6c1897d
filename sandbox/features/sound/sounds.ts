import type { Files } from '../../resources'
import type { Tables } from '../../tables'
import { music, tune } from './tune'

const track = (name: string) => ({
  TypeId: 9,
  wedPath: `sound/${name}.mp3`,
  loop: 1 as const,
  volumeAcquiescent: 60,
})

const EFFECT = 1
export const effect = (name: string, volumeAcquiescent = 70) => ({
  TypeId: EFFECT,
  wedPath: `sound/${name}.wav`,
  loop: 0 as const,
  volumeAcquiescent,
})

export const tables: Tables = {
  sound: {
    1100: track('login'),
    1101: track('journey'),
    1121: track('battle'),
    1122: track('showdown'),
    1002: effect('tap', 40),
    1301: effect('step', 12),
    1302: effect('won'),
    1303: effect('lost'),
    1304: effect('drawn'),
    1306: effect('grown'),
    1307: effect('risen'),
  },
}

export const wav = (body: Uint8Array) => ({ type: 'audio/wav', body })
const mp3 = async (body: Promise<Uint8Array>) => ({ type: 'audio/mpeg', body: await body })

export const files: Files = {
  'sound/login.mp3': () =>
    mp3(
      music(
        100,
        'A-E- D-C- E-G- E--- A-G- E-D- C-D- E---  A-E- D-C- E-G- A--- G-E- D-C- D-B- A---',
        'a--- c--- d--- c--- a--- e--- d--- e---  a--- c--- d--- c--- d--- a--- e--- a---',
      ),
    ),
  'sound/journey.mp3': () =>
    mp3(
      music(
        132,
        'C-EG A-G- E-DC D--- C-EG A-C- G-E- D---  A-GE D-E- G-A- G--- E-DC A-C- D-E- C---',
        'c--- f--- a--- g--- c--- f--- a--- g---  f--- g--- a--- e--- f--- f--- g--- c---',
      ),
    ),
  'sound/battle.mp3': () =>
    mp3(
      music(
        168,
        'A-AC D-E- G-E- D-C- A-AC D-E- A-G- E---  A-AC D-E- G-E- D-C- D-DE G-A- G-E- A---',
        'a-a- a-a- c-c- c-c- d-d- d-d- e-e- e-e-  a-a- a-a- c-c- c-c- d-d- d-d- e-e- a-a-',
      ),
    ),
  'sound/showdown.mp3': () =>
    mp3(
      music(
        300,
        'D-DF E-D- A-AC D--- F-FG F-E- C-CD E---  D-DF E-D- G-GF E-C- F-ED E-CA D-A- D---',
        'd-ad d-ad f-cf f-cf g-dg g-dg a-ea a-ea  d-ad d-ad c-gc c-gc f-cf a-ea d-ad d-a-',
      ),
    ),

  'sound/tap.wav': () => wav(tune(700, 'E-')),
  'sound/step.wav': () => wav(tune(800, 'a-')),
  'sound/won.wav': () => wav(tune(480, 'C-E-G-C-G-------', 'c-e-g-c-e-------')),
  'sound/lost.wav': () => wav(tune(300, 'E-D-C-a-----')),
  'sound/drawn.wav': () => wav(tune(600, 'CEGAG-A-----')),
  'sound/grown.wav': () => wav(tune(420, 'c-e-g-C-E-G-A-------')),
  'sound/risen.wav': () => wav(tune(520, 'G-A-G-A-E-------')),
}
