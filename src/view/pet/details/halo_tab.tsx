import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Choice } from '../../../core/component/choice'
import { Btn, List, Piece, Txt } from '../../../core/kit'
import { MOST_HALOS, type Pet } from '../../../rules/pet'
import { zqx } from '../../../zqx'
import { halosOf } from '../skills'
import { pet_system_pet_details_aureole_unit } from './pet_system_pet_details_aureole_unit'
import { pet_system_pet_details_aureoleDes_unit } from './pet_system_pet_details_aureoleDes_unit'

const PLACES = Array.from({ length: MOST_HALOS }, (_, at) => `halo${at}`)

/** A pet's halos, and what they do. */
export class HaloTab extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <row left={0} right={0} top={0} height={168} gap={8} share>
          {PLACES.map((name) => (
            <prefab is="pet_system_pet_details_aureole_unit" name={name} />
          ))}
        </row>
        <Piece is="inset" left={0} right={0} top={174} bottom={76}>
          <List
            name="svWords"
            cell="pet_system_pet_details_aureoleDes_unit"
            gap={6}
            left={20}
            right={20}
            top={16}
            bottom={12}
            empty={false}
          />
        </Piece>
        <Txt
          as="note"
          role="note"
          text={[
            '每次进阶解锁一个光环',
            'Each advance unlocks one aura',
            '승급할 때마다 오라가 하나 열립니다',
          ]}
          left={8}
          bottom={22}
        />
        <Btn
          as="small"
          width={190}
          text={['详情', 'Details', '상세']}
          right={0}
          bottom={0}
          click="didLookDesFunc"
        />
      </node>
    )
  }

  private readonly halos = new Choice(
    PLACES.map((name) => this.part(name, pet_system_pet_details_aureole_unit)),
    { may: ({ cfg }) => !!cfg, chosen() {} },
  )

  show(pet: Pet): void {
    const places = halosOf(pet)
    const halos = places.filter(({ cfg }) => cfg)
    this.halos.show(places)
    if (!this.halos.entry?.cfg) this.halos.mark(halos.length ? 0 : -1)
    this.list('svWords', pet_system_pet_details_aureoleDes_unit).showItem(halos)
  }

  didLookDesFunc(): void {
    const data = this.halos.entry
    if (data) zqx.NewStore.triggerDesignListener('petLookSkill', { data })
  }
}
