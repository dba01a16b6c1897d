import type { NodeRecord } from '#engine'
import { its, Pending } from '../../core/component/pending'
import { RoundBtn } from '../../core/kit'
import { type BaseType, Proto_MAP } from '../../protocol'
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

/** The details of one piece. They outlast the answer to their lock, and close at any other change of the bag. */
export abstract class GearDetails extends view_base {
  protected abstract readonly bag: GearBag
  /** None for a piece that nobody owns. */
  protected piece: Owned | undefined
  /** The same request puts on and takes off, so a second one would undo the first. */
  protected readonly wearing = new Pending(this).untilDiffers(its('enter'))
  private readonly locking = new Pending(this, [])

  protected abstract draw(): void
  /** Hears the first record of the push that closes them. */
  protected closedBy?(first: BaseType.BagData | undefined): void

  override initWidget(): void {
    this.addStateLister(({ list }) => this.bagChanged(list[0]?.item), this.bag.update)
    this.addStateLister(() => this.showPiece(pieceIn(this.bag, this.piece?.uid)), 'MsgBagDataRsp')
    this.showPiece(this.piece)
  }

  protected showPiece(piece: Owned | undefined): void {
    this.piece = piece
    this.shown('btnLock', !!piece && piece.lock !== 1)
    this.shown('btnUnlock', piece?.lock === 1)
    this.draw()
  }

  private bagChanged(first: BaseType.BagData | undefined): void {
    if (this.locking.waiting) {
      const piece = pieceIn(this.bag, this.piece?.uid)
      if (piece?.lock !== this.piece?.lock) this.locking.end()
      return this.showPiece(piece)
    }
    this.closedBy?.(first)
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
