import { roleOf } from '../../sandbox/features/role/role'
import { RduLists } from '../../src/newReducer'
import { entryOf, type Outgoing } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { wire } from '../play/session'
import { read, Wire } from '../play/wire'
import { record } from './journal'
import { whoPlays } from './purse'

/** What may differ, as no screen reads it without asking first, or each side has its own. */
const PASSING = [
  // The world works it out anew whenever it is asked.
  /^(SpelunkData.data.buff|onlineInfo|ActFlipPokerData|ActYXFundInfo|GroupBuyingData.count|MallInfoList|BossInfo|brannockInfo.self|titleInfo.*condition)/,
  /^(dungeonsData.nextFloor|petHouseInfo.house.mood|VarrowenIslandData.islandData.petHouse)/,
  // The scene of a voyage says it too.
  /^VarrowenIslandData.islandData.mapId/,
  // Who has left a guild forgets its guardian.
  /^AllianceSweepData.bossData: undefined/,
  // An event that is over is not counted on.
  /^(DailyConsume.totalConsume|RushPass.rwdStatus)/,
  // These pages ask whenever they open, or on the way there.
  /^(CheckExam.status|PassCard.data.pay|ActMonkeyPumpkin2Data.bigRwdStatus|teamInfo.*formInfo)/,
  // No screen reads them.
  /^(LevelBonus.isFinished|TovanixPark.curItemNum|TrainingData.type|equipSmeltData.makeup)/,
  // What the last draw has won is told once.
  /^(DrawInfo.rwdList|ActBingo.drawNums)/,
  // The bag and the teams have the fresher record.
  /^(equipData.*(equipdata|cultureAttr)|teamInfo.*pet.(equipdata|cultureAttr|team))/,
  /^(formationInfo|teamInfo.*lock:)/,
  // Where the trainer stands and what is new are the client's own business.
  /^(roleInfo.roleData.scene|guideListInfo|wardrobeInfo.isNewWardobe|budokanEnterData.old|equipSmeltData.makelist)/,
]

/** The most requests that a new login repeats. */
const REPEATED = 20

/** What the client last asked at a login, to know everything. */
let questions: Outgoing[] = []

/** The latest news of each part of the client's state, by their numbers. */
const latest = new Map<string, number>()
/** An old answer has come after newer news there. Only the server could have prevented it. */
const outdated = new Set<string>()

/** What a message tells of beside its own part. */
const BESIDE: Record<string, string[]> = { 'Task.MsgTaskUpdate': ['taskCompInfo'] }
const keysOf = (name: string) => entryOf(name)?.DataKey?.split(',') ?? []

const { hear } = Wire.prototype
Wire.prototype.hear = function (this: Wire, frame: Uint8Array) {
  const said = this.said.get(frame)!
  for (const { name } of read(frame))
    for (const key of [...keysOf(name), ...(BESIDE[name] ?? [])]) {
      if (said < (latest.get(key) ?? 0)) outdated.add(key)
      else latest.set(key, said)
    }
  hear.call(this, frame)
}

const { tell } = Wire.prototype
Wire.prototype.tell = async function (this: Wire, frame: Uint8Array) {
  const requests = read(frame)
  // What a new login repeats may be among them.
  const isLogin = requests.length > REPEATED && requests.some(({ name }) => name === 'Role.MsgRoleDataReq')
  if (isLogin) {
    questions = []
    outdated.clear()
  }
  if (requests.length > 1 && (isLogin || requests.every(({ name }) => /^Activity\./.test(name))))
    questions.push(...requests)
  return tell.call(this, frame)
}

type Keyed = Record<string, unknown>
const isRecord = (value: unknown): value is Keyed => typeof value === 'object' && value !== null
const isNothing = (value: unknown) =>
  !value || (isRecord(value) && Object.values(value).every((each) => each === undefined))

const IDS = ['uid', 'id', 'type', 'teamType', 'index', 'pos', 'key', 'roleId']
const idOf = (entry: unknown) =>
  isRecord(entry) ? IDS.map((name) => String(entry[name] ?? '').padStart(12)).join('') : String(entry)
/** A team without members may be left out. */
const isEmptyTeam = (entry: unknown) => isRecord(entry) && !!entry.teamType && !entry.power
const inOrder = (list: unknown[]) =>
  list.filter((entry) => !isEmptyTeam(entry)).sort((a, b) => (idOf(a) < idOf(b) ? -1 : 1))

const brief = (value: unknown) =>
  Array.isArray(value)
    ? `${value.length} (${value.map((each) => idOf(each).replace(/ +/g, ' ').trim())})`
    : JSON.stringify(value)?.slice(0, 200)

/** Where the client's state is not what the world says; what only the client knows doesn't count. */
function compare(client: unknown, world: unknown, path: string, found: string[]): void {
  if (isNothing(client) && isNothing(world)) return
  if (!isRecord(client) || !isRecord(world)) {
    if (client !== world) found.push(`${path}: ${brief(client)}, world ${brief(world)}`)
    return
  }
  if (Array.isArray(client) && Array.isArray(world)) {
    const [ours, theirs] = [inOrder(client), inOrder(world)]
    if (ours.length !== theirs.length) found.push(`${path}: ${brief(ours)}, world ${brief(theirs)}`)
    else for (const [at, each] of theirs.entries()) compare(ours[at], each, `${path}[${at}]`, found)
    return
  }
  const byId = Object.keys(world).every((key) => /^\d+$/.test(key))
  for (const key of new Set([...Object.keys(world), ...(byId ? Object.keys(client) : [])]))
    compare(client[key], world[key], `${path}.${key}`, found)
}

/** Asks the world for everything again, without the client, and tells where the two differ. */
export async function disagreements(): Promise<string[]> {
  const found: string[] = []
  const player = whoPlays()
  if (!player) return ['nobody plays there']
  compare(zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id, 'scene', found)
  const states = new Map<string, object>()
  // The questions count as a new login.
  const unknown = new Set(outdated)
  record(`not compared: ${[...unknown]}`)
  // The question leads on from a floor that was won.
  const { isNext } = zqx.NewStore.getData('dungeonsData')
  const harmless = questions.filter(({ name }) => !isNext || name !== 'Dungeons.MsgGetDungeonsInfoReq')
  const answers = await wire.question(harmless, (name) => /(Rsp|Info)$/.test(name))
  for (const { name, record } of answers) {
    const [pack, message] = name.split('.') as [string, string]
    for (const key of keysOf(name)) {
      const reduce = RduLists[pack]?.[message]
      const state = reduce ? reduce(states.get(key) ?? {}, record) : record
      if (state) states.set(key, state)
    }
  }
  for (const [key, state] of states)
    if (!unknown.has(key)) compare(zqx.NewStore.getData(key as never), state, key, found)
  return found.filter((each) => !PASSING.some((passing) => passing.test(each)))
}
