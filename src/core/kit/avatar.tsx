import type { NodeProps, NodeRecord } from '#engine'
import { isMe } from '../../mgrs/code_base/role'
import { zqx } from '../../zqx'
import { getPortraitPath } from '../component/picture_paths'
import { Piece } from './pieces'
import { Tappable, tappable } from './tappable'
import { Txt } from './texts'

/** Any record of a trainer: a friend, a place in a ranking, a speaker. */
export interface Person {
  head?: number | string | undefined
  roleId?: number | undefined
  lv?: number | undefined
}

interface AvatarProps extends NodeProps {
  size?: number
  /** The trainer's level stands at its foot. */
  level?: boolean
}

/** Asks for another trainer's profile; nothing for the player and for nobody. */
export const profileOf = ({ roleId }: Person = {}) =>
  roleId && !isMe(roleId) ? () => zqx.CodeBase.reqRoleInfo(roleId) : undefined

/** A trainer's head in its frame. */
export class Avatar extends Tappable {
  static layout({ size = 88, level, ...props }: AvatarProps): NodeRecord {
    const head = size * 0.78
    return (
      <node width={size} height={size} {...props} use={tappable(0.5)}>
        <Piece is="round" width={size * 0.94} height={size * 0.94} />
        <sprite
          name="nobody"
          frame="skin/icon-friends"
          grey
          opacity={140}
          width={size / 2}
          height={size / 2}
        />
        <sprite name="head" width={head} height={head} />
        <Piece is="head-frame" width={size} height={size} />
        {level && (
          <Piece name="badge" is="badge" y={8 - size / 2} width={52} hidden>
            <Txt name="level" as="badge" dark y={1} />
          </Piece>
        )}
      </node>
    )
  }

  /** A tap opens the profile of whoever has a `roleId`; `onTap` afterwards makes it do something else. */
  show(person: Person | undefined): void {
    const { head, lv } = person ?? {}
    this.shown('nobody', !head)
    this.picture('head', head ? getPortraitPath(head) : undefined)
    this.onTap(profileOf(person))
    if (!this.partIf('badge')) return
    this.shown('badge', !!lv)
    this.write('level', lv)
  }
}
