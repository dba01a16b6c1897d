import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'

export const layout = (
  <node width={44} height={44}>
    <sprite name="sign" width={44} height={44} />
  </node>
)

/** The sign of one of a species' kinds. */
export class sprite_prop extends BaseComponent {
  initData(_index: number, { kind }: { kind: number }): void {
    this.picture('sign', getSignPath(kind))
  }
}
