import type { NodeRecord } from '#engine'
import { its, Pending } from '../../core/component/pending'
import { RoundBtn } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { view_base } from '../view_base'
import { type GearBag, type Owned, pieceIn } from './bags'
import { GearHead } from './gear_head'

const LOCK = { icon: 'lock', size: 64, right: 20, bottom: 12, click: 'clickLock' } as const

/** The head of a piece's details, with its lock. */
export const DetailsHead = (): NodeRecord => (
  <GearHead name="head" corner={LOCK.size + 8}>
    <RoundBtn name="btnLock" text={['锁定', 'Lock', '잠금']} {...LOCK} />
    <RoundBtn name="btnUnlock" text={['解锁', 'Unlock', '해제']} {...LOCK} />
  </GearHead>
)

const unlocked = (piece: Owned | undefined) => JSON.stringify({ ...piece, lock: undefined })

/** The details of one piece. They close when more of it changes than its lock. */
export abstract class GearDetails extends view_base {
  protected abstract readonly bag: GearBag
  /** None for a piece that nobody owns. */
  protected piece: Owned | undefined
  /** The same request puts on and takes off, so a second one would undo the first. */
  protected readonly wearing = new Pending(this).untilDiffers(its('enter'))
  private readonly locking = new Pending(this).untilDiffers(its('lock'))

  protected abstract draw(): void
  /** Hears what has become of the piece, which closes them. */
  protected closedBy?(changed: Owned | undefined): void

  override initWidget(): void {
    this.addStateLister(() => this.bagChanged(), this.bag.update)
    this.addStateLister(() => this.showPiece(pieceIn(this.bag, this.piece?.uid)), 'MsgBagDataRsp')
    this.showPiece(this.piece)
  }

  protected showPiece(piece: Owned | undefined): void {
    this.piece = piece
    this.shown('btnLock', !!piece && piece.lock !== 1)
    this.shown('btnUnlock', piece?.lock === 1)
    this.draw()
  }

  private bagChanged(): void {
    const piece = pieceIn(this.bag, this.piece?.uid)
    if (unlocked(piece) === unlocked(this.piece)) return this.showPiece(piece)
    this.closedBy?.(piece)
    this.close()
  }

  clickLock(): void {
    if (!this.piece || this.wearing.waiting) return
    const { uid, lock } = this.piece
    this.locking.ask(Proto_MAP.Bag.MsgLockReq, {
      bagType: this.bag.bagType,
      uid,
      ...(lock === 1 ? {} : { lock: 1 }),
    })
  }
}
