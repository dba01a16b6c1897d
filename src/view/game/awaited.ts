import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { skinIsWhole } from '../../skin/atlas'
import { zqx } from '../../zqx'

/** What the way from the button Enter to the first scene waits for now, in the words of whoever runs the servers. */
export function awaited(): string {
  const { NewStore, SceneMgr } = zqx
  if (!Proto_MAP) return 'ProtoMap.json'
  if (globals.FirstLogin) return 'Login.MsgLoginRsp'
  if (!globals.finishInitConfig) return 'the archive of all tables'
  if (NewStore.getData('PassLv').passLv === undefined) return 'MainPass.MsgMainPassLvUpdate'
  if (!NewStore.getData('budokanEnterData').budokanId) return 'Budokan.MsgEnterBudokanRsp with a budokanId'
  if (!skinIsWhole()) return 'the pictures of the skin'
  if (!SceneMgr.getCurMap() && !SceneMgr.isLoading)
    return 'Scene.MsgEnterSceneRsp with a scene whose map has all its files'
  return 'the files of the first map and the main screen'
}
