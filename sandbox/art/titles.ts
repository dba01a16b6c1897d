/** The titles that trainers can wear. The picture of each is named after its English words. */
export const TITLES: [zh: string, en: string, kr: string][] = [
  ['初来乍到', 'Newcomer', '새내기'],
  ['提灯人', 'Lamplighter', '등불지기'],
  ['草甸行者', 'Meadow walker', '초원의 나그네'],
  ['灯会之星', 'Star of the fair', '축제의 별'],
  ['老笔友', 'Pen pal', '펜팔'],
]
