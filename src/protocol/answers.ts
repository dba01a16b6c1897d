interface Thing {
  readonly uid?: number
  readonly lock?: number
}

interface Content {
  readonly rwdList?: readonly unknown[]
  readonly drawNums?: readonly unknown[]
  readonly list?: readonly { readonly opt?: number; readonly roleId?: number; readonly item?: Thing }[]
  /** Of the trainer, or of gyms. */
  readonly data?: readonly { readonly name?: string; readonly occupierId?: number }[]
  readonly team?: { readonly teamType?: number; readonly index: number; readonly info?: readonly Thing[] }
  readonly msgList?: readonly { readonly msg: { readonly roleId: number } }[]
  readonly roleId?: number
}

/** An entry of a list has changed; others come and go. */
const CHANGED = 2

interface Asked extends Thing {
  readonly teamType?: number
  readonly index?: number
  /** False takes the creature out of the team. */
  readonly replace?: boolean
}

/**
 * What would answer the request tells of others: a draw has won something, a letter that is read stays, and what the
 * player says comes back in his name. Creatures and teams tell of all that changes them.
 */
export function isOtherNews(
  request: string,
  content: Content,
  player: number | null,
  { uid, lock = 0, teamType = 1, index, replace }: Asked = {},
): boolean {
  const { rwdList, drawNums, list, msgList = [], data, team } = content
  if (request.endsWith('.MsgChangeHeadReq')) return !data?.some(({ name }) => name === 'head')
  // Others take gyms, too.
  if (request === 'Budokan.MsgVieReq') return !!data && !data.some(({ occupierId }) => occupierId === player)
  if (request === 'Bag.MsgLockReq')
    return !list?.some(({ item }) => item?.uid === uid && (item?.lock ?? 0) === lock)
  if (team) {
    const isIn = !!team.info?.some((member) => member.uid === uid)
    return team.index !== index || (team.teamType ?? 1) !== teamType || isIn !== (replace ?? isIn)
  }
  if (request === 'Mail.MsgMailDataReq') return !list?.some(({ opt }) => opt === CHANGED)
  if (request.startsWith('Chat.MsgSend'))
    return ![content, ...(list ?? []), ...msgList.map(({ msg }) => msg)].some(
      ({ roleId }) => roleId === player,
    )
  // What was won at the wheel answers no question.
  if (request === 'Activity.MsgCrossWheelInfoReq') return !!rwdList?.length
  return request.endsWith('DrawReq') && (rwdList ?? drawNums)?.length === 0
}
