import type { Score, Section } from './score'

const higher = (tune: string) =>
  tune.replace(/[A-Ga-g]/g, (letter) => (letter < 'a' ? letter.toLowerCase() : `${letter}'`))
const lower = (tune: string) =>
  tune.replace(/[A-G]/g, '$&,').replace(/[a-g]/g, (letter) => letter.toUpperCase())

/** Some bars of a tune, or of its chords. */
const bars = (first: number, last: number, text: string) =>
  text
    .split(' | ')
    .slice(first - 1, last)
    .join(' | ')

/** The song of the lanterns: the game's own, which comes back in most pieces. */
const LANTERNS = {
  chords: 'C | Am | Dm | G | C | Am | Dm G7 | C',
  tune: 'E2 G2 c3 B | A2 G2 E4 | F2 A2 d3 c | B2 A2 G4 | E2 G2 c3 d | e2 d2 c4 | A2 d2 c2 B2 | c6 z2',
  /** In three. */
  jig: 'E2 G c2 B | A2 G E3 | F2 A d2 c | B2 A G3 | E2 G c2 d | e2 d c3 | A2 d c2 B | c5 z',
  waltz: 'E2 G2 c2 | B2 A4 | F2 A2 d2 | c2 B4 | E2 G2 c2 | e3 d c2 | d3 c B2 | c4 z2',
}

const HELD = '0------- 1------- 2-------'

const login: Score = {
  tempo: 80,
  bar: 8,
  up: -3,
  sections: [
    // Somebody calls across the valley, and is answered.
    {
      chords: 'C | F/C | Am | G7',
      sings: { celesta: 'z4 e2 d2 | c4 z4 | z4 e2 c2 | d6 z2', horn: 'z8 | z4 A2 G2 | E4 z4 | z4 G2 B2' },
      plays: {
        harp: 'F3 0234---- | 0234---- | 0234---- | 02343234',
        strings: 'C4 ........ | ........ | 0------- | 1-------',
        cello: 'F2 ........ | ........ | r------- | r-------',
      },
      force: 0.95,
    },
    {
      chords: bars(1, 4, LANTERNS.chords),
      sings: { flute: higher(bars(1, 4, LANTERNS.tune)) },
      plays: { harp: 'F3 02343234 | 02343234 | 02343234 | 0234567-', cello: 'F2 r-------' },
      force: 0.9,
    },
    {
      chords: bars(5, 8, LANTERNS.chords),
      sings: { flute: higher(bars(5, 8, LANTERNS.tune)), violin: 'below flute' },
      plays: {
        harp: 'F3 02343234 | 02343234 | 0---0--- | 01234567',
        strings: 'C4 0---1--- 2-------',
        cello: 'F2 r---o--- | r---o--- | r------- | r-------',
      },
      force: [0.92, 1.06],
    },
    {
      chords: 'Am | Em | F',
      sings: { oboe: 'e3 d c2 A2 | B3 A G2 z2 | z8', flute: "z8 | z8 | c'3 a f2 z2" },
      plays: { harp: 'C3 0-1-2-1-', strings: 'G3 ..0----- ..1-----', cello: 'F2 r-------' },
      force: 0.9,
    },
    {
      chords: 'Am | G | F | Dm',
      sings: { oboe: 'e3 d c2 A2 | d3 c B2 G2 | A2 c2 f3 e | d2 f2 a4' },
      plays: {
        harp: 'C3 01232123',
        strings: `G3 ${HELD}`,
        cello: 'F2 r---f--- | r---f--- | r---f--- | r-------',
      },
      force: [0.94, 1.14],
    },
    {
      chords: 'G7',
      sings: { oboe: 'g3 f d2 z2' },
      plays: { harp: 'C3 0---2---', cello: 'F2 r-------' },
      force: 0.86,
    },
  ],
}

const STREET = {
  chords: 'C | F | C/E | G | C | F | G7 | C',
  tune: 'c2 d2 e2 d c | A2 B2 c4 | G2 A2 G2 E2 | A2 G2 B4 | c2 d2 e2 d c | A2 c2 f3 e | d3 c B2 A B | c6 z2',
}

