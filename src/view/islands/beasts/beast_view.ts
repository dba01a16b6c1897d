import { HOME_SCENE } from '../../../global'
import { zqx } from '../../../zqx'
import { IslandView } from '../trim'

const BUTTON = 1029
/** In seconds; a button closes by the clock, too. */
const WATCH = 0.5

/** A view of the beasts' islands: when the mode closes, it sends the player to the city. */
export class BeastView extends IslandView {
  override initWidget(): void {
    this.schedule(this.watch, WATCH)
  }

  protected modeClosed(): void {
    zqx.SceneMgr.enterScene(HOME_SCENE)
    this.close()
  }

  private readonly watch = (): void => {
    if (!zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(BUTTON)) this.modeClosed()
  }
}
