import { type Button, component, copyNode, EditBox, Label, type Node } from '#engine'
import { ColorId, colorEnum } from '../../core/component/color_enum'
import { Btn, Field, FullView, Piece, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { gmCommands, sendGm } from './commands'

/** The later colours show by their number alone. */
const COLOR_NAMES = Object.fromEntries(
  Object.entries(ColorId).flatMap(([name, id]) => (id <= ColorId.xiaobiaotizi ? [[id, name]] : [])),
)

const COLUMNS = { width: 688, columns: 2, gap: [16, 12], padding: 12 } as const

export const layout = (
  <FullView title={['GM指令', 'Game master', 'GM 명령어']} back="didclickCloseBtn">
    <node name="ndAlign" cover>
      <scroll left={0} right={0} top={0} bottom={196}>
        <grid name="content" {...COLUMNS}>
          <Btn name="button" label="txtName" width={324} click="clickBtn" hidden />
        </grid>
      </scroll>
      <Field
        name="editBox"
        placeholder={['GM指令输入：', 'Command:', '명령어:']}
        width={688}
        maxLength={500}
        bottom={108}
        centerX={0}
      />
      <row gap={28} bottom={8} centerX={0}>
        <Btn text={['关 闭', 'Close', '닫기']} click="didclickCloseBtn" />
        <Btn text={['发 送', 'Send', '보내기']} kind="gold" click="didclickSendBtn" />
      </row>
    </node>
    <Piece name="ndText" is="card" cover hidden>
      <scroll left={12} right={12} top={12} bottom={12}>
        <grid name="ndTexts" {...COLUMNS} width={664}>
          <Txt name="txtText" as="rowTitle" width={300} use={component(colorEnum)} hidden />
        </grid>
      </scroll>
    </Piece>
  </FullView>
)

/** Sends commands to a test server, ready-made or typed; with `isText` it shows the colours of texts. */
export class gm_sys extends view_base {
  private readonly editBox = this.part('editBox', EditBox)
  private isText = false

  override initData(data?: { isText?: boolean }): void {
    this.isText = data?.isText === true
  }

  override initWidget(): void {
    this.shown('ndAlign', !this.isText)
    this.shown('ndText', this.isText)
    if (this.isText) this.showColors()
    else this.showCommands()
  }

  clickBtn({ node }: Button): void {
    const { gmStr, action, close } = gmCommands[node.tag]!
    if (gmStr === undefined) return action?.(this.editBox.string)
    sendGm(gmStr)
    if (close) this.close()
  }

  didclickSendBtn(): void {
    if (this.editBox.string) sendGm(this.editBox.string)
  }

  didclickCloseBtn(): void {
    this.close()
  }

  private showCommands(): void {
    for (const [place, { name }] of gmCommands.entries()) {
      const button = this.copy(this.part('button'))
      button.tag = place
      button.find(({ name }) => name === 'txtName')!.getComponent(Label)!.string = name
    }
  }

  private showColors(): void {
    for (const id of Object.keys(Config('color') ?? {}).map(Number)) {
      const text = this.copy(this.part('txtText'))
      text.getComponent(Label)!.string = id in COLOR_NAMES ? `${id}: ${COLOR_NAMES[id]}` : String(id)
      text.getComponent(colorEnum)!.colorId = id
    }
  }

  private copy(template: Node): Node {
    const copy = copyNode(template)
    copy.active = true
    template.parent!.addChild(copy)
    return copy
  }
}
