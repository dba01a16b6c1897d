import type { Chat, Payload } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import { after, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { allPlayers, type Player } from '../../player'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'
import { answersTo, isChinese, TALKS } from './small_talk'

const WORLD = 1
const NOTICES = 3
/** Somebody found a creature in a capsule. */
const FOUND = '1036396'
const FOUND_CREATURES = [1011, 1032, 1042, 1071, 1091]

/** Lines that a client gets when it comes. */
const KEPT = 30

/** Seconds that it takes to think of an answer, and the least from one talk to the next. */
const ANSWER = 2.5
const TALK = 9

type Line = Payload<Chat.WorldChat>
type Speaker = Pick<Chat.AMData, 'roleId' | 'name' | 'lv' | 'head' | 'vipLv'>

const dice = new Dice(3)

const trainers: Speaker[] = strollers.map(({ look, lv }) => ({
  roleId: look.roleId,
  name: look.name,
  head: look.head,
  lv,
  vipLv: 1 + (lv % 6),
}))
const online = () => allPlayers().filter((player) => player.online)

function speakerOf(player: Player): Speaker {
  const { roleId, name, lv, head, vip } = roleOf(player)
  return { roleId, name, lv, head, vipLv: vip }
}

/** Somebody whose name is of the text's language. */
const somebody = (text: string, among = trainers) =>
  dice.pick(among.filter(({ name }) => isChinese(name) === isChinese(text)))

/** Who answers: the one that was spoken to by name, or anybody. */
const answererOf = (text: string) => trainers.find(({ name }) => text.includes(name)) ?? somebody(text)

// The world

const past: Line[] = []

function tell(line: Line) {
  past.push(line)
  if (past.length > KEPT) past.shift()
  for (const player of online()) player.send('Chat.MsgWorldChatUpdate', { msgList: [line] })
}

const say = (speaker: Speaker, text: string) =>
  tell({ channel: WORLD, msg: { ...speaker, txtId: '0', str: [text], expired: now() } })

const announce = ({ roleId, name }: Speaker) =>
  tell({
    channel: NOTICES,
    msg: {
      roleId,
      name: '',
      txtId: FOUND,
      str: [name],
      item: [{ id: dice.pick(FOUND_CREATURES), count: 1 }],
      expired: now(),
    },
  })

/** What is still to be said of a talk, and who spoke last. */
let talk: string[] = []
let talks = 0
let last: Speaker | undefined
let talking = false

/** People talk while somebody listens. */
function chatter() {
  talking = online().length > 0
  if (!talking) return
  if (talk.length === 0) {
    if (talks % 4 === 3) announce(dice.pick(trainers))
    talk = [...TALKS[talks++ % TALKS.length]!]
  }
  const text = talk.shift()!
  last = somebody(
    text,
    trainers.filter((trainer) => trainer !== last),
  )
  say(last, text)
  after(TALK + dice.below(TALK), chatter)
}

// Guilds

/** A few trainers are members of every guild. */
const mates = trainers.slice(0, 4)

function sayInGuild(aid: number, speaker: Speaker, msg: string) {
  const list = [{ ...speaker, msg, aid, time: now() }]
  for (const player of online()) if (roleOf(player).aid === aid) player.send('Chat.MsgAMUpdate', { list })
}

const NO_GUILD = 31
export const refusals: Texts = {
  [NO_GUILD]: ['你还没有公会', 'You’re not in a guild', '가입한 길드가 없습니다'],
}

// Between two

const whisper = (player: Player, { roleId, name, lv, head }: Speaker, msg: string) =>
  player.send('Chat.MsgPMUpdate', { roleId, name, lv, head, msg, time: now() })

export const joined = (player: Player) => {
  player.send('Chat.MsgLoginWorldChat', { msgList: past })
  if (!talking) after(ANSWER, chatter)
  talking = true
}

export const messages: Handlers = {
  'Chat.MsgSendWorldChatReq'(player, { channel, msg }) {
    if (channel !== WORLD || !msg.trim()) return
    say(speakerOf(player), msg)
    after(ANSWER, () => say(answererOf(msg), dice.pick(answersTo(msg))))
  },

  'Chat.MsgSendAMReq'(player, { msg }) {
    const { aid } = roleOf(player)
    if (!aid) return player.refuse(NO_GUILD)
    sayInGuild(aid, speakerOf(player), msg)
    after(ANSWER, () => sayInGuild(aid, somebody(msg, mates), dice.pick(answersTo(msg))))
  },

  'Chat.MsgPMReq'(player, { roleId }) {
    const other = [...allPlayers().map(speakerOf), ...trainers].find((one) => one.roleId === roleId)
    if (other) player.send('Chat.MsgPMRsp', other)
  },

  'Chat.MsgSendPMReq'(player, { roleId, msg }) {
    const sender = speakerOf(player)
    whisper(player, sender, msg)
    const other = allPlayers().find((one) => roleOf(one).roleId === roleId)
    if (other) return whisper(other, sender, msg)
    const trainer = trainers.find((one) => one.roleId === roleId)
    if (trainer) after(ANSWER, () => whisper(player, trainer, dice.pick(answersTo(msg))))
  },
}
