import type { Content, NodeRecord } from '#engine'
import { type Caption, Footer, FullView } from '../../core/kit'
import { creatureOf, Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import type { PanelData } from '../common/common_uibase_sys'
import { elves_face_unit } from '../elves'
import { view_base } from '../view_base'

export type Creature = BaseType.CardInfo

export const BATTLE = 1
const FOOTER = 138
const STAGE = 304
const GAP = 8

export interface GearLayoutProps {
  title: Caption
  /** Where the stage begins, from the top of the window. */
  top?: number
  /** How high the stage is. */
  stage?: number
  /** Lies above the stage. */
  above?: Content
  onStage?: Content
  /** In the footer. */
  buttons: Content
  /** Fill what is left between stage and footer. */
  children: Content
}

export const GearLayout = ({
  title,
  top = 112,
  stage = STAGE,
  above,
  onStage,
  buttons,
  children,
}: GearLayoutProps): NodeRecord => (
  <FullView
    title={title}
    back="clickCloseFunc"
    fields={{ closeUIBase: true }}
    beside={
      <node cover>
        {above}
        <node left={16} right={16} top={top} height={stage}>
          <prefab is="elves_face_unit" name="face" cover />
          {onStage}
        </node>
        <node left={16} right={16} top={top + stage + GAP} bottom={FOOTER + GAP}>
          {children}
        </node>
        <Footer height={FOOTER}>
          <row centerX={0} centerY={-4} gap={16}>
            {buttons}
          </row>
        </Footer>
      </node>
    }
  />
)

interface Opener {
  data?: Creature
  /** With a `close` key the way back leads to the roster. */
  type?: 'su_view'
  close?: string
}

/** A view of what one creature wears: it shows the creature, and hands the player back to the creature screen. */
export abstract class GearFrame extends view_base {
  protected readonly face = this.part('face', elves_face_unit)
  /** The creature on show as it came; `creature` is its present state. */
  protected chosen!: Creature
  private fromRoster = false

  override initData(panel?: Partial<PanelData>): void {
    const { data, type, close } = (panel?.initData ?? {}) as Opener
    const creature = data ?? zqx.CodeBase.getTeamFunc(BATTLE, 0)?.find((member) => member)
    if (!creature) throw new Error('There is no creature whose gear could be shown')
    this.chosen = creature
    this.fromRoster = type === 'su_view' && !!close
  }

  get creature(): Creature {
    return creatureOf(this.chosen.uid) ?? this.chosen
  }

  protected showHeader(): void {
    const { creature } = this
    this.face.setData(creature, 'lv.', growthOf(creature, Growth.EVOLUTION).value)
  }

  clickCloseFunc(): void {
    if (this.fromRoster) zqx.NewStore.triggerDesignListener('su_openView', { type: 'su_view', close: '' })
    else this.handBack?.()
    this.close()
  }

  /** Tells the creature screen what it must know, where the player did not come from the roster. */
  protected handBack?(): void
}
