import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { AnimHolder, Piece, pressable } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { SLOTS } from '../../mgrs/code_base/teams'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { cave_challengeTeam_unit } from '../common/cave_challengeTeam_unit'
import { zelmora_spriteItem_unit } from './zelmora_spriteItem_unit'

const BATTLE_TEAM = 1
const WEATHER_WAY = 20

const teamNumber = () => roleData().defaultteam || 1

/** The default battle team; `health` goes by the places of its formation. */
export function membersWith(health: readonly number[]) {
  const { getTeamFunc, getTeamFollowFunc } = zqx.CodeBase
  const fromZero = teamNumber() - 1
  const stand = getTeamFollowFunc(BATTLE_TEAM, fromZero)?.stand ?? []
  return (getTeamFunc(BATTLE_TEAM, fromZero) ?? []).flatMap((item) =>
    item ? { item, curHp: health[stand.indexOf(item.uid)] } : [],
  )
}

/** The bar over a nest's grid: the team with its health, and the weather. */
export class NestTeam extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="tooltip" width={688} height={116} {...props}>
        <prefab is="cave_challengeTeam_unit" name="number" left={4} centerY={0} />
        <row left={90} centerY={0} gap={3}>
          {SLOTS.map((slot) => (
            <prefab is="zelmora_spriteItem_unit" name={`member${slot}`} />
          ))}
        </row>
        <node
          name="btnWeather"
          width={80}
          height={88}
          right={8}
          centerY={2}
          use={pressable('didClickWeather')}
        >
          <AnimHolder name="weather" scale={0.42} />
        </node>
      </Piece>
    )
  }

  private weatherId: number | undefined

  override initWidget(): void {
    const number = this.part('number', cave_challengeTeam_unit)
    number.setData({ teamIndex: teamNumber(), click() {} })
    number.onTap(undefined)
    this.show([])
    this.follow(this.showWeather)
  }

  show(health: readonly number[]): void {
    const members = membersWith(health)
    for (const slot of SLOTS) this.part(`member${slot}`, zelmora_spriteItem_unit).setData(members[slot])
  }

  didClickWeather(): void {
    zqx.CodeBase.openDesignatedUI(WEATHER_WAY, { weatherId: this.weatherId })
  }

  private showWeather(): void {
    const { id } = zqx.NewStore.getData('WeatherData')
    const row = Config('weather')?.[id ?? 0]
    this.shown('btnWeather', !!row)
    if (row && id !== this.weatherId) this.part('weather', AnimHolder).play(row.res, 0)
    this.weatherId = id
  }
}
