import type { Mail } from '../../../src/protocol'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { give } from '../items/bag'

const WELCOME = { title: 1041001, text: 1041003 }
const TIPS = { title: 1041004, text: 1041005 }

export const i18n: Texts = {
  1041003: [
    '欢迎来到灯谷！先去广场转转，和大家打个招呼吧。信里有一点路费，记得收下。',
    'Welcome to the valley! Have a look around the square and say hello. A little money for the road is in this letter.',
  ],
  1041004: ['旅途小贴士', 'Tips for the road'],
  1041005: [
    '想去草甸，就从南边的城门出去。草丛里可能有精灵，也可能有宝箱。',
    'The southern gate leads to the meadows. Creatures hide in the grass there, and sometimes a box.',
  ],
}

const WAITING = 1
const COLLECTED = 2
const MERGE = 2

const letter = (
  mailId: number,
  { title, text }: typeof WELCOME,
  attach: Mail.MailData['attach'] = [],
): Mail.MailData => ({
  mailId,
  id: mailId,
  status: 0,
  state: attach.length > 0 ? WAITING : 0,
  titleId: title,
  titleStr: '',
  txtId: text,
  str: [],
  attach,
  time: Math.floor(Date.now() / 1000),
})

const mailsOf = state(() => [
  letter(1, WELCOME, [
    { id: 2, count: 5000 },
    { id: 6051, count: 5 },
  ]),
  letter(2, TIPS),
])

/** Changes a letter and tells the client. */
function change(player: Player, mail: Mail.MailData, changes: Partial<Mail.MailData>) {
  Object.assign(mail, changes)
  player.send('Mail.MsgMailUpdate', { list: [{ opt: MERGE, mail }] })
}

function collect(player: Player, mail: Mail.MailData) {
  for (const { id, count } of mail.attach) give(player, id, count)
  change(player, mail, { state: COLLECTED, status: 1 })
}

export const messages: Handlers = {
  'Mail.MsgMailListReq': (player) => player.send('Mail.MsgMailListRsp', { list: mailsOf(player) }),

  'Mail.MsgMailDataReq'(player, { mailId }) {
    const mail = mailsOf(player).find((one) => one.mailId === mailId)
    if (mail) change(player, mail, { status: 1 })
  },

  'Mail.MsgGetAttachmentReq'(player, { mailId }) {
    const mail = mailsOf(player).find((one) => one.mailId === mailId && one.state === WAITING)
    if (mail) collect(player, mail)
    player.send('Mail.MsgGetAttachmentRsp', { result: mail !== undefined })
  },

  'Mail.MsgGetAllRwdReq'(player) {
    for (const mail of mailsOf(player)) if (mail.state === WAITING) collect(player, mail)
  },
}