const city: Score = {
  tempo: 110,
  bar: 8,
  up: 5,
  sections: [
    {
      chords: STREET.chords,
      sings: { recorder: STREET.tune },
      plays: {
        // Everybody stops for a bar, and listens.
        guitar: 'C3 .1.2.1.2 | .2.3.2.3 | .1.2.1.2 | .2.01234 | .1.2.1.2 | .2.3.2.3 | 0------- | .1.2.3.4',
        pizzicato: 'G2 r---r--- | r---r--- | r---r--- | r------- | r---r--- | r---r--- | ........ | r---r---',
        shaker: '..x...x. | ..x...x. | ..x...x. | ..x..... | ..x...x. | ..x...x. | ........ | ..x...x.',
      },
      force: 0.9,
    },
    {
      chords: bars(1, 4, LANTERNS.chords),
      sings: {
        viola: bars(1, 4, LANTERNS.tune),
        ocarina: 'z8 | z8 | z8 | z4 b a g2',
      },
      plays: { harp: 'C3 01232123', cello: 'G1 r-------' },
      force: 0.86,
    },
    {
      chords: bars(5, 8, LANTERNS.chords),
      sings: {
        viola: bars(5, 8, LANTERNS.tune),
        ocarina: "z8 | z8 | z8 | z4 g a c'2",
      },
      plays: { harp: 'C3 01232123', strings: 'E3 0------- 1---2---', cello: 'G1 r---o---' },
      force: [0.86, 1],
    },
    {
      chords: 'Dm | Am | D7 | G',
      sings: { celesta: 'F2 A2 d3 c | c2 B2 A4 | ^F2 A2 d3 c | B6 z2' },
      plays: {
        guitar: 'C3 0-1-2-1- | 0-1-2-1- | 0-1-2-1- | 0-------',
        strings: 'E3 ..0----- | ..1----- | ..0----- | ..1-----',
        pizzicato: 'G2 r---r--- | r---r--- | r---r--- | r-------',
      },
      force: 0.9,
    },
    {
      chords: STREET.chords,
      sings: { flute: STREET.tune, violin: 'below flute' },
      plays: {
        guitar: 'C3 .1.2.1.2 .2.3.2.3',
        strings: 'E3 ........ | ........ | 0---1--- | 2-------',
        pizzicato: 'G2 r---r---',
        shaker: '..x...x.',
        bells: 'C5 0....... | ........',
      },
      force: [0.94, 1.06],
    },
  ],
}

const WALK = {
  chords: 'C | Am | F | G | C | Am | Dm G | C',
  tune: 'G2 c e2 d | c2 A E3 | F2 A c2 A | G5 z | G2 c e2 d | c2 A e3 | f2 d B2 d | c5 z',
}
const VIEW = {
  chords: 'F | C | Dm | G | F | C | Dm G | C',
  tune: 'c2 d c2 A | G2 A G2 E | F2 G A2 c | B5 z | c2 d c2 A | G2 c e3 | d2 c B2 A | c5 z',
}

const fields: Score = {
  tempo: 112,
  bar: 6,
  up: 7,
  sections: [
    {
      chords: WALK.chords,
      sings: { flute: WALK.tune },
      plays: {
        guitar: 'B2 0-12-1 | 0-12-1 | 0-12-1 | 012345',
        pizzicato: 'G1 r--r-- | r--r-- | r--r-- | r-----',
      },
      force: 0.9,
    },
    // The trees step back, and there lies the valley.
    {
      chords: VIEW.chords,
      sings: { flute: VIEW.tune },
      plays: { harp: 'B2 012321', strings: 'D3 0----- 1----- 2-----', cello: 'G1 r-----' },
      force: [0.88, 1.12],
    },
    {
      chords: 'C | C',
      plays: { guitar: 'B2 0-12-1', pizzicato: 'G1 r--r--', tambourine: '...x..' },
      force: 1.25,
    },
    {
      chords: LANTERNS.chords,
      sings: { oboe: LANTERNS.jig },
      plays: { harp: 'G2 0--2-- | 0--2-- | 0--2-- | 012345', cello: 'G1 r-----' },
      force: 0.92,
    },
    {
      chords: 'Am | Em | F | C | D7 | G',
      sings: {
        recorder: 'A2 B c2 A | B2 A G2 E | A2 G F2 A | G3 z3 | ^F2 A d2 c | B5 z',
        flute: "z6 | z6 | z6 | z3 g a c' | z6 | z6",
      },
      plays: { guitar: 'B2 0.1.2. ..1..1', pizzicato: 'G1 r-----' },
      force: 0.88,
    },
    {
      chords: WALK.chords,
      sings: { flute: WALK.tune, violin: 'below flute' },
      plays: {
        guitar: 'B2 012321',
        pizzicato: 'G1 r--r--',
        strings: 'D3 ...... | ...... | ...... | 0--1--',
        tambourine: 'x..x.x',
      },
    },
    {
      chords: VIEW.chords,
      sings: { flute: VIEW.tune, violin: 'below flute' },
      plays: {
        guitar: 'B2 012321',
        pizzicato: 'G1 r--r--',
        strings: 'D3 0----- 1--2--',
        tambourine: 'x..x.x | x..x.x | x..x.x | x.....',
      },
      force: [1.06, 0.94],
    },
  ],
}

