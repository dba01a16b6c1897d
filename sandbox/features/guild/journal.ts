/*
 * Gives guild events their numbers and their wording in Chinese, English and Korean, and hands a
 * guild's journal to a member who asks. An entry's kind is the number of its text, so News and the
 * keys of i18n must stay in step. The journal is read from the guild itself; nothing here adds to
 * it.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { membership } from './guilds'

/** Kinds of entries, by their texts. */
export const News = {
  founded: 1210501,
  joined: 1210502,
  left: 1210503,
  removed: 1210504,
  promoted: 1210505,
  demoted: 1210506,
  leads: 1210507,
  motto: 1210508,
  donated: 1210509,
  grown: 1210510,
  opened: 1210511,
  closed: 1210512,
  turnedDown: 1210513,
} as const

/**
 * Single quotes keep ${str0} as literal text, to be filled in later. Inside the templates below,
 * only WHO and WHOM are replaced at once.
 */
const WHO = '<color=#7A3FC4>${str0}</color>'
const WHOM = '<color=#7A3FC4>${str1}</color>'

/**
 * The two slots don't always hold names: for grown the first is the new level, and for donated the
 * second is the amount of EXP.
 */
export const i18n: Texts = {
  [News.founded]: [`${WHO}创建了公会`, `${WHO} founded the guild`, `${WHO} 님이 길드를 창설했습니다`],
  [News.joined]: [`${WHO}加入了公会`, `${WHO} joined the guild`, `${WHO} 님이 가입했습니다`],
  [News.left]: [`${WHO}离开了公会`, `${WHO} left the guild`, `${WHO} 님이 탈퇴했습니다`],
  [News.removed]: [
    `${WHO}把${WHOM}请出了公会`,
    `${WHO} removed ${WHOM}`,
    `${WHO} 님이 ${WHOM} 님을 내보냈습니다`,
  ],
  [News.promoted]: [`${WHO}成为了副会长`, `${WHO} is now a deputy`, `${WHO} 님이 부길드장이 되었습니다`],
  [News.demoted]: [
    `${WHO}不再担任副会长`,
    `${WHO} is no longer a deputy`,
    `${WHO} 님이 부길드장에서 물러났습니다`,
  ],
  [News.leads]: [`${WHO}成为了会长`, `${WHO} now leads the guild`, `${WHO} 님이 길드장이 되었습니다`],
  [News.motto]: [`${WHO}修改了宣言`, `${WHO} changed the motto`, `${WHO} 님이 소개를 바꿨습니다`],
  [News.donated]: [
    `${WHO}捐献了${WHOM}点经验`,
    `${WHO} donated ${WHOM} guild EXP`,
    `${WHO} 님이 경험치 ${WHOM} 기부`,
  ],
  [News.grown]: [`公会升到了${WHO}级`, `The guild reached level ${WHO}`, `길드가 ${WHO}레벨이 되었습니다`],
  [News.opened]: [`${WHO}开启了自动接受`, `${WHO} turned auto-accept on`, `${WHO} 님이 자동 승인을 켰습니다`],
  [News.closed]: [
    `${WHO}关闭了自动接受`,
    `${WHO} turned auto-accept off`,
    `${WHO} 님이 자동 승인을 껐습니다`,
  ],
  [News.turnedDown]: [
    `${WHO}拒绝了${WHOM}的申请`,
    `${WHO} turned down ${WHOM}`,
    `${WHO} 님이 ${WHOM} 님의 신청을 거절했습니다`,
  ],
}

export const messages: Handlers = {
  'Alliance.MsgAlliLogReq'(player) {
    // Without a membership the guild is undefined, and the request gets no answer.
    const { guild } = membership(player) ?? {}
    if (guild) player.send('Alliance.MsgAlliLogRsp', { list: guild.journal })
  },
}
