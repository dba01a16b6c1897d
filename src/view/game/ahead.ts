import { imageOfTrainer } from '../../core/component/picture_paths'
import { HOME_SCENE, MainJSType } from '../../global'
import { loadLayout } from '../../layouts'
import { mapFiles } from '../../map/map_base'
import { fetchFigure } from '../../mgrs/code_base/figures'
import { roleData } from '../../mgrs/code_base/role'
import { ProtoTool } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const LAYOUTS = [
  // With it comes all that the folders share.
  'common_itemicon_unit',
  'layer_map',
  'weather_effect_sys',
  'main_sys',
  ...Object.values(MainJSType),
  'entity_newPlayer',
  'entity_cityPlayer',
] as const

/** Who has just come looks down. */
const DOWN = 4

/** What every way into the game needs, before it is asked for. Whoever needs it later tells of a failure. */
export class Ahead {
  private readonly held = new Set<string>()

  fetchScripts(): void {
    ProtoTool.loadCodecs().catch(() => {})
    for (const name of LAYOUTS) loadLayout(name).catch(() => {})
  }

  /** Most players come to the city. */
  fetchMap(): void {
    const row = Config('map')?.[HOME_SCENE]
    for (const path of row ? mapFiles(row) : []) {
      if (this.held.has(path)) continue
      this.held.add(path)
      zqx.ResMgr.loadWebRes(path, (error) => error && this.held.delete(path), 'rest')
    }
  }

  /** The player's own. */
  fetchFigure(): void {
    const { currentDress } = zqx.NewStore.getData('wardrobeInfo')
    const row = Config('image')?.[imageOfTrainer(currentDress, roleData().sex) ?? '']
    if (row?.model) fetchFigure(`role/${row.model}`, DOWN, 'player')
  }

  release(): void {
    for (const path of this.held) zqx.ResMgr.releaseWebRes(path)
    this.held.clear()
  }
}
