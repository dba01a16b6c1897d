import { Component, type NodeProps, type NodeRecord } from '#engine'
import { looks, SpriteList } from '../component/sprite_list'
import { copies } from './copies'

const STAR = (
  <sprite width={40} height={40} use={looks('skin/star-red', 'skin/star-gold', 'skin/star-empty')} />
)

/** So many stars make a red one, and so many places has a row. */
const RED = 5
/** More are a fault of the server's. */
const MOST = 50

interface StarsProps extends NodeProps {
  /** Of one star. */
  size?: number
  /** Five stars stay five, as in a rating. */
  plain?: boolean
}

/** A row of stars: a red one for each five, then the rest. */
export class Stars extends Component {
  static layout({ size = 30, plain = false, ...props }: StarsProps): NodeRecord {
    return <row gap={-2} scale={size / 40} {...props} fields={{ plain }} />
  }

  plain = false

  /** Stars that are still to be earned, up to `most`, stand there as empty ones. */
  show(count: number, most = 0): void {
    const earned = Math.max(0, Math.min(count, MOST))
    const red = this.plain ? 0 : Math.floor(earned / RED)
    const lit = earned - red * (RED - 1)
    const empty = Math.max(0, Math.min(most - earned, this.plain ? MOST : RED - lit))
    for (const [at, star] of copies(this.node, STAR, lit + empty).entries())
      star.getComponent(SpriteList)!.index = at < red ? 0 : at < lit ? 1 : 2
  }
}
