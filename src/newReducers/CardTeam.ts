import type { Reducer, State } from '../newReducer'
import { type BaseType, Proto_MAP } from '../protocol'
import { zqx } from '../zqx'
import { granted, logged, put } from './forms'

/** A team; battle teams leave the slots empty that have no creature. */
export type Team = Omit<BaseType.CardGroupData, 'info'> & { info: (BaseType.CardInfo | undefined)[] }

declare module '../newReducer' {
  interface States {
    teamInfo: { list: Team[] }
  }
}

const BATTLE = 1
const ASSIST = 5
const SLOTS = 6

/** In a message's list an empty slot is a record without a uid. A team in which nobody is has no slots. */
function slotted(team: BaseType.CardGroupData): Team {
  const info = team.info.map((member) => (member.uid ? member : undefined))
  if (team.teamType === ASSIST) return { ...team, info }
  return { ...team, info: info.some(Boolean) ? Array.from({ length: SLOTS }, (_, slot) => info[slot]) : [] }
}

const battleTeams = ({ list = [] }: State<'teamInfo'>) => list.filter(({ teamType }) => teamType === BATTLE)

export const reducer: Reducer<'CardTeam'> = {
  MsgUpdateCardDataRsp: logged('===================MsgUpdateCardDataRsp..', (_, { list }) => {
    if (list.length) return { list: list.map(slotted) }
    return { list: [1, 2, 3].map((index) => ({ teamType: BATTLE, index, info: [], power: 0, formInfo: [] })) }
  }),
  MsgUpdateOneCardDataRsp(state, { team }) {
    if (!team) return
    state.list ??= []
    put(state.list, slotted(team), 'teamType', 'index')
    return state
  },
  MsgUpgradeFormRsp: logged('===阵法升级===', (state, { formId, info }): undefined => {
    for (const team of battleTeams(state)) if (team.form?.formId === formId) team.formInfo = info
  }),
  MsgChangeFormationRsp: logged(
    '===阵法切换===',
    granted((state, { formId, info }) => {
      const { teamType = BATTLE, index } = zqx.Net.lastAsked(Proto_MAP.CardTeam.MsgChangeFormationReq) ?? {}
      if (!index) return
      const known = state.list?.find((each) => each.teamType === teamType && each.index === index)
      // The server may have told of no such team, since nobody is in it.
      const team: Team = known ?? { teamType, index, info: [], formInfo: [] }
      team.form = { stand: [], ...team.form, formId }
      team.formInfo = info
      if (!known) state.list = [...(state.list ?? []), team]
      return state
    }),
  ),
}
