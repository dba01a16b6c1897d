import { RoundBtn, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { zqx } from '../../zqx'
import { rosterRoom } from '../mail'
import { type Creature, CreaturePanel } from './creature_panel'
import { DetailDoors, DOOR, GearDoors } from './doors'
import { elves_face_unit } from './elves_face_unit'
import { elves_gear_unit } from './elves_gear_unit'
import { feedDetails, openOver } from './events'
import { type GearKind, hasStones, openGear } from './gear_ways'
import { RankSign } from './rank_sign'

export const layout = (
  <node cover>
    <prefab is="elves_face_unit" name="face" cover />
    <RankSign name="ndRank" />
    <DetailDoors>
      <RoundBtn name="btnRoster" size={DOOR} icon="icon-creature" click="didClickJLBB" height={DOOR + 10}>
        <Txt name="txtRoom" as="mapName" dark bottom={0} centerX={0} />
      </RoundBtn>
    </DetailDoors>
    <GearDoors />
  </node>
)

const IN_NO_TEAM = 1002570

/** The creature on show, with the ways to its details, its gear and the roster. */
export class elves_system_attribute_up extends CreaturePanel {
  private readonly face = this.part('face', elves_face_unit)

  override initWidget(): void {
    this.shown('btnStones', hasStones())
    this.follow(this.redraw)
  }

  protected draw(creature: Creature): void {
    const { uid } = creature
    if (!creature.enter) {
      zqx.NewStore.triggerDesignListener('selectModel', { uid, bol: false })
      zqx.NewStore.triggerDesignListener('clickTeamElvesJudge', undefined)
    }
    const { held, room } = rosterRoom()
    this.write('txtRoom', `(${held}/${room})`)
    this.face.setData(creature, 'lv.', growthOf(creature, Growth.EVOLUTION).value)
    this.part('ndRank', RankSign).show(creature)
    const open = zqx.DataMgr.getDataInst('Spirit').getMainTeamElvesFunc(uid)
    this.part('gear', elves_gear_unit).setData({ uid, open, click: () => this.didClickJLZB() })
    feedDetails(creature)
  }

  didClickXQ(): void {
    const { creature } = this
    if (creature)
      openOver(
        'elves_system_details_sys',
        { id: creature.id, type: 1, uid: creature.uid },
        { noTouchStop: true },
      )
  }

  didClickJLBB(): void {
    if (!this.creature) return
    const teamNum = (this.creature.etype || 1) - 1
    openOver('elves_system_backpack_sys', { data: this.uid, teamNum, first: true })
  }

  didClickXDQ(): void {
    this.openGear('carried')
  }
  didClickPLS(): void {
    this.openGear('stones', this.creature?.enter ? undefined : IN_NO_TEAM)
  }
  didClickJLZB(): void {
    this.openGear('equipment')
  }

  private openGear(kind: GearKind, refusal?: number): void {
    if (this.creature) openGear(kind, { data: this.creature }, refusal)
  }
}
