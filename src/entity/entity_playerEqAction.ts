import { zqx } from '../zqx'
import { entity_playerAction } from './entity_playerAction'

/** A walker whose directions are the rows of one sheet. */
export class entity_playerEqAction extends entity_playerAction {
  override play(): void {
    if (this._animFolder) this.playAnima(this._animFolder)
  }

  override updateDiretion(direction: number, noPlay?: boolean, force?: boolean): void {
    if (direction === this._directionIndex && !force) return
    this._directionIndex = direction
    this._animDirIndex = direction
    if (!noPlay) this.updateAnima()
  }

  protected override _getAnimPath(sheet: string): string {
    return sheet
  }

  protected override _getAnimName(_path: string): string {
    return String(this._animDirIndex + 1)
  }

  protected override _startLoadAnim(path: string): void {
    zqx.ResMgr.getEquallyAnimFile(path, (rows) => {
      for (const row of rows) this._loadAnimFinish(row, path, row.name)
    })
  }
}
