/*
 * Gives the festival's login gift once and lists two more activities that have no rows of their
 * own here. The gift is shown as two rows but claimed as one, and a successful claim sends its new
 * status back.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import { type Activities, admit, isOpen } from '../activity/activities'
import { prizes } from '../activity/prizes'
import { claims } from '../item/claims'
import { FESTIVAL, PAPER } from './goods'

const LOGIN_GIFT = 10372
const NOTICE = 10375
const MERRY_OFFERS = 10397

/**
 * Each list is a row of the activity, while the claim joins both: one request brings the diamonds,
 * coins, tonics and ten sheets of paper.
 */
const GIFTS = [prizes({ diamonds: 88, coins: 20_000, tonic: 10 }), rewards([PAPER, 10])]

export const activities: Activities = {
  [LOGIN_GIFT]: { ...FESTIVAL, rows: GIFTS.map((reward) => ({ cond: [1], reward })) },
  [NOTICE]: { ...FESTIVAL, rows: [] },
  [MERRY_OFFERS]: { ...FESTIVAL, rows: [] },
}

/**
 * The gift has a single place, 1, and depends on nothing the player did: it is reached while the
 * activity is open.
 */
const gift = claims({ reached: () => isOpen(LOGIN_GIFT), reward: () => GIFTS.flat() })

const push = (player: Player) =>
  player.send('Activity.MsgGetYXLoginInfoRsp', { rwdStatus: gift.status(player, 1) })

export const messages: Handlers = {
  'Activity.MsgGetYXLoginInfoReq': push,
  'Activity.MsgGetYXLoginRwdReq'(player) {
    // Admission is checked before the claim, and the status is sent again just when the claim
    // succeeds.
    if (admit(player, LOGIN_GIFT) && gift.claim(player, 1)) push(player)
  },
}

export const i18n: Texts = {
  1003326: ['节日到了，灯谷张灯结彩！', 'The whole valley is celebrating! ', '온 골짜기가 축제 중이에요! '],
  1003967: [
    '去嘉年华做灯笼，到节日厨房做点心，再收集祝福打开福袋。别忘了每天来看看基金。',
    'Make lanterns at the carnival, cook treats in the festival kitchen and fill the lucky bag with blessings. The fund has something new for you every day.',
    '카니발에서 등불을 만들고, 축제 주방에서 간식을 만들고, 축복을 모아 복주머니를 열어 보세요. 펀드에는 매일 새 보상이 쌓여요.',
  ],
}
