import { expect, test } from 'vitest'
import { zqx } from '../../src/zqx'
import { command, picture, play, seconds, tap, until, views } from '../play'

test.each([1, 3])(
  'at speed %i a great skill has its banner for as long as the playback waits',
  async (speed) => {
    await play('veteran')
    await command('battlestart 2')
    await seconds(0.6)
    await picture('they arrive', 0)
    await until('Skip turn')
    for (let now = 1; now < speed; now++) await tap(`×${now}`)
    await tap('Auto')
    await until(() => views().includes('battle_hugeskill_sys'))
    const banners: boolean[] = []
    for (let frame = 1; frame <= 15; frame++) {
      await seconds(0.4 / speed)
      await picture(`speed ${speed}, frame ${frame}`, 0)
      banners.push(views().includes('battle_hugeskill_sys'))
    }
    expect([banners[1], banners[5], zqx.SkillMgr._nowSpeed]).toEqual([true, false, speed])
    await until(() => views().includes('battle_wakeskill_sys'))
    await picture('an awakening', 0.5 / speed)
  },
)