const MINE = {
  chords: 'Am | F | Am | Em | Am | Dm | Am/E E7 | Am',
  tune: 'A4 c2 B2 | A6 z2 | E4 A2 ^F2 | G6 z2 | A4 c2 d2 | f4 e2 d2 | c2 B2 A2 ^G2 | A6 z2',
}

const caves: Score = {
  tempo: 78,
  bar: 8,
  up: 2,
  sections: [
    // The rock gives back each call.
    {
      chords: 'Am | Am | F | E7',
      sings: { flute: 'z4 e2 c2 | z4 B2 A2 | z4 c2 A2 | z4 B4' },
      plays: {
        kalimba: 'C4 ........ | 4-3-.... | 4-3-.... | 4-3-....',
        cello: 'C2 r-------',
      },
    },
    {
      chords: bars(1, 4, MINE.chords),
      sings: { viola: bars(1, 4, MINE.tune) },
      plays: { kalimba: 'C4 0...1... | 0.2.1.3.', cello: 'C2 r-------' },
      force: 0.92,
    },
    {
      chords: bars(5, 8, MINE.chords),
      sings: { viola: bars(5, 8, MINE.tune) },
      plays: {
        kalimba: 'C4 0.2.1.3. | 0.2.1.3. | 0...1... | 0.2.1.3.',
        strings: 'C3 0------- 1-------',
        cello: 'C2 r-------',
      },
      force: [0.92, 1],
    },
    {
      chords: 'F | C | Dm | Am',
      sings: { flute: 'A2 c2 f3 e | d2 c2 G4 | F2 A2 d3 c | B2 c2 A4' },
      plays: { harp: 'C3 01232123 | 01232123 | 01232123 | 01234567', cello: 'C2 r-------' },
      force: [0.96, 1.02],
    },
    {
      chords: 'F | C | Dm',
      sings: { flute: 'A2 c2 f3 g | a2 g2 e4 | f2 e2 d2 c2' },
      plays: { harp: 'C3 01232123', strings: `C3 ${HELD}`, cello: 'C2 r-------', bells: 'C5 ......2.' },
      force: [1.02, 1.2],
    },
    {
      chords: 'E7',
      sings: { flute: 'B6 z2' },
      plays: { harp: 'C3 0-------', cello: 'C2 r-------' },
      force: 0.86,
    },
    {
      chords: MINE.chords,
      sings: { viola: MINE.tune, horn: 'below viola' },
      plays: {
        kalimba: 'C4 0...1... | 0.2.1.3.',
        harp: 'C3 0---2---',
        strings: 'C3 ..0----- | ..1-----',
        cello: 'C2 r-------',
        timpani: 'D2 r....... | ........',
      },
      force: 0.9,
    },
  ],
}

const SHORE = {
  chords: 'C | F | C | G | C | F | C G | C',
  tune: 'E2 G3 A2 B | c3 A2 G3 | F2 E3 D2 E | D2 E2 G4 | e3 d2 c3 | A3 c2 A3 | G3 E2 D3 | C6 z2',
}

