import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

const BATTLE_TEAM = 1

export const redPoints: RedPoints = {
  getElvesPoint() {
    const { getElvesAllRedPoint } = zqx.DataMgr.getDataInst('Spirit')
    const teams = zqx.NewStore.getData('teamInfo').list ?? []
    return teams.some(
      ({ teamType, info }) =>
        teamType === BATTLE_TEAM && info.some((member) => member && getElvesAllRedPoint(member.uid)),
    )
  },
}
