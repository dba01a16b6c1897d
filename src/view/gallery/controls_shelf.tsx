/*
 * Puts chips, claim buttons, chest bars, count lines and countdowns side by side, each in several
 * states. The layout only names them; initWidget finds each by that name and gives it its sample
 * state. Three controls share the handler change, which acts on a single button.
 */
import { BaseComponent } from '../../core/component/base_component'
import { BoxBar, Btn, BtnFace, Chips, ClaimBtn, CountLine, LinkBtn, signs, TimeLeft } from '../../core/kit'
import { zqx } from '../../zqx'
import { heard, someGoods } from './samples'
import { Shelf, Specimens } from './shelf'

/**
 * The order is the order of the presses; change walks through it and starts again at the end.
 */
const KINDS = ['blue', 'gold', 'red', 'grey'] as const

export const layout = (
  <Shelf>
    <Specimens of="Chips, a button that changes its kind, LinkBtn">
      <Chips name="chips" left={20} right={20} />
      <row gap={24}>
        <Btn name="changing" text={signs('Change me')} click="change" />
        <LinkBtn text={signs('See the odds')} click="change" />
      </row>
    </Specimens>
    <Specimens of="ClaimBtn">
      <row gap={8}>
        {['go', 'unreached', 'ready', 'claimed'].map((name) => (
          <ClaimBtn name={name} width={152} />
        ))}
      </row>
    </Specimens>
    <Specimens of="BoxBar: small, with a chosen chest; more chests than room">
      <BoxBar name="weekly" small width={480} />
      <BoxBar name="long" small left={20} right={20} />
      <TimeLeft name="onPage" bare="page" />
    </Specimens>
    <row gap={24}>
      <CountLine name="attempts" />
      <CountLine name="usedUp" text={signs('Today')} />
      <LinkBtn text={signs('Rules')} dark click="change" />
    </row>
    <row gap={24}>
      <TimeLeft name="hours" />
      <TimeLeft name="ending" />
      <TimeLeft name="onDark" bare="dark" />
    </row>
  </Shelf>
)

/** The small things that are pressed or that count. */
export class controls_shelf extends BaseComponent {
  private changes = 0

  override initWidget(): void {
    const chips = [
      'All',
      { text: 'Gear', dot: true },
      { text: 'Stones', locked: 'Unlocks at level 30' },
      'Fragments',
      'Food',
    ]
    this.part('chips', Chips).show(chips, heard('Chosen'))
    // Status 0 appears twice: here with a way to go, and next without one.
    this.part('go', ClaimBtn).show({ status: 0, go: heard('Go') })
    this.part('unreached', ClaimBtn).show({ status: 0 })
    this.part('ready', ClaimBtn).show({ status: 1, claim: heard('Claim') })
    this.part('claimed', ClaimBtn).show({ status: 2 })
    // Goals rise by 10. Only the first two chests get a status, 2 for claimed and 1 for ready, and
    // the rest have undefined. That fits the value 25, which passes the goals 10 and 20 but not
    // 30.
    const boxes = (length: number) =>
      Array.from({ length }, (_, at) => ({ goal: 10 * (at + 1), status: [2, 1][at], rewards: someGoods(3) }))
    this.part('weekly', BoxBar).show({ value: 25, boxes: boxes(4), chosen: 2, claim: heard('Claim') })
    // Twelve chests reach a goal of 120 and are more than the bar has room for.
    this.part('long', BoxBar).show({ value: 25, boxes: boxes(12), claim: heard('Claim') })
    this.part('attempts', CountLine).showLeft(4, undefined, heard('More'))
    this.part('usedUp', CountLine).showLeft(0, 2)
    const now = zqx.CodeBase.getServTime()
    // 8076 seconds are 2 hours, 14 minutes and 36 seconds.
    this.part('hours', TimeLeft).until(now + 8076)
    // Short enough to watch it run out and see the text for the end.
    this.part('ending', TimeLeft).until(now + 15, { text: 'Refresh in', over: 'Refresh' })
    this.part('onDark', TimeLeft).say('All day')
    // More than four days, to show a countdown that includes days.
    this.part('onPage', TimeLeft).until(now + 400_000, { text: 'New boxes in' })
  }

  change(): void {
    this.changes += 1
    // The counter rises first, so the first press gives gold, the third grey and the fourth blue.
    const kind = KINDS[this.changes % KINDS.length]!
    // The kind's name is passed twice, so the button also says which kind it has.
    this.part('changing', BtnFace).show(kind, kind)
  }
}
