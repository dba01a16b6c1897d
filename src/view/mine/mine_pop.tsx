import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, List, Piece, Pop, painted, spoken, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { mine_middle_item_unit } from './mine_middle_item_unit'
import { mine_top_title_item_unit } from './mine_top_title_item_unit'
import { askForMines, hearReward, isRewardReady, minedTime } from './mining'

const TABS = [1, 2, 3]

export const layout = (
  <Pop title={['矿山', 'Mines', '광산']} width={688} gap={16}>
    <row gap={10} padding={{ top: 12 }}>
      {TABS.map((id) => (
        <prefab is="mine_top_title_item_unit" name={`tab${id}`} />
      ))}
    </row>
    <List
      name="mines"
      cell="mine_middle_item_unit"
      width={608}
      height={448}
      gap={8}
      empty={['这里还没有矿洞', 'No mines here yet', '아직 광산이 없습니다']}
    />
    <node width={608} height={116} use={painted('inset')}>
      <Piece is="icon-clock" left={16} centerY={0} width={56} height={56} />
      <Txt name="txtTime" as="label" left={84} right={220} height={64} valign="center" overflow="shrink" />
      <node name="ndReady" x={192} scale={0.9} />
      <Btn name="btnReward" text={['领取', 'Collect', '받기']} width={192} x={192} click="didClickReward" />
    </node>
  </Pop>
)

const FIRST_TAB = 1002904
const MINED_FOR = 1002920
const READY_ANIMATION = 10038
const OVERLAY = 'mine_sceneMap_sys'

const NOT_MINING = ['先去占领一条矿脉吧', 'Seize a vein first', '먼저 광맥을 점령하세요'] as const
const TOO_SOON = [
  '每开采一分钟可以领取一次',
  'There’s more after each minute of mining',
  '1분 채굴할 때마다 받을 수 있습니다',
] as const

const depthOf = (mineId = 0) => Config('mine')?.[mineId]?.needworld

/** The mines by depth, and the reward of the mining under way. */
export class mine_pop extends view_base {
  private readonly collecting = new Pending(this)
  private readonly tabs = new Choice(
    TABS.map((id) => this.part(`tab${id}`, mine_top_title_item_unit)),
    { chosen: () => this.drawMines() },
  )
  private answered = false

  override initWidget(): void {
    const { trainerlv = 1 } = roleData()
    this.tabs.show(TABS.map((id) => ({ id, title: FIRST_TAB + id - 1, locked: trainerlv < id })))
    this.tabs.mark((depthOf(zqx.NewStore.getData('MineList').mineId) ?? 1) - 1)
    this.part('ndReady').addChild(zqx.ResMgr.createAnimById(READY_ANIMATION))
    this.addStateLister(({ mineId }) => this.hearMines(mineId), 'MsgMineGetListRsp')
    this.addStateLister(({ index }) => this.tabs.choose(index - 1), 'su_btnTitle')
    this.addStateLister(hearReward, 'MsgMineGetRewardRsp')
    this.addStateLister(() => this.enter(), 'MsgMineGetInfoRsp')
    this.drawMines()
    this.drawReward()
    this.schedule(this.drawReward, 1)
    askForMines()
  }

  /** The first answer leads to the tab where the trainer is mining. */
  private hearMines(mineId: number | undefined): void {
    const depth = depthOf(mineId)
    if (!this.answered && depth) zqx.NewStore.triggerDesignListener('su_btnTitle', { index: depth })
    this.answered = true
    this.drawMines()
    this.drawReward()
  }

  private drawMines(): void {
    const { list = [] } = zqx.NewStore.getData('MineList')
    const mines = list.flatMap((cfg) => {
      const item = Config('mine')?.[cfg.id]
      return item && item.needworld === this.tabs.entry?.id ? [{ item, cfg }] : []
    })
    this.list('mines', mine_middle_item_unit).showItem(mines.sort((a, b) => a.item.level - b.item.level))
  }

  private readonly drawReward = (): void => {
    const mined = minedTime()
    const time = mined === undefined ? '-----' : zqx.CodeBase.getTimeToChinese(mined)
    this.write('txtTime', mined === undefined ? time : `${text(MINED_FOR)} ${time}`)
    this.shown('ndReady', isRewardReady())
    this.part('btnReward', BtnFace).show(isRewardReady() ? 'gold' : 'grey')
  }

  didClickReward(): void {
    if (isRewardReady()) this.collecting.ask(Proto_MAP.ZuvoMine.MsgMineGetRewardReq)
    else tell(spoken(minedTime() === undefined ? NOT_MINING : TOO_SOON))
  }

  private enter(): void {
    const scene = zqx.NewStore.getData('MineInfo').item?.cjid
    if (!scene) return
    const isThere = scene === zqx.SceneMgr.getCurMapId()
    zqx.ViewMgr.closeAllUI(isThere ? [OVERLAY] : undefined)
    zqx.ViewMgr.closeUI('adventure_entrance_sys')
    if (!isThere) zqx.SceneMgr.enterScene(scene)
  }
}
