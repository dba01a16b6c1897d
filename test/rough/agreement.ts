import { roleOf } from '../../sandbox/features/role/role'
import { RduLists } from '../../src/newReducer'
import type { Outgoing } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { player } from '../play'
import { wire } from '../play/session'
import { read, Wire } from '../play/wire'

/**
 * What the world works out anew whenever it is asked, as its pages do each time; where the trainer stood; and the
 * tutorials, which the client ends by itself.
 */
const PASSING =
  /^(SpelunkData.data.buff|onlineInfo|ActFlipPokerData|MallInfoList|BossInfo|guideListInfo|roleInfo.roleData.scene|dungeonsData.nextFloor|titleInfo.*condition|brannockInfo.self.power)/

/** What the client last asked at a login, to know everything. */
let questions: Outgoing[] = []

const { tell } = Wire.prototype
Wire.prototype.tell = async function (this: Wire, frame: Uint8Array) {
  const requests = read(frame)
  const isLogin = requests.some(({ name }) => name === 'Role.MsgRoleDataReq')
  if (requests.length > 1 && isLogin) questions = []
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
const inOrder = (list: unknown[]) => [...list].sort((a, b) => (idOf(a) < idOf(b) ? -1 : 1))

const brief = (value: unknown) =>
  Array.isArray(value) ? `${value.length} (${value.map((each) => idOf(each).replace(/ +/g, ' ').trim())})` : JSON.stringify(value)?.slice(0, 200)

/** Where the client's state is not what the world says; what only the client knows doesn't count. */
function compare(client: unknown, world: unknown, path: string, found: string[]): void {
  if (isNothing(client) && isNothing(world)) return
  if (!isRecord(client) || !isRecord(world)) {
    if (client !== world)
      found.push(
        `${path}: ${JSON.stringify(client)?.slice(0, 200)}, world ${JSON.stringify(world)?.slice(0, 200)}`,
      )
    return
  }
  if (Array.isArray(client) && Array.isArray(world)) {
    if (client.length !== world.length) found.push(`${path}: ${brief(client)}, world ${brief(world)}`)
    else {
      const [ours, theirs] = [inOrder(client), inOrder(world)]
      for (const [at, each] of theirs.entries()) compare(ours[at], each, `${path}[${at}]`, found)
    }
    return
  }
  const byId = Object.keys(world).every((key) => /^\d+$/.test(key))
  for (const key of new Set([...Object.keys(world), ...(byId ? Object.keys(client) : [])]))
    compare(client[key], world[key], `${path}.${key}`, found)
}

/** Asks the world for everything again, without the client, and tells where the two differ. */
export async function disagreements(): Promise<string[]> {
  const found: string[] = []
  compare(zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id, 'scene', found)
  const states = new Map<string, object>()
  const answers = await wire.question(questions, (name) => /(Rsp|Info)$/.test(name))
  for (const { name, record } of answers) {
    const [pack, message] = name.split('.') as [string, string]
    for (const key of zqx.NewStore.keysOf(message)) {
      const reduce = RduLists[pack]?.[message]
      const state = reduce ? reduce(states.get(key) ?? {}, record) : record
      if (state) states.set(key, state)
    }
  }
  for (const [key, state] of states) compare(zqx.NewStore.getData(key as never), state, key, found)
  return found.filter((each) => !PASSING.test(each))
}
