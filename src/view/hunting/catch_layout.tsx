import {
  Btn,
  Footer,
  FullView,
  List,
  Panel,
  Piece,
  Purse,
  pressable,
  RoundBtn,
  Strip,
  Txt,
} from '../../core/kit'
import { color } from '../../skin/look'
import { CatchScene, QUARRY } from '../common/catch_scene'
import { LuckBar } from './luck_bar'
import { PoolStrip } from './pool_strip'

/** From the field's middle: the button of the caught creatures. */
export const BAG = { x: -296, y: 110 }

export const CATCH_LAYOUT = (
  <FullView toFoot back="didClickClose" help="didClickOpenItem">
    <node left={-16} right={-16} top={-18} bottom={116}>
      <CatchScene name="scene" cover />
      <node name="ndHint" x={QUARRY.x} y={QUARRY.y - 30} hidden>
        <Piece is="glow" width={300} height={300} />
        <Piece is="icon-creature" y={50} scale={1.4} color={color.ink} opacity={130} />
        <Strip is="pill" height={52} y={-50} padding={{ left: 22, right: 22 }}>
          <Txt
            text={['寻找野生精灵吧', 'Search for a wild creature', '야생 정령을 찾아보세요']}
            as="label"
            dark
          />
        </Strip>
        <Piece is="stat-arrow" y={-110} width={52} height={52} rotation={90} />
      </node>
      <Piece name="ndMissed" is="ribbon" x={QUARRY.x + 4} y={QUARRY.y - 140} width={400} hidden>
        <Txt text={['它挣脱了！', 'It broke free!', '빠져나갔어요!']} as="rowTitle" dark y={8} />
      </Piece>
      <LuckBar name="luck" x={304} y={20} />
      <RoundBtn icon="icon-bag" text={['已捕捉', 'Caught', '포획']} click="didClickIsShowBag" {...BAG}>
        <Piece name="ndArrow" is="arrow-up" width={40} height={40} x={52} y={6} rotation={90} />
      </RoundBtn>
      <sprite name="spCatch" width={96} height={96} hidden />
    </node>
    <row top={0} gap={20}>
      <Purse name="tickets" currency={0} />
      <Purse is="cur-coin" currency={2} />
      <Purse is="cur-diamond" currency={1} />
    </row>
    <PoolStrip name="pool" centerX={0} top={54} />
    <Panel is="card" centerX={0} bottom={130} padding={{ left: 20, right: 20, top: 18, bottom: 4 }}>
      <List
        name="balls"
        cell="hunting_spriteBalls_unit"
        direction="horizontal"
        width={148}
        height={160}
        gap={8}
        maxLength={640}
        enterAnim={false}
      />
    </Panel>
    <Footer left={-16} right={-16} bottom={-16} height={142}>
      <row centerY={-8} gap={16}>
        <Btn name="btnAuto" label="txtAuto" as="wide" width={260} click="didClickOneGet" />
        <Btn name="btnSearch" as="wide" kind="gold" width={400} pays click="didClickChangeOne">
          <row y={5} gap={16}>
            <Txt text={['寻找', 'Search', '탐색']} as="wideButton" dark outline={color.goldRim} />
            <Strip is="pill" height={48} gap={8} padding={{ left: 6, right: 16 }}>
              <sprite name="spPrice" width={40} height={40} />
              <Txt name="txtPrice" as="count" size={26} />
            </Strip>
          </row>
        </Btn>
      </row>
    </Footer>
    <node name="ndBag" left={-16} right={-16} top={-116} bottom={-16} hidden>
      <node name="ndBagMask" cover use={pressable('didClickIsShowBag', { clickDelay: 0 })} />
      <Panel is="card" x={20} y={70} gap={12} padding={24} use={{ type: 'block' }}>
        <Txt text={['本次捕捉', 'Caught on this visit', '이번에 잡은 정령']} as="rowTitle" />
        <List
          name="caught"
          cell="hunting_bagItem_unit"
          columns={4}
          width={452}
          height={104}
          maxLength={336}
        />
      </Panel>
    </node>
  </FullView>
)
