/*
 * Holds the fixed parts of the chart view: places for up to eight islands, the lit ways between
 * them, the card about an island and the buttons. `PLACES` sets the order, and the same index
 * names an island and the way that leads to it, so `way3` ends at `island3`. Ways, islands and the
 * card start hidden, and the view that uses the layout has to show those it fills. The click names
 * refer to methods of that view; the two in `Money` are answered by `IslandView`.
 */
import { Banner, Btn, Footer, FullView, Ground, Piece, Rewards, Strip, Txt } from '../../../core/kit'
import { color } from '../../../skin/look'
import { FormationBtn, Money } from '../trim'

export const [TITLE, RULES] = [1003433, 1003533]

/** The room that the islands need; they grow with the sea around them. */
export const CHART = { width: 688, height: 620 }
/** The first few make an arch, so that a short table fills the sea too. */
export const PLACES = [
  [-210, -190],
  [-130, 4],
  [0, 198],
  [130, 4],
  [210, -190],
  [0, -190],
  [-210, 198],
  [210, 198],
] as const

/** Where lights mark the way from one island to the next. */
const STEPS = [0.35, 0.5, 0.65]

/**
 * Each light lies on the line between two neighbours in `PLACES`. For `way1`, from (-210, -190) to
 * (-130, 4), a share of 0.35 gives x = -130 * 0.35 - 210 * 0.65 = -182 and y = 4 * 0.35 - 190 *
 * 0.65 = -122.1. As `slice(1)` drops the first place, `PLACES[at]` is the one before the way's
 * end. An island's picture is 246 wide, so at x = 210 it reaches 333, inside half of `CHART`'s
 * width, 344.
 */
export const CHART_LAYOUT = (
  <FullView toFoot title={TITLE} help="didClickDescribe" back="didClickClose">
    <Money top={0}>
      <Strip is="pill" height={44} gap={10} padding={{ left: -8, right: 20 }}>
        <sprite name="spMood" width={44} height={44} />
        <Txt text={['心情', 'Mood', '기분']} as="label" role="note" dark />
        <Txt name="txtMood" as="count" dark />
      </Strip>
    </Money>
    <node name="ndSea" left={0} right={0} top={58} bottom={390}>
      <mask left={8} right={8} top={8} bottom={8}>
        <Ground is="sea-chart" />
      </mask>
      <Piece is="banner-rim" cover />
      <node name="ndChart">
        {PLACES.slice(1).map(([x, y], at) => (
          <node name={`way${at + 1}`} hidden>
            {STEPS.map((share) => (
              <Piece
                is="glow"
                x={x * share + PLACES[at]![0] * (1 - share)}
                y={y * share + PLACES[at]![1] * (1 - share)}
                width={40}
                height={40}
              />
            ))}
          </node>
        ))}
        {PLACES.map(([x, y], at) => (
          <prefab is="varrowenIslands_island_unit" name={`island${at}`} x={x} y={y} hidden />
        ))}
      </node>
    </node>
    <Piece name="ndInfo" is="card" left={0} right={0} bottom={134} height={246} hidden>
      <Banner wash="water" focus="middle" left={14} top={14} width={264} height={212}>
        <sprite name="spIsland" width={252} height={168} />
      </Banner>
      <Txt name="txtName" as="popupTitle" left={296} right={20} top={18} height={46} overflow="shrink" />
      <Txt name="txtPower" as="label" role="note" left={296} top={66} />
      <Txt text={['可能获得', 'You may find', '획득 가능']} as="note" role="note" left={296} top={102} />
      <Rewards name="rewards" size={84} left={294} right={20} top={134} />
    </Piece>
    <Footer left={-16} right={-16} bottom={-16} height={142}>
      <row centerY={-8} gap={16}>
        <FormationBtn click="didClickBu" />
        <Btn name="btnSweep" as="wide" width={210} text={['扫荡', 'Skip', '소탕']} click="didClickSweeping" />
        <Btn name="btnProbe" as="wide" kind="gold" width={346} click="didClickBatttle">
          <row y={5} gap={14}>
            <Txt text={['探索', 'Explore', '탐험']} as="wideButton" dark outline={color.goldRim} />
            <Strip is="pill" height={48} gap={6} padding={{ left: 6, right: 16 }}>
              <sprite name="spCost" width={40} height={40} />
              <Txt name="txtCost" as="count" size={26} />
            </Strip>
          </row>
        </Btn>
      </row>
    </Footer>
  </FullView>
)
