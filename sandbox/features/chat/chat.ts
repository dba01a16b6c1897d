import type { Chat, Payload } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import { after, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { readBy } from '../../language'
import { allPlayers, type Player, shared, state } from '../../player'
import type { Words } from '../../tables'
import type { Commands } from '../gm/commands'
import { type Stroller, strollers } from '../map/strollers'
import { playerWith, roleOf } from '../role/role'
import { answersTo, TALKS } from './small_talk'

const WORLD = 1
const NOTICES = 3
/** Where players talk: the world, all servers, the valley. */
const OPEN_CHANNELS = [WORLD, 4, 7]
/** Somebody found a creature in a capsule. */
const FOUND = '1036396'
const FOUND_CREATURES = [1011, 1032, 1042, 1071, 1091]

/** Lines that a client gets when it comes. */
const KEPT = 30

/** Seconds that it takes to think of an answer, and the least from one talk to the next. */
const ANSWER = 2.5
const TALK = 9
/** Some four finds an hour. */
const TALKS_TO_NEWS = 27

type Line = Payload<Chat.WorldChat>
type Speaker = Pick<Chat.AMData, 'roleId' | 'name' | 'lv' | 'head' | 'vipLv'>

const dice = new Dice(3)

const speakerFor = ({ look, lv, vip }: Stroller): Speaker => ({
  roleId: look.roleId,
  name: look.name,
  head: look.head,
  lv,
  vipLv: vip,
})
const trainers = strollers.map(speakerFor)
/** Only they talk. */
const present = strollers.filter(({ hoursAway }) => !hoursAway).map(speakerFor)
const online = () => allPlayers().filter((player) => player.online)

function speakerOf(player: Player): Speaker {
  const { roleId, name, lv, head, vip } = roleOf(player)
  return { roleId, name, lv, head, vipLv: vip }
}

/** Who answers: the one that was spoken to by name, or anybody. */
const answererOf = (text: string) => present.find(({ name }) => text.includes(name)) ?? dice.pick(present)

// The world

/** A line as a player reads it. */
type Told = (reader: Player) => Line

const chat = shared(() => ({
  past: [] as Told[],
  /** What is still to be said of a talk, and who spoke last. */
  talk: [] as Words[],
  last: undefined as Speaker | undefined,
  talks: 0,
  talking: false,
}))

function tell(line: Told) {
  const { past } = chat()
  past.push(line)
  if (past.length > KEPT) past.shift()
  for (const player of online()) player.send('Chat.MsgWorldChatUpdate', { msgList: [line(player)] })
}

function say(speaker: Speaker, said: string | Words, channel = WORLD) {
  const msg = { ...speaker, txtId: '0', expired: now() }
  tell((reader) => ({ channel, msg: { ...msg, str: [readBy(reader, said)] } }))
}

function announce({ roleId, name }: Speaker) {
  const item = [{ id: dice.pick(FOUND_CREATURES), count: 1 }]
  const msg = { roleId, name: '', txtId: FOUND, str: [name], item, expired: now() }
  tell(() => ({ channel: NOTICES, msg }))
}

/** People talk while somebody listens. */
function chatter(own = chat()) {
  own.talking = online().length > 0
  // Those of a world that was forgotten are silent.
  if (!own.talking || own !== chat()) return
  if (own.talk.length === 0) {
    if (own.talks % TALKS_TO_NEWS === TALKS_TO_NEWS - 1) announce(dice.pick(present))
    own.talk = [...TALKS[own.talks++ % TALKS.length]!]
  }
  own.last = dice.pick(present.filter((trainer) => trainer !== own.last))
  say(own.last, own.talk.shift()!)
  after(TALK + dice.below(TALK), () => chatter(own))
}

// Guilds

/** A few trainers are members of every guild. */
const mates = present.slice(0, 3)

/** What a player's guilds have said while he was a member. */
const guildTalk = state((): Chat.AMData[] => [])

function sayInGuild(aid: number, speaker: Speaker, said: string | Words) {
  for (const player of allPlayers().filter((one) => roleOf(one).aid === aid)) {
    const line = { ...speaker, msg: readBy(player, said), aid, time: now() }
    const talk = guildTalk(player)
    talk.push(line)
    if (talk.length > KEPT) talk.shift()
    player.send('Chat.MsgAMUpdate', { list: [line] })
  }
}

const NO_GUILD = 31
export const refusals: Texts = {
  [NO_GUILD]: ['你还没有公会', 'You’re not in a guild', '가입한 길드가 없습니다'],
}

// Between two

/** What was said to who is away. */
const missedBy = state((): Chat.MsgPMUpdate[] => [])

function whisper(player: Player, { roleId, name, lv, head }: Speaker, said: string | Words) {
  const line = { roleId, name, lv, head, msg: readBy(player, said), time: now() }
  if (player.online) player.send('Chat.MsgPMUpdate', line)
  else missedBy(player).push(line)
}

export const joined = (player: Player) => {
  for (const line of missedBy(player).splice(0)) player.send('Chat.MsgPMUpdate', line)
  const own = chat()
  // A clock that was turned back takes the later lines with it.
  own.past = own.past.filter((line) => (line(player).msg.expired ?? 0) <= now())
  player.send('Chat.MsgLoginWorldChat', { msgList: own.past.map((line) => line(player)) })
  const { aid } = roleOf(player)
  player.send('Chat.MsgAMLogin', { list: guildTalk(player).filter((line) => line.aid === aid) })
  if (!own.talking) after(ANSWER, () => chatter(own))
  own.talking = true
}

export const commands: Commands = {
  /** Nobody who comes from now on reads what was said. */
  chatclean() {
    chat().past = []
  },
}

export const messages: Handlers = {
  'Chat.MsgSendWorldChatReq'(player, { channel, msg }) {
    if (!OPEN_CHANNELS.includes(channel) || !msg.trim()) return
    say(speakerOf(player), msg, channel)
    after(ANSWER, () => say(answererOf(msg), dice.pick(answersTo(msg)), channel))
  },

  'Chat.MsgSendAMReq'(player, { msg }) {
    const { aid } = roleOf(player)
    if (!aid) return player.refuse(NO_GUILD)
    sayInGuild(aid, speakerOf(player), msg)
    after(ANSWER, () => sayInGuild(aid, dice.pick(mates), dice.pick(answersTo(msg))))
  },

  'Chat.MsgPMReq'(player, { roleId }) {
    const other = [...allPlayers().map(speakerOf), ...trainers].find((one) => one.roleId === roleId)
    if (other) player.send('Chat.MsgPMRsp', other)
  },

  'Chat.MsgSendPMReq'(player, { roleId, msg }) {
    const sender = speakerOf(player)
    whisper(player, sender, msg)
    const other = playerWith(roleId)
    if (other) return whisper(other, sender, msg)
    const trainer = trainers.find((one) => one.roleId === roleId)
    if (trainer) after(ANSWER, () => whisper(player, trainer, dice.pick(answersTo(msg))))
  },
}
