import { type FingerEvent, Label, type Node, Sprite, type Vec2 } from '#engine'
import { imageOfTrainer } from '../core/component/picture_paths'
import { Piece, Txt } from '../core/kit'
import { globals, SceneKind } from '../global'
import { textColor } from '../skin/look'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { bringFollower, type entity_follow } from './entity_follow'
import { entity_playerAction, type TrainerData } from './entity_playerAction'

declare module '../newStore' {
  interface DesignEvents {
    /** Another player's figure was tapped. */
    clickOtherRole: { data: TrainerData | undefined }
  }
}

const SCALE = 0.75
/** How fast the figure's clips play, in percent. */
const PACE = 80
/** Makes up for the scales of the figure and of the map, so that letters have their own size. */
const LETTERS = 1 / (2 * SCALE)

/** Scenes where creatures follow. */
const FOLLOWED: readonly number[] = [SceneKind.city, SceneKind.field]

/** Where the arrows of the direction pad lead, from 1. */
const ARROWS: Record<number, Vec2> = {
  1: { x: 0, y: -2 },
  2: { x: 2, y: 0 },
  3: { x: 0, y: 2 },
  4: { x: -2, y: 0 },
}

export const layout = (
  <node width={50} height={80} anchor={[0.5, 0]}>
    <Piece name="icon_ty" is="shadow" scale={0.4} />
    <column name="names" anchor={[0.5, 0]} y={80} scale={LETTERS}>
      <sprite name="spTitle" scale={0.45} hidden />
      <Txt name="txtName" as="mapName" dark />
    </column>
  </node>
)

/** A trainer on a map: the player's own figure, or another player's. */
export class entity_cityPlayer extends entity_playerAction {
  private readonly txtName = this.part('txtName', Label)
  private readonly spTitle = this.part('spTitle', Sprite)
  /** The first of those who follow. */
  private followZuvo: entity_follow | undefined
  /** Counts the follow teams, so that a follower of an earlier one is known when it arrives. */
  private followTeam = 0
  private followed: readonly number[] = []
  /** The arrow of the direction pad that is held. */
  private _directMove: number | undefined

  /** Of a figure that stands already, only what has changed is drawn anew. */
  setOtherRoleInfo(trainer: TrainerData): void {
    const last = this._roleData
    this._roleData = trainer
    if (!last) return
    this._initName()
    if (last.title !== trainer.title) this._initTitle()
    if (last.wardrobe !== trainer.wardrobe || last.sex !== trainer.sex) this._initWardrobe()
    this._changeFollowZuvo()
  }

  override onLoad(): void {
    super.onLoad()
    this._speed = PACE
    this.node.setScale(SCALE)
    if (this.isMainRole) return this._hearStore()
    this.node.on('touch-end', (event) => this.didClickPeople(event))
    // Small buttons beside it leave it its taps.
    this.node.leastTouch = 1
    this._initTitle()
    this._initWardrobe()
    this._initName()
    this._addFollowZuvo()
  }

  private _hearStore(): void {
    this.nowAndAt(this._initTitle, 'MsgTitleUpdate', 'MsgTitleRsp')
    // Who wears no outfit is dressed by his sex.
    this.nowAndAt(this._initWardrobe, 'MsgWardrobeUpdate', 'MsgWardrobeRsp', 'MsgRoleDataRsp')
    this.follow(this._initName)
    this.addStateLister(() => this._addFollowZuvo(), 'MsgSetFollowTeamRsp')
    // One of those who follow may have evolved, or left the trainer.
    this.follow(this._changeFollowZuvo)
  }

  // Its look

  private get trainer(): TrainerData {
    if (!this.isMainRole) return this._roleData ?? {}
    return {
      ...zqx.NewStore.getData('roleInfo').roleData,
      title: zqx.NewStore.getData('titleInfo').currentDress ?? 0,
      wardrobe: zqx.NewStore.getData('wardrobeInfo').currentDress ?? 0,
    }
  }

  get nameTag(): Node {
    return this.txtName.node
  }

  get titleTag(): Node {
    return this.spTitle.node
  }

  private _initTitle(): void {
    const title = Config('title')?.[this.trainer.title ?? 0]
    this.spTitle.node.active = !!title
    if (title) this.autoSetSprite(this.spTitle, `${globals.ResNetPath}title/${title.sourse}`)
  }

  private _initWardrobe(): void {
    const { wardrobe, sex } = this.trainer
    const row = Config('image')?.[imageOfTrainer(wardrobe, sex) ?? '']
    if (!row?.model) return console.warn('There is no figure of the outfit', wardrobe)
    const { model, location: [offsetX = 0, offsetY = 0] = [], hideshadow, scale } = row
    this.initAnimPath({ animPath: model, offsetX, offsetY, hideShadow: hideshadow, scale: scale || 100 })
  }

  private _initName(): void {
    this.txtName.string = this.trainer.name ?? ''
    this.txtName.node.color = textColor.onDark[this.isMainRole ? 'stressed' : 'normal']
  }

  // Those who follow

  /** The creatures that should. */
  private get _followers(): number[] {
    if (!FOLLOWED.includes(this._mapCp?.sceneGroup ?? 0)) return []
    const own = zqx.NewStore.getData('bagInfo').cardUidData
    return (this.trainer.follow ?? []).flatMap((creature) => {
      const id = typeof creature === 'number' ? own?.[creature]?.id : creature?.id
      return id ? [id] : []
    })
  }

  /** The same ones stay. */
  private _changeFollowZuvo(): void {
    if (String(this._followers) !== String(this.followed)) this._addFollowZuvo()
  }

  private _addFollowZuvo(): void {
    const team = ++this.followTeam
    const follow = this._followers
    this.followed = follow
    if (this.followZuvo?.isValid) this.followZuvo.node.destroy()
    if (!follow.length || !this._nowGrid) return
    bringFollower({ owner: this, follow, defaultPos: this._nowGrid }, (first) => {
      if (team === this.followTeam) this.followZuvo = first
      else first.node.destroy()
    })
  }

  // Taps and the direction pad

  /** The role walks up to another player, whose head the main screen then shows. */
  private didClickPeople(event: FingerEvent): void {
    if (zqx.SceneMgr._stopClickMap) return
    event.stop()
    this._mapCp?.didClickMap(this.node.position)
    zqx.NewStore.triggerDesignListener('clickOtherRole', { data: this._roleData })
  }

  setMoveDirect(arrow: number): void {
    this._directMove = arrow
    this._mapCp?.cleanAutoRun()
    this.forgetArrival()
    this.stop()
  }

  cleanMoveDirect(): void {
    this._directMove = undefined
  }

  override update(dt: number): void {
    super.update(dt)
    if (this._directMove && this._stateMachine.state === 'F') this._updateRoleDirectMove(this._directMove)
  }

  private _updateRoleDirectMove(arrow: number): void {
    const map = this._mapCp
    const from = map?.getMainRoleGrid()
    const way = ARROWS[arrow]
    if (!map || !from || !way) return
    const goal = { x: from.x + way.x, y: from.y + way.y }
    if (!map.isAtMap(goal) || map.isGridBlock(goal)) return
    map.cleanAutoRun()
    this.moveByPath([goal])
  }
}
