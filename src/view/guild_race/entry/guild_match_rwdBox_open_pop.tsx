import { EditBox } from '#engine'
import { Pending } from '../../../core/component/pending'
import { Banner, Btn, BtnFace, Buttons, Pop, Stepper, Txt, worded } from '../../../core/kit'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { view_base } from '../../view_base'
import { BOX_TYPES, pictureOfThing } from '../race'
import { BOX_LOOKS, hearBoxes, NO_BOX } from './boxes'

export const layout = (
  <Pop gap={16}>
    <Banner name="banner" width={552} height={220}>
      <sprite name="spBox" width={170} height={170} />
    </Banner>
    <Txt name="txtAbout" width={552} align="center" overflow="resizeHeight" />
    <Stepper
      name="amount"
      less="clickDel"
      more="clickAdd"
      most="clickMax"
      typed={{ changed: 'editBoxChanged', ended: 'editBoxEnded' }}
    />
    <Txt name="txtAmount" as="label" role="note" />
    <Buttons>
      <Btn text={['取消', 'Cancel', '취소']} click="clickNo" />
      <Btn name="btnYes" text={['开启', 'Open', '열기']} kind="gold" click="clickYes" />
    </Buttons>
  </Pop>
)

const TO_OPEN = 1003862

/** Opens so many boxes of one kind. */
export class guild_match_rwdBox_open_pop extends view_base {
  private readonly opening = new Pending(this)
  private kind = 0
  private have = 0
  /** Below 1 while something else is being typed. */
  private amount = 0

  override initData({ type, have }: { type: number; have: number }): void {
    this.kind = type ? 1 : 0
    this.have = have
  }

  override initWidget(): void {
    const { name, wash, about } = BOX_LOOKS[this.kind]!
    this.write('txtTitle', worded(name))
    this.write('txtAbout', text(about))
    this.part('banner', Banner).show({ wash })
    this.picture('spBox', pictureOfThing(BOX_TYPES[this.kind]))
    hearBoxes(this, (boxes) => {
      this.have = boxes[this.kind] ?? 0
      this.clickMax()
    })
    this.clickMax()
  }

  /** At least one, as far as the player has them. */
  private choose(amount: number): void {
    this.amount = Math.min(Math.max(1, amount), this.have)
    this.write('amount', this.amount)
    this.write('txtAmount', text(TO_OPEN, this.amount))
    this.part('btnYes', BtnFace).show(this.have > 0 ? 'gold' : 'grey')
  }

  clickAdd(): void {
    this.choose(this.amount + 1)
  }
  clickDel(): void {
    this.choose(this.amount - 1)
  }
  clickMax(): void {
    this.choose(this.have)
  }

  editBoxChanged(): void {
    const typed = this.part('amount', EditBox).string
    this.amount = /^\d*$/.test(typed) ? Number(typed) : -1
    if (/^[1-9]\d*$/.test(typed) || this.amount > this.have) this.choose(this.amount)
  }

  editBoxEnded(): void {
    this.choose(/^[1-9]\d*$/.test(this.part('amount', EditBox).string) ? this.amount : 1)
  }

  clickYes(): void {
    if (!this.have) refuse(NO_BOX)
    else if (this.amount > 0)
      this.opening.ask(Proto_MAP.AllianceRun.MsgGetRunBoxReq, { index: this.kind + 1, count: this.amount })
  }

  clickNo(): void {
    this.close()
  }
}
