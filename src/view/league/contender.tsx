/*
 * Draws one entrant from two sources: the short record handed to `show`, and a fuller profile that
 * arrives later through a store listener. `show` paints at once with what is known, then asks for
 * the profile; the answer leads to a second painting. Both go through `draw`, which prefers the
 * profile.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { getTitlePath } from '../../core/component/picture_paths'
import { Piece, Plinth, Txt } from '../../core/kit'
import { Tappable, tappable } from '../../core/kit/tappable'
import { text } from '../../mgrs/code_base/say'
import type { Contest, OtherPeople } from '../../protocol'
import { NO_CHAMPION } from './contest'
import { QuietProfiles } from './quiet_profiles'

const PLATE = { width: 212, height: 116 }
const TITLE = 56

/** An entrant on a plinth, over a plate with name, level, server and power. The figure comes with the profile. */
export class Contender extends Tappable {
  static layout({ size = 220, ...props }: NodeProps & { size?: number }): NodeRecord {
    const line = { left: 12, right: 12, align: 'center', valign: 'center', overflow: 'shrink' } as const
    // With size 220 the plinth starts at 116 + 33 = 149, and the whole node is 149 + 189.2 + 56 =
    // 394.2 high.
    const feet = PLATE.height + size * 0.15
    return (
      <node width={PLATE.width} height={feet + size * 0.86 + TITLE} {...props} use={tappable()}>
        <Plinth name="plinth" size={size} centerX={0} bottom={feet} />
        <node name="free" centerX={0} bottom={feet + size * 0.08} width={size} height={size * 0.6} hidden>
          <Piece is="glow" width={size * 0.9} height={size * 0.9} />
          <Piece is="crown" scale={size / 320} />
        </node>
        <sprite name="title" width={150} height={60} centerX={0} top={0} />
        <Piece is="tooltip" {...PLATE} centerX={0} bottom={0}>
          <Txt name="name" as="rowTitle" role="stressed" dark {...line} top={8} height={36} />
          <Txt name="origin" as="badge" role="note" dark {...line} top={42} height={28} />
          <row name="strength" centerX={0} top={70} gap={6}>
            <Piece is="icon-battle" width={30} height={30} />
            <Txt name="power" as="label" dark />
          </row>
        </Piece>
      </node>
    )
  }

  private readonly profiles = new QuietProfiles(this)
  private entrant: Contest.Entrant | undefined
  /**
   * Either undefined or of the same role as `entrant`; the listener and `show` both keep to that.
   */
  private profile: OtherPeople.MsgOtherPeopleDataRsp | undefined

  constructor() {
    super()
    this.addStateLister((profile) => {
      // Answers for other roles are heard here too, and a repeat for the role already drawn
      // changes nothing.
      if (this.profile || profile.roleId !== this.entrant?.roleId) return
      this.profile = profile
      this.draw()
    }, 'MsgOtherPeopleDataRsp')
  }

  override cleanUp(): void {
    super.cleanUp()
    // Gives up what is still awaited, so that this figure no longer keeps other profiles from
    // opening.
    this.profiles.end()
  }

  /** Without an entrant a crown waits on the plinth. */
  show(entrant: Contest.Entrant | undefined): void {
    // Without this, `draw` would go on preferring the previous role's profile. The same role keeps
    // its profile and isn't asked for again.
    if (entrant?.roleId !== this.profile?.roleId) this.profile = undefined
    this.entrant = entrant
    this.draw()
    // A second `show` before the answer sends nothing new: `ask` finds the role already awaited
    // and shares that request.
    if (entrant && !this.profile) this.profiles.ask(entrant.roleId)
  }

  private draw(): void {
    const { entrant, profile } = this
    const { lv, power = 0, title } = profile ?? entrant ?? {}
    this.write('name', profile?.name ?? entrant?.roleName ?? text(NO_CHAMPION))
    // A profile whose server is 0 falls back to the entrant's, hence `||`.
    this.write('origin', entrant && `Lv.${lv}  S${profile?.servId || entrant.serverId}`)
    this.write('power', power)
    this.shown('strength', !!entrant)
    this.shown('free', !entrant)
    this.picture('title', getTitlePath(title))
    const plinth = this.part('plinth', Plinth)
    if (profile) plinth.showTrainer(profile)
    else plinth.showImage(undefined)
  }
}
