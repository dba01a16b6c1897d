import { type Component, type ComponentClass, host, Node } from '#engine'
import { AnimMgr } from '../../core/component/anim_mgr'
import { codeBase } from '../../mgrs/code_base'
import { CombatMgr } from '../../mgrs/combat_mgr'
import { DataMgr } from '../../mgrs/data_mgr'
import { EntityMgr } from '../../mgrs/entity_mgr'
import { GuideMgr } from '../../mgrs/guide_mgr'
import { LoginMgr } from '../../mgrs/login_mgr'
import { Net } from '../../mgrs/net'
import { PreStartMgr } from '../../mgrs/pre_start_mgr'
import { RPMgr } from '../../mgrs/redpoint_mgr'
import { SceneMgr } from '../../mgrs/scene_mgr'
import { SkillMgr } from '../../mgrs/skill_mgr'
import { SoundMgr } from '../../mgrs/sound_mgr'
import { JsbSoundMgr } from '../../mgrs/sound_mgr/jsb_sound_mgr'
import type { SoundPlayer } from '../../mgrs/sound_mgr/sound_player'
import { TaskMgr } from '../../mgrs/task_mgr'
import { TimeMgr } from '../../mgrs/time_mgr'
import { ViewMgr } from '../../mgrs/view_mgr'
import { NewStore } from '../../newStore'
import { zqx } from '../../zqx'

/** Fills the registry in this order: those that hear the store come after it. */
export function makeManagers(game: Node): void {
  zqx.CodeBase = codeBase
  zqx.NewStore = new NewStore()
  zqx.ViewMgr = new ViewMgr()
  zqx.SceneMgr = new SceneMgr()
  zqx.EntityMgr = new EntityMgr()
  zqx.Net = new Net()
  zqx.DataMgr = new DataMgr()
  zqx.TaskMgr = new TaskMgr()
  zqx.AnimMgr = inScene(game, 'anim_mgr', AnimMgr)
  zqx.GuideMgr = inScene(game, 'guide_mgr', GuideMgr)
  zqx.SkillMgr = inScene(game, 'skill_mgr', SkillMgr)
  zqx.CombatMgr = inScene(game, 'combat_mgr', CombatMgr)
  zqx.SoundMgr = inScene<SoundPlayer>(game, 'sound_mgr', host().bridge ? JsbSoundMgr : SoundMgr)
  zqx.RPMgr = inScene(game, 'redpoint_mgr', RPMgr)
  zqx.TimeMgr = inScene(game, 'time_mgr', TimeMgr)
  zqx.PreStartMgr = inScene(game, 'preStart_mgr', PreStartMgr)
  zqx.LoginMgr = new LoginMgr()

  zqx.LoginMgr.init()
  zqx.SdkMgr.init()
}

/** A manager that lives in the scene, for its timers and its part of each frame. */
function inScene<T extends Component>(game: Node, name: string, type: ComponentClass<T>): T {
  const node = new Node(name)
  game.addChild(node)
  return node.addComponent(type)
}
