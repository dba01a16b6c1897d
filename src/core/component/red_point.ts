import { Label, type Node } from '#engine'
import type { RedCall, RedValue } from '../../mgrs/redpoint_mgr'
import { zqx } from '../../zqx'
import { BaseComponent } from './base_component'
import type { KzvNumber } from './kzv_number'

/** One digit makes a circle. */
const LEAST_WIDTH = 36
const AROUND = 22

/** The red point of a key: a dot, or the number of things that wait. */
export class RedPoint extends BaseComponent {
  /** 0 for none. */
  rpKey = 0
  /** The dot is there whatever the value. */
  alwaysShowRed = false
  /** Shows the count in pictures too. */
  rpKzvNumber: KzvNumber | undefined
  private rpNode = this.node.child('rpNode')
  private readonly plate = this.node.child('rpNumber')
  private readonly rpNumber = this.plate?.children[0]?.getComponent(Label)

  private bound: number | undefined
  private listener: number | undefined
  private callback: ((value: RedValue) => void) | undefined

  override onLoad(): void {
    this.initRpKey()
  }

  override cleanUp(): void {
    super.cleanUp()
    this.removeRPListener()
  }

  /** May come before the badge has loaded. */
  setRPKey(key: number): void {
    this.rpKey = Math.floor(key)
    this.initRpKey()
  }

  setRPNode(dot: Node): void {
    if (this.rpNode) {
      dot.active = this.rpNode.active
      if (dot !== this.rpNode) this.rpNode.active = false
    }
    this.rpNode = dot
  }

  /** Shows what the manager knows of its key. */
  getAndSetRPData(): void {
    if (this.rpKey) this.setRPData(this.rpKey, zqx.RPMgr.getRPData(this.rpKey))
  }

  /** Gets each value that is shown. */
  setRPCallfunc(callback: (value: RedValue) => void): void {
    this.callback = callback
  }

  /** Hears nothing until it gets a key again, be it the same. */
  removeRPListener(): void {
    if (this.bound) zqx.RPMgr.removeRPListener(this.bound, this.listener)
    this.bound = undefined
  }

  private initRpKey(): void {
    const { rpKey } = this
    if (rpKey === this.bound) return
    this.removeRPListener()
    this.bound = rpKey
    this.show(undefined)
    if (rpKey <= 0) return
    this.listener = zqx.RPMgr.addRPListener(rpKey, this.setRPData)
    this.getAndSetRPData()
  }

  private readonly setRPData: RedCall = (key, value) => {
    if (key !== this.rpKey) return
    this.callback?.(value)
    this.show(value)
  }

  private show(value: RedValue): void {
    const count = Math.floor(Number(value))
    const counts = value !== true && count > 0
    if (this.rpNode) this.rpNode.active = this.alwaysShowRed || value === true
    this.rpKzvNumber?.setNumber(value)
    if (this.rpNumber) this.rpNumber.string = counts ? count : ''
    if (!this.plate || !this.rpNumber) return
    this.plate.active = counts
    if (counts) this.plate.width = Math.max(LEAST_WIDTH, this.rpNumber.node.width + AROUND)
  }
}
