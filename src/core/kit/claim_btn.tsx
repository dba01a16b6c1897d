import type { NodeProps, NodeRecord } from '#engine'
import { refuse } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { BaseComponent } from '../component/base_component'
import { Button } from '../component/button'
import { Btn, BtnFace, type BtnProps } from './buttons'
import { Piece } from './pieces'
import { type Caption, Txt } from './texts'
import { type Words, worded } from './words'

/** The states of a reward, as the server numbers them; any other number counts as not reached. */
export const ClaimStatus = { unreached: 0, ready: 1, claimed: 2 } as const

/** Those that can be claimed first, the claimed ones last; equal ones keep their order. */
export function inClaimOrder<Row extends { status?: number | undefined }>(rows: readonly Row[]): Row[] {
  const place = ({ status }: Row) =>
    status === ClaimStatus.ready ? 0 : status === ClaimStatus.claimed ? 2 : 1
  return rows.toSorted((a, b) => place(a) - place(b))
}

export interface Claim {
  status: number | undefined
  claim?: (() => void) | undefined
  /** Leads to where it is earned. Without it the button is grey, and a tap says `why`. */
  go?: (() => void) | undefined
  /** It is bought there and then. */
  pays?: boolean | undefined
  why?: Words | undefined
  /** Captions by status, where the kit's own won't do. */
  texts?: readonly (Words | undefined)[] | undefined
}

const CAPTIONS = {
  go: ['前往', 'Go', '이동'],
  wait: ['未达成', 'Not yet', '미달성'],
  claim: ['领取', 'Claim', '받기'],
  claimed: ['已领取', 'Claimed', '수령 완료'],
} as const
const NOT_REACHED: Words = [
  '还没有达成条件',
  'You haven’t reached this yet',
  '아직 조건을 달성하지 못했습니다',
]

/** "Claimed", "Sold out": stamped where a button or a price was. */
export function Stamp({ text, label, ...props }: NodeProps & { text?: Caption; label?: string }): NodeRecord {
  return (
    <Piece is="stamp" rotation={-8} {...props}>
      <Txt
        name={label}
        text={text}
        as="count"
        size={26}
        color={textColor.onPage.short}
        width={112}
        height={34}
        align="center"
        valign="center"
        overflow="shrink"
      />
    </Piece>
  )
}

/** Go, claim, or the stamp that it was claimed. */
export class ClaimBtn extends BaseComponent {
  static layout({ as = 'small', ...props }: NodeProps & Pick<BtnProps, 'as'>): NodeRecord {
    const width = props.width ?? (as === 'small' ? 172 : 240)
    return (
      <node height={as === 'small' ? 68 : 84} {...props} width={width}>
        <Btn name="claimButton" label="claimCaption" as={as} width={width} click="tapped">
          <Piece name="claimDot" is="dot" right={-8} top={-8} hidden />
        </Btn>
        <Stamp name="claimStamp" label="claimStamped" scale={Math.min(1, width / 172)} hidden />
      </node>
    )
  }

  private state: Claim | undefined

  /** Not `gold` where another button of the view is: it is then blue, with a dot. */
  show(state: Claim, gold = true): void {
    this.state = state
    const { status, go, pays, texts = [] } = state
    const ready = status === ClaimStatus.ready
    const claimed = status === ClaimStatus.claimed
    this.shown('claimButton', !claimed)
    this.shown('claimStamp', claimed)
    this.shown('claimDot', ready && !gold)
    this.part('claimButton', Button).pays = ready ? undefined : pays
    if (claimed) return this.write('claimStamped', worded(texts[ClaimStatus.claimed] ?? CAPTIONS.claimed))
    const face = this.part('claimButton', BtnFace)
    if (ready) face.show(gold ? 'gold' : 'blue', texts[ClaimStatus.ready] ?? CAPTIONS.claim)
    else face.show(go ? 'blue' : 'grey', texts[ClaimStatus.unreached] ?? CAPTIONS[go ? 'go' : 'wait'])
  }

  tapped(): void {
    const { status, claim, go, why = NOT_REACHED } = this.state ?? {}
    if (status === ClaimStatus.ready) claim?.()
    else if (go) go()
    else refuse(worded(why))
  }
}
