import { Btn, Buttons, Landscape, List, Pop, Txt } from '../../core/kit'
import { askFloorFight } from '../../map/undergroundCity'
import { refuse, text } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { cityData, whyNoFight } from '../../mgrs/code_base/underground'
import { zqx } from '../../zqx'
import { groundPath } from '../common/battle_ground'
import { view_base } from '../view_base'
import { undergroundCity_battle_unit } from './undergroundCity_battle_unit'
import { undergroundCity_battleAttr_unit } from './undergroundCity_battleAttr_unit'
import { Way } from './ways'

const FLOOR = 1002690
/** The first foe stands in front, in the middle. */
const PLACES = [0, -190, 190]

export const layout = (
  <Pop width={688} gap={16}>
    <Landscape name="hall" land="dusk" width={608} height={400}>
      {SLOTS.toReversed().map((at) => (
        <prefab
          is="undergroundCity_battle_unit"
          name={`foe${at}`}
          x={PLACES[at % 3]}
          y={at < 3 ? -140 : 20}
        />
      ))}
    </Landscape>
    <Txt name="txtTraits" text={['敌方特性', 'Every foe’s powers', '적의 특성']} as="label" role="note" />
    <List
      name="traits"
      cell="undergroundCity_battleAttr_unit"
      width={608}
      height={72}
      maxLength={240}
      gap={8}
    />
    <Buttons>
      <Btn text={['布阵', 'Team', '편성']} click="didClickTeam" />
      <Btn text={['战斗', 'Fight', '전투']} kind="gold" click="didClickFight" />
    </Buttons>
  </Pop>
)

/** The foes of a floor, before a fight that is begun by hand. */
export class undergroundCity_battle_pop extends view_base {
  override initWidget(): void {
    const { passId = 1, cardIds = [], characterIndex = [] } = cityData()
    const ground = zqx.SceneMgr.getCurMap()?.mapConf?.ground
    if (ground) this.part('hall', Landscape).showLand(groundPath(ground))
    this.write('txtTitle', text(FLOOR, passId))
    for (const at of SLOTS)
      this.part(`foe${at}`, undergroundCity_battle_unit).setData({ cardId: cardIds[at] })
    for (const part of ['txtTraits', 'traits']) this.shown(part, characterIndex.length > 0)
    this.list('traits', undergroundCity_battleAttr_unit).showItem(characterIndex)
  }

  didClickTeam(): void {
    zqx.CodeBase.openDesignatedUI(Way.formation)
  }

  didClickFight(): void {
    const refusal = whyNoFight()
    if (refusal) return refuse(refusal)
    askFloorFight()
    this.close()
  }
}
