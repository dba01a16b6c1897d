import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** The run through a single-player instance that is under way. */
export const curPass = () => zqx.NewStore.getData('singPassInfo').curPassInfo

/** Begins a run, unless the trainer is in it. */
export const askForPass = (passId: number) =>
  zqx.Net.request(Proto_MAP.SinglePass.MsgCurPassDataReq, { passId })

/** What the server last said of the run may have been lost with the line. Whoever leaves would pay for a new run. */
export function askForPassAgain(): void {
  const pass = curPass()
  if (pass && !zqx.SceneMgr.isLeaving) askForPass(pass.passId)
}

export const curPassRow = () => Config('singleInstance')?.[curPass()?.passId ?? 0]

/** What has become of a scene's bosses, boxes and keys. */
export const sceneOfPass = (scene: number | undefined) =>
  curPass()?.sceneInfo?.find(({ sceneId }) => sceneId === scene)

/** What stands in a scene of that run. */
export function planOf(scene: number) {
  const row = curPassRow()
  const at = row?.sceneID.indexOf(scene) ?? -1
  return {
    bosses: row?.showMonster[at] ?? [],
    boxes: row?.boxpos?.[at] ?? [],
    keys: row?.keypos?.[at] ?? [],
    portal: row?.delivery?.[at],
  }
}
