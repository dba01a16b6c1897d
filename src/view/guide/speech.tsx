import { component, forever, moveBy, type NodeProps, type NodeRecord, RichText, sequence } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Face } from '../../core/component/face'
import { Piece, Rich, Strip, Txt } from '../../core/kit'
import { globals } from '../../global'
import { Config } from '../../tables'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { zqx } from '../../zqx'
import { alignedPoint, flipOf } from './alignment'
import { pointOf } from './holes'

declare module '../../newReducer' {
  interface States {
    partnerInfo: { partner: { job: number }[] }
  }
}

const DIALOG = { width: 640, height: 200 }
/** Room beside the text, and under it. */
const MARGIN = { side: 32, bottom: 28 }
/** The name lies this far from the dialog's side, clear of the speaker. */
const NAME_INSET = 250
const OWN_PICTURE = -1

/** After a reload only the bag knows which one was chosen. */
function heldStarter(): number {
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  const rows = Object.entries(Config('createrole') ?? {})
  return Number(rows.find(([, { cardid }]) => cardBag.some(({ id }) => id === cardid))?.[0] ?? 0)
}

/** A speaker behind a card with their words. A mirrored card has its name at the other side; letters never turn. */
export class Speech extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node name="ndGrilBg">
          <node name="ndGirl">
            <sprite name="spGirl" anchor={[0.5, 0]} width={640} height={640} />
            <node name="ndFace" y={372} width={330} height={375} use={component(Face)} />
          </node>
        </node>
        <node name="ndDialog" anchor={[0, 0]} {...DIALOG}>
          <Piece name="ndDialogBg" is="card" {...DIALOG}>
            <node name="ndTalkAnim" right={110} top={-110} />
            <Strip
              name="ndName"
              is="tooltip"
              left={NAME_INSET}
              top={-34}
              height={60}
              padding={{ left: 26, right: 26, bottom: 4 }}
            >
              <Txt name="txtNpcName" as="rowTitle" role="stressed" dark />
            </Strip>
          </Piece>
          <Rich name="rtContent" anchor={[0, 1]} />
          <Txt
            name="ndTopCon"
            text={['点击继续', 'Tap to continue', '탭하여 계속']}
            as="note"
            role="note"
            right={84}
            bottom={22}
          />
          <node right={52} bottom={40}>
            <Piece name="ndBotCon" is="arrow-down" width={44} height={44} />
          </node>
        </node>
      </node>
    )
  }

  private readonly dialog = this.part('ndDialog')
  private readonly words = this.part('rtContent', RichText)
  private step: GuideStepRow | undefined

  override initWidget(): void {
    this.part('ndBotCon').runAction(forever(sequence(moveBy(0.4, 0, -6), moveBy(0.4, 0, 6))))
    this.words.node.on('size', () => this.fit())
  }

  show(step: GuideStepRow): void {
    this.step = step
    this._setDialog(step)
    this._setGril(step)
    zqx.ViewMgr.notices.renewSoon()
  }

  private _setDialog(step: GuideStepRow): void {
    const { textIfAny } = zqx.CodeBase
    const [chat, speaker] = [textIfAny(step, 'chat'), textIfAny(step, 'npcname')]
    const place = pointOf(step.dialogpos)
    this.dialog.active = !!(chat && step.dialog && place)
    if (!place || !this.dialog.active) return
    const parts = chat.split('|')
    // With several parts there is one for each starter.
    const words = parts[parts.length > 1 ? (globals.selectId ?? heldStarter()) - 1 : 0]
    if (words !== undefined) this.words.string = words
    this.shown('ndName', !!speaker)
    this.write('txtNpcName', speaker)
    for (const mark of ['ndTopCon', 'ndBotCon']) this.shown(mark, !!step.txtclick)
    for (const part of ['ndDialogBg', 'txtNpcName']) this.part(part).scaleX = flipOf(step.dialog)
    this.part('ndTalkAnim').clear()
    if (step.keel) this.part('ndTalkAnim').addChild(zqx.ResMgr.createAnimById(step.keel))
    this.dialog.position = alignedPoint(place, step.dialogwidget)
    this.fit()
  }

  /** The card grows when its words need more room than the step gives them. */
  private fit(): void {
    const { dialogsize = [], talkpos = [], txtclick } = this.step ?? {}
    const [width = DIALOG.width, least = DIALOG.height] = dialogsize
    const [left = 0, top = 0] = talkpos
    this.words.maxWidth = width - left - MARGIN.side
    const height = Math.max(least, top + this.words.node.height + MARGIN.bottom * (txtclick ? 2 : 1))
    const card = this.part('ndDialogBg')
    for (const node of [this.dialog, card]) node.setSize(width, height)
    card.setPosition(width / 2, height / 2)
    this.words.node.setPosition(left, height - top)
  }

  private _setGril({ girl, girlpos, girlpng, girlscale, girlwidget }: GuideStepRow): void {
    const place = pointOf(girlpos)
    this.shown('ndGrilBg', !!(girl && place))
    if (!girl || !place) return
    const scale = (girlscale || 100) / 100
    this.part('ndGirl').setScale(flipOf(girl) * scale, scale)
    this.part('ndGrilBg').position = alignedPoint(place, girlwidget)
    if (girlpng) this.picture('spGirl', `${globals.ResNetPath}guide/${pictureOf(girlpng)}`)
  }
}

function pictureOf(name: string | number): string | number {
  if (Number(name) !== OWN_PICTURE) return name
  return zqx.NewStore.getData('partnerInfo').partner?.[0]?.job === 1 ? 'zhujue1' : 'zhujue2'
}
