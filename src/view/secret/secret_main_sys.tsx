import { Pending } from '../../core/component/pending'
import { getItemPath } from '../../core/component/picture_paths'
import { tagPrice } from '../../core/component/prices'
import {
  AnimHolder,
  Banner,
  Btn,
  CostBtn,
  Footer,
  FullView,
  Gauge,
  List,
  Piece,
  Rich,
  Strip,
  Txt,
} from '../../core/kit'
import { DIAMONDS, lang } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { heldOf } from '../../mgrs/code_base/items'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { color } from '../../skin/look'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { LandItem, moodBonus, POINTS } from './land'
import { secret_main_unit } from './secret_main_unit'

const HEARTS = [1, 2, 3, 4, 5]

export const layout = (
  <FullView
    title={['秘境', 'Secret land', '비경']}
    help="didClickHelp"
    fields={{ closeUIBase: true }}
    beside={
      <Footer height={142}>
        <Btn
          text={['装备图鉴', 'Gear codex', '장비 도감']}
          left={24}
          bottom={20}
          width={220}
          click="didClickBook"
        />
        <row right={24} bottom={14} gap={10}>
          <Txt name="txtFree" text={['换一批', 'New lands', '새 목록']} as="label" dark />
          <Strip name="ndPrice" is="pill" height={48} gap={6} padding={{ left: 6, right: 16 }}>
            <sprite name="spPrice" width={40} height={40} />
            <Txt name="txtPrice" as="count" dark />
          </Strip>
          <Btn name="btnRefresh" label="txtRefresh" as="wide" width={280} pays click="didClickRefresh" />
        </row>
      </Footer>
    }
  >
    <Banner name="banner" top={0} height={228} wash="wind" hero="moth" things={['key-2', 'chest-2']}>
      <row left={24} bottom={18} gap={6}>
        <sprite name="spPoints" width={48} height={48} />
        <Gauge name="points" width={280} />
      </row>
    </Banner>
    <Piece is="card" left={0} right={0} top={234} height={176}>
      <Txt text={['心情', 'Mood', '기분']} as="rowTitle" left={28} top={20} />
      <row left={24} top={62} gap={4}>
        {HEARTS.map((heart) => (
          <Piece name={`heart${heart}`} is="cur-friend" width={52} height={52} />
        ))}
      </row>
      <Rich name="rtBonus" as="label" left={28} top={120} />
      <node left={200} top={40}>
        <AnimHolder name="sparks" />
        <Txt name="txtMoodUp" as="popupTitle" role="enough" dark hidden />
      </node>
      <column right={22} centerY={2} gap={8}>
        <CostBtn name="btnCoins" as="small" width={310} text={['碰碰运气', 'Try your luck', '운에 맡기기']} />
        <CostBtn
          name="btnDiamonds"
          as="small"
          width={310}
          text={['好好款待', 'Treat yourself', '제대로 즐기기']}
        />
      </column>
    </Piece>
    <List name="lands" cell="secret_main_unit" gap={6} left={0} right={0} top={416} bottom={128} />
  </FullView>
)

const COINS = 2
const [BY_COINS, BY_DIAMONDS] = [1, 2]
const FREE_REFRESHES = 44
const [COIN_PRICE, DIAMOND_PRICE, REFRESH_ITEM] = [10331, 10332, 10346]
const BOOK_WAY = 95
const MOOD_UP = 10068
/** Seconds in which one press holds back the next. */
const GUARD = 1

const [FREE, REFRESH, NONE] = [1001102, 1001103, 1002569]
const [BONUS, BEST_MOOD] = [1003088, 1003548]
const [HELP_TITLE, HELP] = [1003099, 1003100]
/** By the trainer's degree. */
const HEADINGS = [
  [1003091, 1003094],
  [1003092, 1003095],
  [1003093, 1003565],
]

const moodLevel = () => zqx.NewStore.getData('AdventurelandList').feel?.[0] ?? 0

/** The secret lands on offer, and the mood that raises their rates. */
export class secret_main_sys extends view_base {
  private readonly asking = new Pending(this)
  private justPressed = false
  /** Diamonds for the next refresh. */
  private refreshPrice = 0

