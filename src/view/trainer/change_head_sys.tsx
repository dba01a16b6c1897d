import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Avatar, Btn, CellGrid, Pop, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { change_head_unit } from './change_head_unit'
import { type PortraitEntry, portraits, seenPortrait } from './portraits'

export const layout = (
  <Pop width={688} title={['头像', 'Portrait', '프로필 사진']}>
    <row gap={24}>
      <Avatar name="avatar" size={140} />
      <node width={430} height={140}>
        <Txt name="txtName" as="rowTitle" left={0} top={14} width={430} overflow="shrink" />
        <Txt
          name="txtWay"
          as="note"
          role="note"
          left={0}
          top={58}
          width={430}
          height={70}
          overflow="shrink"
        />
      </node>
    </row>
    <CellGrid name="svHeads" cell="change_head_unit" columns={5} maxLength={500} />
    <Btn name="ndOpen" label="txtOpen" kind="gold" click="didClickOpen" />
  </Pop>
)

const USE = 1001013
const UNLOCK = 1001016

/** Chooses the trainer's portrait, among those that the player has and those that can be had. */
export class change_head_sys extends view_base {
  private readonly changing = new Pending(this).untilDiffers(() => this.used)
  private readonly heads = new Choice(this.list('svHeads', change_head_unit), {
    chosen: (portrait) => this.lookAt(portrait),
  })

  override initWidget(): void {
    this.addStateLister(({ id }) => this.showPortraits(id), 'MsgUpdateListRsp')
    this.addStateLister(() => this.showPortraits(this.heads.entry?.cfg.id), 'MsgHeadListRsp')
    this.follow(this.showButton)
    this.showPortraits()
  }

  private get used(): number | undefined {
    return zqx.DataMgr.getDataInst('Role').getRoleData().head
  }

  /** The one just gained is chosen, and in view. */
  private showPortraits(gained?: number): void {
    const all = portraits()
    const at = Math.max(
      0,
      all.findIndex(({ cfg }) => cfg.id === (gained ?? this.used)),
    )
    this.heads.show(all, gained ? at : 0)
    this.heads.mark(at)
    if (all[at]) this.show(all[at])
  }

  private lookAt(portrait: PortraitEntry): void {
    this.show(portrait)
    if (!portrait.red) return
    seenPortrait(portrait.cfg.id)
    this.heads.show(portraits())
  }

  private show({ cfg }: PortraitEntry): void {
    const { getConfigRealStr } = zqx.CodeBase
    this.part('avatar', Avatar).show({ head: cfg.id })
    this.write('txtName', getConfigRealStr(cfg, 'name'))
    this.write('txtWay', getConfigRealStr(cfg, 'getway'))
    this.showButton()
  }

  private showButton(): void {
    if (!this.heads.entry) return
    const { cfg, have } = this.heads.entry
    const price = zqx.CodeBase.getItemDataAtStr(cfg.consume)
    this.write('txtOpen', text(have ? USE : UNLOCK))
    this.shown('ndOpen', cfg.id !== this.used && (have || price.length > 0))
  }

  didClickOpen(): void {
    if (!this.heads.entry) return
    const { cfg, have } = this.heads.entry
    if (!have) return zqx.ViewMgr.showUI('change_headopen_sys', null, 0, { headId: cfg.id })
    this.changing.ask(Proto_MAP.RoleHead.MsgChangeHeadReq, { id: cfg.id })
    seenPortrait(cfg.id)
    this.close()
  }
}
