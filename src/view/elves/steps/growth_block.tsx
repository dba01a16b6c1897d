import type { NodeProps } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { growth, Pending } from '../../../core/component/pending'
import { StatGrid } from '../../../core/kit'
import { type DataOf, type LayoutName, layoutNamed } from '../../../layouts/names'
import { text } from '../../../mgrs/code_base/say'
import type { MapEntry, Payload } from '../../../protocol'
import { zqx } from '../../../zqx'
import { type Subject, subjectOf } from './subject'

/** The three storeys of a block's card: attributes, what the step brings, and what it takes. */
export const BlockStats = () => <StatGrid name="stats" left={16} right={16} top={14} />
export const MIDDLE = { left: 16, right: 16, top: 200, height: 92 } satisfies NodeProps
export const FOOT = { left: 16, right: 16, bottom: 12, height: 172 } satisfies NodeProps

const NOTICE = 1002412
const [CONFIRM, CANCEL] = [1002425, 1002426]

export function confirmStep(describe: string, sureCallback: () => void): void {
  const captions = { title: text(NOTICE), sureText: text(CONFIRM), cancelText: text(CANCEL) }
  zqx.ViewMgr.showAlert({ ...captions, describe, sureCallback, showCloseBtn: false })
}

/** One way for a creature to grow, as a page of a panel. It has one step under way at a time. */
export abstract class GrowthBlock extends BaseComponent {
  private uid = 0
  /** The creature, and how far it has grown. */
  private step = ''
  private takeBack: (() => void) | undefined
  protected readonly asking = new Pending(this, (how) => {
    if (how !== 'answered') this.takeBack?.()
    this.takeBack = undefined
  }).untilDiffers(growth)

  protected abstract draw(subject: Subject): void
  /** What was chosen for one step isn't for the next. News of anything else leave it. */
  protected beginAnew?(): void

  show(subject: Subject): void {
    const step = JSON.stringify([subject.uid, growth(subject)])
    if (step !== this.step) this.beginAnew?.()
    this.step = step
    this.uid = subject.uid
    this.draw(subject)
  }

  protected get subject(): Subject | undefined {
    return subjectOf(this.uid)
  }

  /** Takes the step; false while another one waits for its answer. */
  protected ask<M>(entry: MapEntry<M>, payload: Payload<NoInfer<M>>): boolean {
    return this.asking.ask(entry, payload)
  }

  /** What is shown of a success before the server has agreed goes again when it doesn't. */
  protected ifRefused(takeBack: () => void): void {
    if (this.asking.waiting) this.takeBack = takeBack
  }

  protected celebrate<Name extends LayoutName>(pop: Name, data: DataOf<Name>): void {
    zqx.ViewMgr.showUI(layoutNamed(pop), null, 0, data)
    this.ifRefused(() => zqx.ViewMgr.closeUI(pop))
  }
}