  override initWidget(): void {
    const [title, line] = HEADINGS[(roleData().trainerlv ?? 1) - 1] ?? HEADINGS.at(-1)!
    this.part('banner', Banner).show({ title, line })
    this.picture('spPoints', getItemPath(LandItem.point))
    this.offerRenewal('btnCoins', BY_COINS, { id: COINS, count: configNumber(COIN_PRICE) })
    this.offerRenewal('btnDiamonds', BY_DIAMONDS, { id: DIAMONDS, count: configNumber(DIAMOND_PRICE) })
    this.follow(this.showLands)
    this.addStateLister(() => this.list('lands', secret_main_unit).setIndex(0), 'MsgRefreshLandListRsp')
    this.follow(this.showMood)
    this.follow(this.showCounts)
    this.addStateLister(({ result }) => result && this.cheer(), 'MsgRenewFeelingRsp')
  }

  didClickRefresh(): void {
    if (zqx.CodeBase.itemEnough({ id: DIAMONDS, count: this.refreshPrice, showpop: true }) && this.press())
      this.asking.ask(Proto_MAP.Adventureland.MsgRefreshLandListReq)
  }

  didClickBook(): void {
    zqx.CodeBase.openDesignatedUI(BOOK_WAY)
  }

  didClickHelp(): void {
    openRules(HELP_TITLE, HELP)
  }

  private offerRenewal(name: string, type: number, price: { id: number; count: number }): void {
    const button = this.part(name, CostBtn)
    const renew = () => {
      if (moodLevel() >= HEARTS.length) tell(BEST_MOOD)
      else if (this.press() && button.cost.check())
        this.asking.ask(Proto_MAP.Adventureland.MsgRenewFeelingReq, { type })
    }
    button.show(price, renew, renew)
  }

  private press(): boolean {
    if (this.justPressed) {
      refuse(lang.ClickOver)
      return false
    }
    this.justPressed = true
    this.delayFunction(() => {
      this.justPressed = false
    }, GUARD)
    return true
  }

  private showLands(): void {
    this.list('lands', secret_main_unit).showItem(zqx.NewStore.getData('AdventurelandList').landList)
  }

  private showMood(): void {
    const [level, bonus] = [moodLevel(), moodBonus()]
    for (const heart of HEARTS) {
      const node = this.part(`heart${heart}`)
      node.color = heart <= level ? 0xffffff : color.ink
      node.opacity = heart <= level ? 255 : 60
    }
    this.write('rtBonus', text(BONUS, bonus ? `+${bonus}%` : text(NONE)))
    for (const name of ['btnCoins', 'btnDiamonds'])
      this.part(name, CostBtn).face.show(level < HEARTS.length ? 'blue' : 'grey')
  }

  private cheer(): void {
    this.write('txtMoodUp', `+${moodBonus()}%`)
    this.shown('txtMoodUp', true)
    this.part('sparks', AnimHolder).play(MOOD_UP, 1)
    this.delayFunction(() => this.shown('txtMoodUp', false), 1)
  }

  private showCounts(): void {
    const { getOneTypeCount, getCountCfgData } = zqx.CodeBase
    const { today = 0, todayall = 0 } = getOneTypeCount(POINTS) ?? {}
    this.part('points', Gauge).show(today, todayall || 1, `${today}/${todayall}`)

    const free = usesLeft(FREE_REFRESHES)
    const item = configNumber(REFRESH_ITEM)
    const held = heldOf(item)
    this.refreshPrice = free > 0 || held ? 0 : (getCountCfgData(FREE_REFRESHES).costNum ?? 0)
    tagPrice(this.part('ndPrice'), true, `${this.refreshPrice}`)
    this.write('txtRefresh', free > 0 ? `${text(FREE)}x${free}` : text(REFRESH))
    this.shown('txtFree', free > 0)
    this.shown('ndPrice', free <= 0)
    this.picture('spPrice', getItemPath(held ? item : DIAMONDS))
    this.write('txtPrice', `x${held || this.refreshPrice}`)
  }
}
