/*
 * Puts a name on a pennant inside a placeholder node. The first `setData` instantiates the `FLAG`
 * prefab under `ndParent` and keeps its component; later calls reuse it and only write the new
 * name. Without that check, every call would stack another flag on the last.
 */
import { instantiate, type Prefab } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'

export const layout = (
  <node width={300} height={72}>
    <node name="ndParent" />
  </node>
)

export interface RoleFlag {
  name: string
}

/** A pennant with a name on it. */
class Flag extends BaseComponent {
  static layout() {
    return (
      <Piece is="mode-banner" width={300}>
        <Txt name="txtName" as="rowTitle" dark left={24} right={48} centerY={3} overflow="shrink" />
      </Piece>
    )
  }

  setData({ name }: RoleFlag): void {
    this.write('txtName', name)
  }
}

const FLAG: Prefab = { name: 'flag', layout: <Flag /> }

/** A place for a trainer's flag, which is made when it is first needed. */
export class role_flag_unit extends BaseComponent {
  private flag: Flag | undefined

  initData(_index: number, entry: RoleFlag): void {
    this.setData(entry)
  }

  setData(entry: RoleFlag): void {
    if (!this.flag) {
      const node = instantiate(FLAG)
      this.part('ndParent').addChild(node)
      // The `!` rests on `FLAG` having `<Flag />` as its root.
      this.flag = node.getComponent(Flag)!
    }
    this.flag.setData(entry)
  }
}
