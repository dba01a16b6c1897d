import { component, Node, ParticleSystem, Sprite } from '#engine'
import { ToPageEdges } from '../../core/component/page_edges'
import { globals } from '../../global'
import { Config } from '../../tables'
import type { Drifting, WeatherRow } from '../../tables/rows/weather'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { fireflies, rain } from './falling'

/** Width of a background panel; three of them follow each other across the window. */
const maxWidth = 720
/** Pixels per second. */
const BACKGROUND_SPEED = 100
/** The value of `particle` for these; any other is rain. */
const FIREFLIES = 1001

/** How far from the middle drifting things appear and vanish. */
const APPEARS = 400
const VANISHES = 500
const CLOUD_RETURNS = 1000

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndBackground" cover hidden use={component(ToPageEdges)}>
      {[-maxWidth, 0, maxWidth].map((x) => (
        <sprite width={maxWidth} top={0} bottom={0} x={x} />
      ))}
    </node>
    <node name="ndSun" right={0} top={60} scale={5} opacity={90} hidden />
    <node name="ndFlying" />
    <particles name="particles" hidden />
  </node>
)

/** The weather over the map, with its sound. It takes no touches. */
export class weather_effect_sys extends view_base {
  private readonly ndBackground = this.part('ndBackground')
  private readonly ndSun = this.part('ndSun')
  private readonly ndFlying = this.part('ndFlying')
  private readonly particles = this.part('particles', ParticleSystem)
  private readonly clouds: Sprite[] = []
  private sand: Sprite | undefined
  private weatherId: number | undefined
  private weather: Partial<WeatherRow> = {}
  private sandSpeed = 0

  override initWidget(): void {
    this.addStateLister(() => this._setWeatherData(), 'MsgWeatherInfoRsp')
    this._setWeatherData()
  }

  override onEnable(): void {
    super.onEnable()
    this._playMusic()
  }

  override onDisable(): void {
    super.onDisable()
    zqx.SoundMgr.cleanOldWeather()
  }

  _setWeatherData(): void {
    const { id } = zqx.NewStore.getData('WeatherData')
    if (id === this.weatherId) return
    this.weatherId = id
    const row = id ? Config('weather')?.[id] : {}
    if (!row) console.error('There is no weather', id)
    this.weather = row ?? {}
    // Some scenes hide the weather, and then nobody hears it.
    if (this.node.activeInHierarchy) this._playMusic()
    this.showBackground()
    this.showParticles()
    this._setWeatherRandom()
    this.showClouds()
    this.showSun()
  }

  _playMusic(): void {
    const [sound] = this.weather.music ?? []
    if (sound) zqx.SoundMgr.playMusicByPath(sound)
    else zqx.SoundMgr.cleanOldWeather()
  }

  private showBackground(): void {
    const { background } = this.weather
    this.ndBackground.active = !!background
    if (!background) return
    for (const panel of this.ndBackground.children) this.showPicture(panel.getComponent(Sprite)!, background)
  }

  private showParticles(): void {
    const { particle } = this.weather
    this.particles.node.active = !!particle
    if (particle) this.particles.effect = particle === FIREFLIES ? fireflies : rain
  }

  private showSun(): void {
    const { anime } = this.weather
    this.ndSun.clear()
    this.ndSun.active = !!anime
    if (anime) this.ndSun.addChild(zqx.ResMgr.createAnimById(anime))
  }

  // What the wind carries

  /** Another one each time it has crossed the window. */
  _setWeatherRandom(): void {
    const { sandflutter = [] } = this.weather
    const next = sandflutter[Math.floor(Math.random() * sandflutter.length)]
    if (this.sand) this.sand.node.active = !!next
    if (!next) return
    this.sand ??= this.addFlying('sand')
    this.sandSpeed = next.speed
    this.send(this.sand, next)
  }

  private showClouds(): void {
    const { cloudflutter = [] } = this.weather
    for (const [i, cloud] of cloudflutter.entries()) {
      this.clouds[i] ??= this.addFlying('cloud')
      this.send(this.clouds[i], cloud)
    }
    for (const [i, { node }] of this.clouds.entries()) node.active = i < cloudflutter.length
  }

  private addFlying(name: string): Sprite {
    const node = new Node(name)
    this.ndFlying.addChild(node)
    return node.addComponent(Sprite)
  }

  private send(sprite: Sprite, { path, scale, y }: Drifting): void {
    const { node } = sprite
    node.setScale(scale / 100, scale / 100)
    node.setPosition(-APPEARS, y)
    this.showPicture(sprite, path, () => {
      node.x = -Math.max(APPEARS, beyond(node))
    })
  }

  private showPicture(sprite: Sprite, path: string, shown?: () => void): void {
    this.autoSetSprite(sprite, `${globals.ResNetPath}weather/${path}`, shown, false, true)
  }

  // Every frame

  override update(dt: number): void {
    const { background, cloudflutter } = this.weather
    if (background) for (const panel of this.ndBackground.children) this.scroll(panel, dt)
    if (this.sand?.node.active) {
      this.sand.node.x += this.sandSpeed * dt
      if (this.sand.node.x > Math.max(VANISHES, beyond(this.sand.node))) this._setWeatherRandom()
    }
    // All clouds go with the last one's wind.
    const wind = cloudflutter?.at(-1)?.speed
    if (wind) for (const { node } of this.clouds) this.drift(node, wind * dt)
  }

  private scroll(panel: Node, dt: number): void {
    const x = panel.x + BACKGROUND_SPEED * dt
    panel.x = x > 1.5 * maxWidth ? x - 3 * maxWidth : x
  }

  private drift(cloud: Node, way: number): void {
    const x = cloud.x + way
    cloud.x = x > Math.max(VANISHES, beyond(cloud)) ? -Math.max(CLOUD_RETURNS, beyond(cloud)) : x
  }
}

/** How far from the middle a thing is out of the window. */
const beyond = ({ width, scaleX }: Node) => (globals.WinSize.width + width * scaleX) / 2
