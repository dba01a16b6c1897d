import { BaseComponent } from '../../core/component/base_component'
import { getItemPath } from '../../core/component/picture_paths'
import { tagPrice } from '../../core/component/prices'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFace, pressable, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player spends one item on the formation. */
    arrangement_upLevel: undefined
  }
}

const LINE = { left: 124, right: 0, height: 36, valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={572} height={104} use={pressable('clickUpLevel', { clickDelay: 0.15 })}>
    <CellFace left={0} />
    <Txt name="txtName" as="rowTitle" top={14} {...LINE} />
    <Txt name="txtDescribe" as="note" top={52} {...LINE} />
  </node>
)

const GIVES = 1001977

/** The item that raises the formation; a tap spends one. */
export class arrangement_upLevel_item_unit extends BaseComponent {
  initData(_index: number, { id, count }: { id: number; count: number }): void {
    const row = Config('item')?.[id]
    this.part('kzvBg', SpriteList).index = row?.quality ?? 0
    this.picture('spItem', getItemPath(id))
    this.write('txtCount', ` X ${zqx.CodeBase.formatNumToBig(count, 1)}`)
    this.write('txtName', row && zqx.CodeBase.getConfigRealStr(row, 'name'))
    // Items are spent in series, but by nobody who has only opened the window.
    tagPrice(this.part('txtDescribe'), false, `${id}:1`, true)
    this.write('txtDescribe', text(GIVES, row?.effectvalue?.[0] ?? 0))
  }

  clickUpLevel(): void {
    zqx.NewStore.triggerDesignListener('arrangement_upLevel')
  }
}
