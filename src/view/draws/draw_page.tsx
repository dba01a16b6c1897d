import type { Content, NodeRecord } from '#engine'
import { Banner, type BannerProps, type BtnProps, type Caption, RoundBtn, TimeLeft } from '../../core/kit'
import type { PieceName } from '../../skin/piece'
import { DrawButtons, type DrawButtonsProps } from './draw_buttons'

const DOORS = {
  prizes: ['icon-gift', ['奖品', 'Prizes', '경품']],
  ranking: ['icon-rank', ['排行', 'Ranking', '랭킹']],
  rules: ['icon-quest', ['规则', 'Rules', '규칙']],
} satisfies Record<string, [PieceName, Caption]>

/** A round way from a draw's stage to one of its pop-ups. */
export function DrawDoor({ to, click }: { to: keyof typeof DOORS; click: BtnProps['click'] }): NodeRecord {
  const [icon, text] = DOORS[to]
  return <RoundBtn icon={icon} text={text} click={click} size={84} />
}

interface DrawLayoutProps
  extends DrawButtonsProps,
    Pick<BannerProps, 'wash' | 'hero' | 'things' | 'title' | 'line'> {
  /** Stands on the banner, around its middle. */
  stage?: Content
  /** `DrawDoor`s, down the right edge. */
  doors?: Content
  /** The height of the children's room, between banner and buttons. */
  between?: number
  /** False for a page with buttons of its own, or none; the children's room then reaches the foot. */
  buttons?: boolean
  children?: Content
}

/** A page among the draws: the `Banner` "banner" with the `TimeLeft` "time", and the `DrawButtons` "draws". */
export function DrawLayout({
  stage,
  doors,
  between = 0,
  buttons = true,
  one,
  ten,
  children,
  ...look
}: DrawLayoutProps): NodeRecord {
  const foot = buttons ? 106 : 0
  return (
    <node left={0} right={0} top={0} bottom={0}>
      <Banner name="banner" {...look} focus="middle" top={0} bottom={foot + (between && between + 10)}>
        {stage}
        <TimeLeft name="time" left={30} bottom={26} />
        <column right={24} top={24} gap={10}>
          {doors}
        </column>
      </Banner>
      <node left={0} right={0} bottom={foot} height={between}>
        {children}
      </node>
      {buttons && <DrawButtons name="draws" centerX={0} bottom={0} one={one} ten={ten} />}
    </node>
  )
}
