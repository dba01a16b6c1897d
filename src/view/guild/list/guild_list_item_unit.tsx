import { BaseComponent } from '../../../core/component/base_component'
import { Btn, BtnFace, Piece, Txt } from '../../../core/kit'
import { hasGuild } from '../../../mgrs/code_base/guild'
import { oneLine } from '../../../mgrs/code_base/players_words'
import { refuse, tell, text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { emblemOf, type Guild, headCount, IN_A_GUILD, isFull } from '../guild_facts'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player applies to the guild of that name. */
    guild_btnAdd: string
  }
}

const LINE = { left: 136, height: 32, valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="row" width={688} height={156}>
    <sprite name="spEmblem" left={12} top={8} width={112} height={112} />
    <Txt name="txtLevel" as="label" role="stressed" left={12} top={110} width={112} align="center" />
    <Txt name="txtName" as="rowTitle" {...LINE} right={200} top={16} height={36} />
    <Txt name="txtOwner" as="note" role="note" {...LINE} right={200} top={52} />
    <Txt name="txtDeclaration" as="note" {...LINE} right={200} top={84} height={56} valign="top" />
    <Txt
      name="txtMembers"
      as="note"
      role="note"
      right={18}
      top={24}
      width={168}
      height={32}
      align="center"
      overflow="shrink"
    />
    <Btn name="btnApply" label="txtApply" as="small" width={168} right={18} top={64} click="clickApply" />
  </Piece>
)

const MOST_APPLICATIONS = 3
const [LEADER, DECLARATION, MEMBERS, TOO_MANY] = [1002723, 1002724, 1002725, 1002729]
const FACES = {
  open: { caption: 1002726, refusal: 0 },
  applied: { caption: 1001483, refusal: 1003073 },
  full: { caption: 1002727, refusal: 1003074 },
}

interface Listed {
  cfg: Guild
  /** The player's applications that wait. */
  isreqNum: number
}

const faceOf = (guild: Guild) => FACES[isFull(guild) ? 'full' : guild.isreq ? 'applied' : 'open']

/** A guild in the list, and the way to apply. */
export class guild_list_item_unit extends BaseComponent {
  readonly wide = true
  private entry!: Listed

  initData(_index: number, entry: Listed): void {
    const { cfg } = entry
    const { caption, refusal } = faceOf(cfg)
    this.entry = entry
    this.picture('spEmblem', emblemOf(cfg.lv))
    this.write('txtLevel', `Lv.${cfg.lv}`)
    this.write('txtName', oneLine(cfg.name))
    this.write('txtOwner', text(LEADER) + cfg.owner)
    this.write('txtDeclaration', text(DECLARATION) + oneLine(cfg.declar))
    this.write('txtMembers', text(MEMBERS) + headCount(cfg))
    this.part('btnApply', BtnFace).show(refusal ? 'grey' : 'blue', caption)
  }

  clickApply(): void {
    const { cfg, isreqNum } = this.entry
    const refusal = hasGuild() ? IN_A_GUILD : faceOf(cfg).refusal
    if (refusal) refuse(refusal)
    else if (isreqNum >= MOST_APPLICATIONS) tell(TOO_MANY)
    else zqx.NewStore.triggerDesignListener('guild_btnAdd', cfg.name)
  }
}
