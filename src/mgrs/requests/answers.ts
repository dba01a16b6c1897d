import type { BaseType } from '../../protocol'
import { isMe } from '../code_base/role'
import type { Sent } from '../requests'

/** In lists of changes: this one is there no longer. */
const GONE = 3

export const alike = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b)

const isNo = (answer: object) => 'result' in answer && !answer.result
const isOwn = (answer: object) => isMe(Reflect.get(answer, 'roleId'))

/** What lies there in the message, of lists each entry. What has gone answers nothing. */
const partsOf = (message: object, way: readonly string[] = []) =>
  way.reduce<readonly object[]>(
    (records, field) =>
      records
        .filter((record) => Reflect.get(record, 'opt') !== GONE)
        .flatMap((record) => Reflect.get(record, field) ?? []),
    [message],
  )

/** A team also tells of all that its creatures do. One without a kind is for battles. */
const isChanged = (
  { uid, teamType = 1, replace }: { uid?: number; teamType?: number; replace?: boolean },
  team: BaseType.CardGroupData,
) => (team.teamType ?? 1) === teamType && team.info.some((member) => member.uid === uid) === replace

/** Many answers repeat what was asked; one that repeats something else answers another. */
const agrees = ({ payload, field: deed }: Sent, answer: object) =>
  typeof answer !== 'object' ||
  Object.entries(payload).every(([field, value]) => {
    // What the player says comes back in his own name, among the words of others.
    if (field === 'msg') return isOwn(answer)
    if (field === 'replace' && 'info' in answer) return isChanged(payload, answer as BaseType.CardGroupData)
    const told: unknown = Reflect.get(answer, field)
    // Lists are of other things, and a server may mask words.
    if (field === deed || !(field in answer) || ['object', 'string'].includes(typeof value)) return true
    return alike(told, value) || (field === 'roleId' && isOwn(answer))
  })

export function mayAnswer(sent: Sent, message: string, content: object): boolean {
  if (!sent.answers.includes(message)) return false
  // It may repeat nothing.
  if (isNo(content)) return true
  if (sent.changes) return false
  // A battle has a type of its own.
  if (message.startsWith('Battle.')) return true
  return partsOf(content, sent.parts?.[message]).some((part) => agrees(sent, part))
}

/** Of several that the message may answer, it is the likelier one. */
export const repeatsWords = ({ payload }: Sent, answer: object) =>
  Object.values(payload).some(
    (value) => typeof value === 'string' && JSON.stringify(answer).includes(JSON.stringify(value)),
  )
