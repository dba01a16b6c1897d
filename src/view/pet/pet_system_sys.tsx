import { Btn, Footer, List, Piece, Strip, Txt } from '../../core/kit'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { pet_system_unit } from './pet_system_unit'
import type { Placing } from './placing'
import { allPets } from './record'

declare module '../../newStore' {
  interface DesignEvents {
    /** False while a pet's details lie over the list, true when they go. */
    closeMainPetView: boolean
  }
}

export const layout = (
  <node cover>
    <node name="ndView" cover>
      <Txt text={['宠物', 'Pets', '펫']} as="viewTitle" role="title" dark top={19} centerX={0} />
      <Strip is="pill" left={16} top={116} height={48} gap={8} padding={{ left: 4, right: 20 }}>
        <Piece is="icon-pet" width={44} height={44} />
        <Txt name="txtCount" as="label" dark />
      </Strip>
      <Piece is="card" left={16} right={16} top={176} bottom={150}>
        <List
          name="svPets"
          cell="pet_system_unit"
          columns={0}
          gap={8}
          grow
          left={16}
          right={16}
          top={16}
          bottom={22}
          empty={[
            '还没有宠物，去饲育屋孵一只吧',
            'No pets yet. Hatch one in the nursery!',
            '아직 펫이 없습니다. 보금자리에서 부화해 보세요',
          ]}
          ending={[
            '去饲育屋孵化更多宠物吧',
            'More pets hatch in the nursery',
            '보금자리에서 펫을 더 부화할 수 있습니다',
          ]}
          emptyIcon="icon-pet"
        />
      </Piece>
      <Footer>
        <Btn text={['放生', 'Release pets', '놓아주기']} width={300} y={-6} click="didClickSetFree" />
      </Footer>
    </node>
  </node>
)

const CAPACITY = 10372

/** The trainer's pets, in the order of the bag. */
export class pet_system_sys extends view_base {
  private placing: Placing = { type: 0, teamCount: 0 }

  override initData({ initData: { type, teamCount } }: PanelData): void {
    this.placing = { type: Number(type) || 0, teamCount: Number(teamCount) || 0 }
  }

  override initWidget(): void {
    this.addStateLister((shown) => this.shown('ndView', shown), 'closeMainPetView')
    this.follow(this.draw)
  }

  private draw(): void {
    const pets = allPets()
    this.write('txtCount', `${pets.length}/${configList(CAPACITY)[0]}`)
    this.list('svPets', pet_system_unit).showItem(pets.map(({ uid }) => ({ uid, ...this.placing })))
  }

  didClickSetFree(): void {
    zqx.ViewMgr.showUI('pet_system_pet_setFree_sys')
  }
}
