import { Sprite } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { CellShade, Cost, painted, pressable, QUICK, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Care, restsUntil } from '../../../rules/breeding'
import { skinAtlas } from '../../../skin/atlas'
import type { CareRow } from '../../../tables/rows/interact'
import { zqx } from '../../../zqx'
import { LOOKS, priceOfCare } from './cares'
import { type Resident, residentOf } from './residents'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player wants this care for the chosen pet or egg. */
    clickPetPlay: CareRow
  }
}

export const layout = (
  <node width={166} height={176}>
    <node cover use={[painted('row'), pressable('didClickBtn', { clickDelay: QUICK })]}>
      <sprite name="spIcon" centerX={0} top={10} width={76} height={76} />
      <Txt
        name="txtName"
        as="label"
        left={8}
        right={8}
        top={86}
        height={32}
        align="center"
        valign="center"
        overflow="shrink"
      />
      <Cost name="cost" bare="page" centerX={0} bottom={12} />
    </node>
    <node name="ndBlack" cover use={pressable('didClickBlack')} hidden>
      <CellShade cover />
      <Txt name="txtWait" as="number" dark y={38} />
    </node>
  </node>
)

const COOLING_DOWN = 1003235
const TICK = 0.25

type Entry = { cfg: CareRow; cd: Resident }

/** A care with its price; an egg's is covered while it can't be given again. */
export class breedingRoom_pet_play_unit extends BaseComponent {
  private entry: Entry | undefined

  initData(_index: number, entry: Entry): void {
    const { cfg } = entry
    const icon = LOOKS[cfg.id]?.icon
    this.entry = entry
    this.part('spIcon', Sprite).spriteFrame = (icon && skinAtlas.getSpriteFrame(icon)) ?? null
    this.write('txtName', zqx.CodeBase.getConfigRealStr(cfg, 'name'))
    this.part('cost', Cost).show(priceOfCare(cfg))
    this.countDown()
  }

  override initWidget(): void {
    this.follow(this.countDown)
  }

  private get secondsLeft(): number {
    const { cfg, cd } = this.entry ?? {}
    const resident = residentOf(cd?.uid)
    if (!cfg || !resident || cfg.id <= Care.cure) return 0
    return zqx.CodeBase.getCountDownByTimeStamp(restsUntil(resident, cfg.id))
  }

  private readonly countDown = (): void => {
    const left = this.secondsLeft
    this.shown('ndBlack', left > 0)
    this.write('txtWait', zqx.CodeBase.getOne1LimiTime(left))
    if (left) this.scheduleOnce(this.countDown, TICK)
  }

  didClickBtn(): void {
    if (this.entry && !this.secondsLeft) zqx.NewStore.triggerDesignListener('clickPetPlay', this.entry.cfg)
  }

  didClickBlack(): void {
    refuse(COOLING_DOWN)
  }
}
