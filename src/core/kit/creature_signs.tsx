import { Component, Label, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { textColor } from '../../skin/look'
import { BaseComponent } from '../component/base_component'
import { getSignPath } from '../component/picture_paths'
import { copies } from './copies'
import { Txt, type TxtProps } from './texts'

const KIND = <sprite width={52} height={52} />

/** The signs of a creature's kinds, beside each other. */
export class Kinds extends BaseComponent {
  static layout({ size = 52, ...props }: NodeProps & { size?: number }): NodeRecord {
    return <row gap={2} scale={size / 52} {...props} />
  }

  show(kinds: readonly number[] = []): void {
    const known = kinds.filter(Boolean)
    for (const [at, sign] of copies(this.node, KIND, known.length).entries())
      this.autoSetSprite(sign.getComponent(Sprite), getSignPath(known[at]!))
  }
}

const MALE = 1

/** The sign of a creature's sex, for pictures and plum. */
export class Sex extends Component {
  static layout(props: TxtProps): NodeRecord {
    // Its lines are thin: under a full outline they would drown.
    return <Txt as="rowTitle" size={32} dark outlineWidth={2} {...props} />
  }

  show(sex: number | undefined): void {
    this.getComponent(Label)!.string = sex === undefined ? '' : sex === MALE ? '♂' : '♀'
    this.node.color = textColor.onDark[sex === MALE ? 'link' : 'short']
  }
}
