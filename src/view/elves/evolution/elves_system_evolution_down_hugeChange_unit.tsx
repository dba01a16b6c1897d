import { BaseComponent } from '../../../core/component/base_component'
import { Banner, LinkBtn, painted, pressable, Txt } from '../../../core/kit'
import { DIRECTIONS } from './giant_directions'

const line = { left: 12, right: 12, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={212} height={380} use={[painted('row'), pressable('didElvesFunc')]}>
    <node left={8} right={8} top={8} height={170}>
      <Banner name="banner" wash="fire" hero="sword" focus="middle" height={170} />
    </node>
    <Txt name="txtName" as="number" top={180} height={40} {...line} />
    <Txt name="txtEffect" as="note" role="note" top={218} height={84} {...line} />
    <LinkBtn name="btnTrait" label="txtTrait" click="didClickLook" centerX={0} bottom={24} />
  </node>
)

interface Direction {
  /** From 0. */
  id: number
  name: string
  effect: string
  trait: string
  clickBack(): void
  /** Hears a tap on the trait's name. */
  look(): void
}

/** A direction that a creature's giant form could take. */
export class elves_system_evolution_down_hugeChange_unit extends BaseComponent {
  private direction: Direction | undefined

  initData(_index: number, direction: Direction): void {
    const { id, name, effect, trait } = direction
    this.direction = direction
    this.part('banner', Banner).show({ ...DIRECTIONS[id] })
    this.write('txtName', name)
    this.write('txtEffect', effect)
    this.write('txtTrait', trait)
  }

  didElvesFunc(): void {
    this.direction?.clickBack()
  }

  didClickLook(): void {
    this.direction?.look()
  }
}
