import type { Mail } from '../../../src/protocol'
import { DAY, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import type { Tables } from '../../tables'
import type { Commands } from '../gm/commands'
import { give } from '../item/goods'
import { roleOf } from '../role/role'

const WELCOME = { title: 1041001, text: 1041003 }
const TIPS = { title: 1041004, text: 1041005 }
const PARCEL = { title: 1041006, text: 1041007 }

/** Letters that the box holds, and how long. */
const ROOM = 100
const KEPT = 30 * DAY

export const tables: Tables = {
  configvalue: {
    10037: { content: String(ROOM) },
    // Room for carried items, creatures and pets.
    10262: { content: '200' },
    10221: { content: '500|40|10' },
    10372: { content: '100' },
  },
}

export const i18n: Texts = {
  1001506: ['主题：', 'Subject: ', '제목: '],
  1001508: ['未读', 'New', '안 읽음'],
  1001509: ['已读', 'Read', '읽음'],
  1001515: ['${str0}天后删除', '${str0} days left', '${str0}일 후 삭제'],
  1001516: ['精灵背包放不下了', 'Your roster is full', '정령 보관함이 가득 찼습니다'],
  1001518: ['背包放不下了', 'Your bag is full', '가방이 가득 찼습니다'],
  1003557: ['宠物背包放不下了', 'You have no room for more pets', '펫 보관함이 가득 찼습니다'],
  1041003: [
    '欢迎来到灯谷！先去广场转转，和大家打个招呼吧。信里有一点路费，记得收下。',
    'Welcome to the valley! Take a stroll around the square and say hello. We’ve enclosed a little money for the road.',
    '등불 골짜기에 오신 것을 환영합니다! 광장을 둘러보며 인사를 나눠 보세요. 여비를 조금 넣었으니 꼭 받아 가세요.',
  ],
  1041004: ['旅途小贴士', 'Tips for the road', '여행 도움말'],
  1041005: [
    '想去草甸，就从南边的城门出去。草丛里可能有精灵，也可能有宝箱。慢慢走，多看看。',
    'The south gate leads to the meadows. Creatures hide in the grass there, and so does the odd treasure chest. Take your time and look around.',
    '초원에 가려면 남쪽 성문으로 나가세요. 풀숲에는 정령도, 보물 상자도 숨어 있답니다. 천천히 둘러보세요.',
  ],
  1041006: ['远方来的包裹', 'A parcel from afar', '멀리서 온 소포'],
  1041007: [
    '亲爱的${player0}：听说你走得很远了，这些东西你用得上。 —— 灯谷邮局',
    'Dear ${player0}, we hear you’ve come a long way. These should come in handy. Yours, the Valley Post Office',
    '${player0} 님께. 벌써 멀리까지 가셨다지요. 이 물건들이 도움이 될 거예요. 등불 골짜기 우체국 드림',
  ],
}

const WAITING = 1
const ADD = 1
const MERGE = 2
const REMOVE = 3

function letter(
  mailId: number,
  { title, text }: typeof WELCOME,
  { attach = [], str = [], age = 0 }: { attach?: Mail.MailData['attach']; str?: string[]; age?: number } = {},
): Mail.MailData {
  return {
    mailId,
    id: mailId,
    status: 0,
    state: attach.length > 0 ? WAITING : 0,
    titleId: title,
    titleStr: '',
    txtId: text,
    str,
    attach,
    time: now() - age * DAY,
  }
}

const FAR = 20

const mailsOf = state((player) => {
  const { lv, name } = roleOf(player)
  const mails = [
    letter(1, WELCOME, {
      attach: [
        { id: 2, count: 5000 },
        { id: 6051, count: 7 },
      ],
    }),
    // What helps is there to be read: “Collect all” leaves it.
    letter(2, TIPS),
  ]
  const attach = [1, 6022, 6034, 6038, 6036].map((id, i) => ({ id, count: 10 * (i + 1) }))
  if (lv >= FAR) mails.push(letter(3, PARCEL, { attach, str: [name], age: 3 }))
  return mails
})

/** Gives what lies in the letters; then they are gone. */
function collect(player: Player, letters: Mail.MailData[]) {
  const gained = letters.filter(({ state }) => state === WAITING).flatMap(({ attach }) => attach)
  for (const { id, count } of gained) give(player, id, count)
  if (gained.length > 0) player.send('Bag.MsgRewardUpdate', { list: gained })
  discard(player, letters)
}

function discard(player: Player, letters: Mail.MailData[]) {
  const mails = mailsOf(player)
  for (const mail of letters) mails.splice(mails.indexOf(mail), 1)
  player.send('Mail.MsgMailUpdate', { list: letters.map((mail) => ({ opt: REMOVE, mail })) })
}

const sentTo = state(() => ({ lastId: 100 }))

/** A letter by the ids of its title and its text; `str` fills the text's "${player0}" and so on. */
export function post(
  player: Player,
  words: typeof WELCOME,
  attach: Mail.MailData['attach'],
  str: string[] = [],
) {
  const mails = mailsOf(player)
  // A full box hands over what lies in its oldest letter.
  if (mails.length >= ROOM) collect(player, mails.slice(0, 1))
  const mail = letter(++sentTo(player).lastId, words, { attach, str })
  mails.push(mail)
  player.send('Mail.MsgMailUpdate', { list: [{ opt: ADD, mail }] })
}

/** A letter counts its days, and goes with the last one. */
export function settled(player: Player) {
  const old = mailsOf(player).filter(({ time }) => time + KEPT <= now())
  if (old.length > 0) discard(player, old)
}

export const commands: Commands = {
  /** A letter by the ids of its title and its text, with one of an item. */
  mail1(player, title, text, item) {
    const attach = Number(item) ? [{ id: Number(item), count: 1 }] : []
    const words = { title: Number(title) || TIPS.title, text: Number(text) || TIPS.text }
    post(player, words, attach, [roleOf(player).name])
  },
  cleanmail: (player) => discard(player, [...mailsOf(player)]),
}

const NOTHING = refusal('没有可以领取的东西', 'Nothing to collect', '받을 것이 없습니다')

export const messages: Handlers = {
  'Mail.MsgMailListReq': (player) => player.send('Mail.MsgMailListRsp', { list: mailsOf(player) }),

  'Mail.MsgMailDataReq'(player, { mailId }) {
    const mail = mailsOf(player).find((one) => one.mailId === mailId)
    if (!mail) return
    mail.status = 1
    player.send('Mail.MsgMailUpdate', { list: [{ opt: MERGE, mail }] })
  },

  'Mail.MsgGetAttachmentReq'(player, { mailId }) {
    const mails = mailsOf(player).filter((one) => one.mailId === mailId)
    if (mails.length > 0) collect(player, mails)
    player.send('Mail.MsgGetAttachmentRsp', { result: mails.length > 0 })
  },

  // What has only to be read stays until it was.
  'Mail.MsgGetAllRwdReq'(player) {
    const mails = mailsOf(player).filter(({ state, status }) => state === WAITING || status > 0)
    if (mails.length > 0) collect(player, mails)
    else player.refuse(NOTHING)
  },
}
