import { Portal, PortalFace } from '../../entity/portal'
import type { Cell } from '../../tables/columns'
import { leaveMine } from './mining'

export const layout = <PortalFace text={['出口', 'Exit', '출구']} below />

const MINE_EXIT = 1

/** The way out of a mine. */
export class common_challengeAni_unit extends Portal {
  private kind: number | undefined

  override addAni(point: Cell, kind?: number): void {
    super.addAni(point)
    this.kind = kind
  }

  protected arrived(): void {
    if (this.kind === MINE_EXIT) leaveMine()
  }
}
