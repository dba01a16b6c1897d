/** The colours of painted things. */
export const color = {
  ink: 0x2b1b45,
  plum: 0x503987,
  plumPale: 0xc9b7f0,
  brass: 0xf5c04e,
  brassLight: 0xffedb0,
  brassDark: 0xbc7a1f,
  page: 0xfff6e2,
  pageLight: 0xfffdf6,
  well: 0xe8cb9c,
  gold: 0xffc63f,
  goldRim: 0x84430f,
  blue: 0x57adf3,
  blueRim: 0x173c7a,
  red: 0xf56f60,
  redRim: 0x731b2b,
  grey: 0xb5acbd,
  greyRim: 0x4d4458,
} as const

/** Text by its role: on a page, and on plum, ink or pictures. In a well use only `onPage.normal`. */
export const textColor = {
  onPage: {
    normal: 0x4a2d28,
    title: 0x4a2d28,
    note: 0x7e5540,
    enough: 0x23761f,
    short: 0xc02a35,
    stressed: 0x7a3fc4,
    link: 0x1f66b8,
  },
  onDark: {
    normal: 0xfffdf3,
    title: 0xfffdf3,
    note: 0xd9cbf7,
    enough: 0xd2f5a4,
    short: 0xffaa9a,
    stressed: 0xffe27a,
    link: 0x8fd8ff,
  },
} as const

/** Text by quality, 1 to 7. */
export const qualityColor: Record<'onPage' | 'onDark', Readonly<Record<number, number>>> = {
  onPage: { 1: 0x665d70, 2: 0x23761f, 3: 0x1f66b8, 4: 0x7a3fc4, 5: 0xad4e06, 6: 0xbf2833, 7: 0x8c5a00 },
  onDark: { 1: 0xdad5e2, 2: 0xc9f290, 3: 0xb2e6ff, 4: 0xe2c4ff, 5: 0xffc274, 6: 0xffbba6, 7: 0xffe27a },
}

/** Of the name of something with that quality; without one it is like other texts. */
export const nameColor = (ground: keyof typeof qualityColor, quality = 0): number =>
  qualityColor[ground][quality] ?? textColor[ground].normal

/** Heights of letters by what they are for; nothing is smaller than the last. */
export const textSize = {
  result: 56,
  viewTitle: 38,
  popupTitle: 36,
  wideButton: 36,
  button: 30,
  number: 30,
  tab: 28,
  rowTitle: 28,
  reading: 26,
  smallButton: 24,
  label: 24,
  count: 24,
  note: 22,
  mapName: 22,
  chat: 22,
  barNumber: 20,
  badge: 20,
  version: 20,
} as const

/** Distance between the lines of reading text. */
export const readingLine = 38

/** Width of the outline around text that lies on pictures, plum or buttons; half of it shows. */
export const outlineWidth = (size: number) => (size >= 26 ? 6 : 5)
