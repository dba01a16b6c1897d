/*
 * Chooses a number by steps of 1 or 10 or on a keypad made when first needed. Steps and keys go
 * through choose(), which keeps the limits of the row, then through show(), which writes the
 * number and reports it. setData gives the number and limits, setConfig the callback and looks.
 * The keypad hangs under another node where possible, so this class places it and destroys it
 * itself.
 */
import { Component, instantiate, Label, type Node, stage } from '#engine'
import { Btn, painted, pressable, signs, Txt } from '../../core/kit'
import { lang } from '../../global'
import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { common_keyboard_unit, type Key } from './common_keyboard_unit'

/** Adds or takes away so many. */
const Step = ({ name, text, click }: { name: string; text: string; click: [string, string] }) => (
  <Btn clickDelay={0} as="small" name={name} width={88} text={signs(text)} click={click} />
)

export const layout = (
  <row gap={8} needs={['common_keyboard_unit']}>
    <Step name="ndMinus10" text="-10" click={['clidkMin', '10']} />
    <Step name="ndMinus" text="-1" click={['clidkMin', '1']} />
    <node
      name="ndNum"
      width={150}
      height={72}
      use={[painted('field'), pressable('clickNum', { clickDelay: 0 })]}
    >
      <Txt name="kzvNumber" as="number" y={1} width={118} height={40} align="center" valign="center" />
    </node>
    <Step name="ndAdd" text="+1" click={['clickAdd', '1']} />
    <Step name="ndAdd10" text="+10" click={['clickAdd', '10']} />
    <Txt name="ndWord" text={['个', 'pcs', '개']} as="label" />
  </row>
)

/** From the number to the keypad. */
const GAP = 50

export interface NumberRow {
  num?: number
  min?: number
  /** 0 for no end. */
  max?: number
  /** The selector can be used. */
  sel?: boolean
  /** Takes the number to itself. */
  setParent?: Node
  keyboardScale?: number
  /** The keypad is kept and hidden on "OK". */
  parent?: unknown
}

export interface NumberConfig {
  /** Says why the selector cannot be used. */
  none?: string
  showWord?: boolean | number
  showAddTen?: boolean | number
  showMinusTen?: boolean | number
  /** Holds the keypad; the top view unless set. */
  parent?: Node
  /** Hears every number. */
  callfunc?: (number: number) => void
}

/** Chooses a number, with steps or a keypad. */
export class common_numsel_unit extends Component {
  /**
   * Looked up once and kept, because setData may move the node out from under this one.
   */
  private readonly ndNum = this.part('ndNum')
  private row: NumberRow = {}
  private config: NumberConfig | undefined
  private none = ''
  private number = 1
  private keypad: Node | undefined

  /**
   * A field and not a method, so that on() and off() get the very same function.
   */
  private readonly resized = (): void => this.placeKeypad()

  override onEnable(): void {
    stage.on('resized', this.resized)
  }
  override onDisable(): void {
    stage.off('resized', this.resized)
  }
  override cleanUp(): void {
    // The keypad may hang under the top view or the configured parent, where it would outlive this
    // selector.
    this.keypad?.destroy()
  }

  setData(row: NumberRow): void {
    this.row = row
    row.setParent?.addChild(this.ndNum)
    // The first number is shown as given, without a check against the ends. The callback hears it
    // only if setConfig was called before.
    this.show(row.num ?? 1)
  }

  setConfig(config: NumberConfig): void {
    this.config = config
    this.setNone(config.none)
    const shown = { ndWord: config.showWord, ndAdd10: config.showAddTen, ndMinus10: config.showMinusTen }
    // Only false and 0 hide a part; a setting left out shows it.
    for (const [part, show] of Object.entries(shown)) this.part(part).active = show !== false && show !== 0
  }

  setNone(text = ''): void {
    this.none = text
  }

  private show(number: number): void {
    this.number = number
    this.part('kzvNumber', Label).string = number
    this.config?.callfunc?.(number)
  }

  /** Keeps the number between its ends, and says so when it has reached one. */
  private choose(number: number): void {
    // With max 50, a step of +10 from 45 gives 55, so the tip appears and 50 is shown and
    // reported. Landing exactly on 50 gives no tip.
    const { min = 0, max = 0 } = this.row
    const tip = (text: string) => refuse(text)
    if (max && number > max) {
      tip(lang.TxtTheMax)
      this.show(max)
    } else if (min >= 0 && number < min) {
      tip(lang.TxtTheMin)
      this.show(min)
    } else this.show(number)
  }

  private usable(): boolean {
    // Without a reason set, the refusal is silent.
    if (!this.row.sel && this.none) refuse(this.none)
    return !!this.row.sel
  }

  clickAdd(_event: unknown, step: string): void {
    // The step arrives as text from the layout; without Number(), adding "10" to 5 would give
    // "510".
    if (this.usable()) this.choose(this.number + Number(step))
  }
  clidkMin(_event: unknown, step: string): void {
    if (this.usable()) this.choose(this.number - Number(step))
  }

  // The keypad

  clickNum(): void {
    if (!this.usable()) return
    const { keypad, config } = this
    // A destroyed keypad stays in the field but is no longer valid, so the next tap makes a new
    // one. With a configured parent, taps show and hide the same keypad; otherwise a second tap
    // removes it.
    if (!keypad?.isValid) this.openKeypad()
    else if (config?.parent) keypad.active = !keypad.active
    else keypad.destroy()
  }

  private openKeypad(): void {
    const keypad = instantiate('common_keyboard_unit')
    const scale = this.row.keyboardScale ?? 1
    keypad.setScale(scale, scale)
    keypad.getComponent(common_keyboard_unit)!.setInPutNumberListener((key) => this.press(key))
    // The selector's own node serves only if there is neither a configured parent nor a top view.
    const holder = this.config?.parent ?? zqx.ViewMgr.topUI() ?? this.node
    holder.addChild(keypad, 1)
    // The place depends on the keypad's height and width, so it is worked out again whenever they
    // change.
    keypad.on('size', () => this.placeKeypad())
    // Must be stored before placeKeypad(), which reads the field.
    this.keypad = keypad
    this.placeKeypad()
  }

  private press(key: Key): void {
    // "C" takes off the last digit: 47 becomes 4, and a 7 pressed next gives 4 * 10 + 7 = 47
    // again. Both results pass through choose(), so with min 1, "C" on 5 gives 0 and ends at 1.
    if (key === 'C') this.choose(Math.floor(this.number / 10))
    else if (key !== 'OK') this.choose(this.number * 10 + Number(key))
    else if (this.row.parent) this.keypad!.active = false
    else this.keypad!.destroy()
  }

  /** Below the number in the upper half of the window, else above it, and never over the window's side. */
  private placeKeypad(): void {
    const { keypad, ndNum } = this
    // The window can change its size while no keypad is open.
    if (!keypad?.isValid || !keypad.parent) return
    const { width, height } = stage.window
    const { x, y } = ndNum.toWorld()
    const box = keypad.worldBox
    // From the number's position to the keypad's middle: a keypad 400 high gives 50 + 200 = 250.
    // In a window 1280 high, a number at y 900 puts it at 650, one at 300 puts it at 550.
    const way = GAP + box.height / 2
    const point = {
      x: Math.min(Math.max(x, box.width / 2), width - box.width / 2),
      y: y > height / 2 ? y - way : y + way,
    }
    // The point is in world coordinates, while setPosition counts from the parent.
    const place = keypad.parent.fromWorld(point)
    keypad.setPosition(place.x, place.y)
  }
}