const islands: Score = {
  tempo: 100,
  bar: 8,
  up: 8,
  sections: [
    {
      chords: SHORE.chords,
      sings: { ocarina: SHORE.tune },
      plays: {
        marimba: 'G2 0.21.2.1 2.43.4.3',
        guitar: 'G2 ..01...1',
        bass: 'G1 r--r--r-',
        shaker: '..x..xx.',
      },
      force: 0.92,
    },
    {
      chords: SHORE.chords,
      sings: { flute: SHORE.tune, ocarina: 'below flute' },
      plays: {
        marimba: 'G2 0.21.2.1 2.43.4.3',
        guitar: 'G2 ..01...1',
        bass: 'G1 r--r--r-',
        shaker: '..x..xx.',
        strings: `B2 ${HELD}`,
      },
    },
    {
      chords: 'Am | Em | F/A | C/E | Dm | G | F | G',
      sings: { oboe: 'e6 d2 | B6 z2 | c6 A2 | G6 z2 | A3 B2 c3 | d3 c2 B3 | c3 A2 F3 | D6 z2' },
      plays: { harp: 'G2 01234321', strings: `B2 ${HELD}`, bass: 'G1 r-------' },
      force: 0.9,
    },
    {
      chords: LANTERNS.chords,
      sings: { flute: LANTERNS.tune },
      plays: {
        marimba: 'G2 0.21.2.1 2.43.4.3',
        guitar: 'G2 ..01...1',
        bass: 'G1 r--r--r-',
        shaker: '..x..xx.',
        strings: `B2 ${HELD}`,
      },
    },
  ],
}

const MARCH = {
  chords: 'C | F | C/E | G | Am | F | G | C',
  tune: 'c3 G c2 d2 | f3 e c4 | e3 d c2 G2 | d6 z2 | c3 B A2 c2 | f3 e d2 c2 | B3 c d2 B2 | c6 z2',
}

const arena: Score = {
  tempo: 114,
  bar: 8,
  up: 2,
  sections: [
    {
      chords: MARCH.chords,
      sings: { horn: lower(MARCH.tune) },
      plays: {
        pizzicato: 'C3 .0.1.0.1 .1.2.1.2',
        cello: 'C2 r---o---',
        snare: 'x..xx.xx',
        timpani: 'C2 r.......',
      },
      force: 0.9,
    },
    {
      chords: MARCH.chords,
      sings: { trumpet: MARCH.tune, horn: 'below trumpet' },
      plays: {
        fiddles: 'E3 0-0-0-0- 1-1-1-1- 2-2-2-2-',
        cello: 'C2 r---o---',
        snare: 'X..xx.xx',
        timpani: 'C2 r...r...',
      },
    },
    {
      chords: 'Am | G | C/E | G | Am | G | F | G',
      sings: {
        violin: 'A3 B c2 A2 | B3 c d2 B2 | c3 d e2 g2 | d6 z2 | e3 d c2 A2 | d3 c B4 | A3 c f2 e2 | d6 z2',
      },
      plays: { harp: 'E3 01212121', strings: `E3 ${HELD}`, cello: 'C2 r-------', snare: 'x.......' },
      force: 0.88,
    },
    {
      chords: LANTERNS.chords,
      sings: { trumpet: LANTERNS.tune, violin: LANTERNS.tune, horn: 'below trumpet' },
      plays: {
        fiddles: 'E3 0-0-0-0- 1-1-1-1- 2-2-2-2-',
        cello: 'C2 r---o---',
        snare: 'X..xx.xx',
        timpani: 'C2 r...r...',
      },
    },
  ],
}

const home: Score = {
  tempo: 104,
  bar: 6,
  up: 5,
  sections: [
    {
      chords: 'C | Am | Dm | G | C | Am | G7 | C',
      sings: { celesta: LANTERNS.waltz },
      plays: { pizzicato: 'G1 r-----', harp: 'C3 ..1-1- ..2-2-' },
      force: 1.05,
    },
    {
      chords: 'F | C | Dm | Am | F | C | D7 | G',
      sings: { viola: 'c4 A2 | G3 E G2 | F3 G A2 | c4 z2 | A2 c2 f2 | e3 d e2 | d3 c A2 | B4 z2' },
      plays: { pizzicato: 'G1 r-----', guitar: 'C3 ..1-1- ..2-2-', strings: 'E3 0----- 1----- 2-----' },
      force: 0.9,
    },
    {
      chords: 'C | Am | Dm | G | C | Am | G7 | C',
      sings: { recorder: LANTERNS.waltz, celesta: higher(LANTERNS.waltz) },
      plays: { pizzicato: 'G1 r-----', harp: 'C3 ..1-1- ..2-2-', strings: 'E3 0----- 1----- 2-----' },
    },
    {
      chords: 'C | G/B | Am | G | F | C/E | Dm | G',
      sings: { oboe: 'e3 c e2 | d3 B d2 | c3 A c2 | B4 z2 | A2 f3 c | e3 c G2 | F2 A2 d2 | B4 z2' },
      plays: { pizzicato: 'G1 r-----', marimba: 'C3 ..1.1. ..2.2.', cello: 'G1 r-----' },
      force: 0.92,
    },
    {
      chords: 'C | Am | Dm | G | C | Am | G7 | C',
      sings: { flute: LANTERNS.waltz, violin: 'below flute' },
      plays: {
        harp: 'C3 012321',
        cello: 'G1 r-----',
        strings: 'E3 0----- 1----- 2-----',
        bells: 'C5 0.....',
      },
    },
  ],
}

