import { expect, test } from 'vitest'
import { draw } from '../../sandbox/art'
import { canWrite } from '../../sandbox/art/lettering'

test.each(['zh', 'kr'] as const)(
  'a title is written in %s where the computer has the letters, else in English',
  async (language) => {
    const banner = async (folder: string) => (await draw(`${folder}/title/Meadow_walker.png`))!.body
    const [own, english] = [await banner(language === 'zh' ? 'art' : 'art_kr'), await banner('art_en')]
    expect(own.equals(english)).toBe(!canWrite(language))
  },
)