/** A battle's last chord rings while the next piece begins. */
const LAST: Section = {
  chords: 'Am',
  sings: { trumpet: 'A8', violin: 'a8' },
  plays: {
    strings: `C3 ${HELD}`,
    horn: 'E3 0-------',
    cello: 'C2 r-------',
    timpani: 'D2 r.......',
    cymbal: 'X.......',
  },
}

const DUEL = {
  chords: 'Am | F | G | Em | Am | F | Dm E7 | Am',
  tune: 'A2 e2 e d c2 | d c A2 c4 | B2 d2 d c B2 | G2 B2 B4 | A2 e2 e d c2 | d c A2 f4 | e2 d2 ^G2 B2 | A6 z2',
}
const DRIVE = { cello: 'C2 r.rro.r.', drum: 'X...x...', snare: '..x...x.' }

/** It ends on the way back to the duel. */
const HOMEWARD = LANTERNS.tune.replace('c6 z2', 'c4 B4')
const battle: Score = {
  tempo: 150,
  bar: 8,
  up: 2,
  rings: 2,
  sections: [
    {
      chords: 'Am | E7',
      plays: {
        ...DRIVE,
        fiddles: 'C3 0-00-00- 1-11-11- 2-22-22-',
        timpani: 'D2 r.......',
        cymbal: 'X....... | ........',
      },
      force: 1.25,
    },
    {
      chords: DUEL.chords,
      sings: { violin: DUEL.tune },
      plays: { ...DRIVE, fiddles: 'C3 0-00-00- 1-11-11- 2-22-22-' },
      force: 0.95,
    },
    {
      chords: DUEL.chords,
      sings: { trumpet: DUEL.tune, violin: DUEL.tune, horn: 'below trumpet' },
      plays: { ...DRIVE, fiddles: 'C3 0-00-00- 1-11-11- 2-22-22-', timpani: 'D2 r...r...' },
    },
    {
      chords: 'Dm | Am | Dm | Am | F | G | E7 | E7',
      sings: { horn: lower('d4 f2 e2 | c6 z2 | d4 f2 g2 | e6 z2 | f4 e2 d2 | d4 c2 B2 | e4 d2 B2 | ^G6 z2') },
      plays: { harp: 'E3 01232123', strings: `E3 ${HELD}`, cello: 'C2 r---r---', drum: 'x.......' },
      force: 0.9,
    },
    {
      chords: `${LANTERNS.chords} E7`,
      sings: { trumpet: HOMEWARD, violin: HOMEWARD },
      plays: { harp: 'C3 01232123', strings: `C3 ${HELD}`, cello: 'C2 r-r-r-r-', drum: 'X...x...' },
    },
    {
      chords: DUEL.chords,
      sings: { trumpet: DUEL.tune, violin: higher(DUEL.tune), horn: 'below trumpet' },
      plays: { ...DRIVE, fiddles: 'C3 0-00-00- 1-11-11- 2-22-22-', timpani: 'D2 r...r...' },
    },
    LAST,
  ],
}

/** The song of the lanterns, in the dark. */
const GLOOM = {
  chords: 'Am | F | Dm | E7 | Am | F | Dm E7 | Am',
  tune: 'C2 E2 A3 G | F2 E2 C4 | D2 F2 B3 A | ^G2 F2 E4 | C2 E2 A3 B | c2 B2 A4 | F2 B2 A2 ^G2 | A6 z2',
}
const MARCHING = { cello: 'A1 r.r.r.rr', drum: 'X..x..x.', timpani: 'D2 r..r..r.' }

const showdown: Score = {
  tempo: 132,
  bar: 8,
  up: 5,
  rings: 2,
  sections: [
    {
      chords: 'Am | F | Dm | E7',
      plays: { ...MARCHING, strings: 'A2 0-------', harp: 'A2 01210121', cymbal: 'X....... | ........' },
      force: 1.25,
    },
    {
      chords: GLOOM.chords,
      sings: { viola: GLOOM.tune, horn: lower(GLOOM.tune) },
      plays: { ...MARCHING, fiddles: 'A2 00100100 11211211' },
      force: 0.95,
    },
    {
      chords: GLOOM.chords,
      sings: { trumpet: GLOOM.tune, violin: GLOOM.tune, horn: 'below trumpet' },
      plays: { ...MARCHING, fiddles: 'A2 00100100 11211211 22322322', snare: 'x.xxx.xx' },
    },
    {
      chords: 'F | G | Am | Am | F | G | E7 | E7',
      sings: { violin: 'c4 A2 c2 | B4 d4 | c4 A2 E2 | A6 z2 | c4 A4 | d4 B2 d2 | e4 d2 c2 | B6 z2' },
      plays: { harp: 'C3 01232123', strings: `C3 ${HELD}`, cello: 'A1 r---r---', drum: 'x.......' },
      force: 0.9,
    },
    {
      chords: LANTERNS.chords,
      sings: { flute: LANTERNS.tune, celesta: higher(LANTERNS.tune) },
      plays: { harp: 'C3 01232123', strings: `C3 ${HELD}`, cello: 'A1 r-------' },
      force: 0.95,
    },
    {
      chords: GLOOM.chords,
      sings: { trumpet: GLOOM.tune, violin: higher(GLOOM.tune), horn: 'below trumpet' },
      plays: { ...MARCHING, fiddles: 'A2 00100100 11211211 22322322', snare: 'x.xxx.xx' },
    },
    LAST,
  ],
}

const won: Score = {
  tempo: 132,
  bar: 8,
  up: 2,
  rings: 1.1,
  sections: [
    {
      chords: 'C G C C',
      sings: { trumpet: 'G c d e4 z', violin: "g c' d' e'4 z" },
      plays: {
        fiddles: 'E3 0-0-0--- 1-1-1--- 2-2-2---',
        cello: 'C2 r-r-r---',
        timpani: 'C2 r.rrr...',
        bells: 'C5 ....0123',
      },
    },
  ],
}

const lost: Score = {
  tempo: 100,
  bar: 8,
  up: 2,
  rings: 0.8,
  sections: [
    {
      chords: 'Am F C C',
      sings: { viola: 'c2 A2 G4' },
      plays: { harp: 'C3 0-1-0123', strings: `E3 ${HELD}`, cello: 'C2 r-------' },
    },
  ],
}

/** Ten prizes, or a new friend. */
const reveal: Score = {
  tempo: 300,
  bar: 8,
  up: 2,
  rings: 0.7,
  sections: [
    {
      chords: 'C',
      sings: { celesta: "G c e g c'4", bells: "g c' e' g' c''4" },
      plays: { harp: 'C4 01234---', strings: 'C4 .1------ .2------ .3------', cymbal: 'x.......' },
    },
  ],
}

const drawn: Score = {
  tempo: 260,
  bar: 8,
  up: 2,
  rings: 0.5,
  sections: [
    {
      chords: 'C',
      sings: { marimba: 'G A c z e c g2', celesta: 'z4 z2 g2' },
      plays: { pizzicato: 'C3 0.....2-' },
    },
  ],
}

const grown: Score = {
  tempo: 180,
  bar: 8,
  up: 2,
  rings: 0.9,
  sections: [
    {
      chords: 'F G C C',
      sings: { flute: "a c' b d' e'4", celesta: "a c' b d' e'4" },
      plays: { harp: 'C3 01234567', strings: `E3 ${HELD}`, cello: 'C2 r-------', bells: 'C5 ....0123' },
    },
  ],
}

const risen: Score = {
  tempo: 240,
  bar: 8,
  up: 2,
  rings: 0.8,
  sections: [
    {
      chords: 'C',
      sings: { celesta: "e g e g c'4" },
      plays: { harp: 'C4 0-1-2345', strings: 'E3 ....0--- ....1---' },
    },
  ],
}

export const scores = {
  login,
  city,
  fields,
  caves,
  islands,
  arena,
  home,
  battle,
  showdown,
  won,
  lost,
  reveal,
  drawn,
  grown,
  risen,
}
