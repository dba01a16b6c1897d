import { type Node, type Rect, rectsOverlap, type Vec2 } from '#engine'
import type { entity_cityPlayer } from '../entity/entity_cityPlayer'
import { isMe } from '../mgrs/code_base/role'
import { type OtherPeople, Proto_MAP, type Scene } from '../protocol'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'
import type { MapThing } from './map_things'

/** Seconds between two looks at what has come near, or under a button. */
const CULLING = 0.2

/** So far outside the view, in map pixels, things are ready to be seen. */
const NEAR = 160

/** So near, in map pixels, the role stands beside a creature. */
const BESIDE = 80

/** So far from the player, in map pixels, trainers show their titles. */
const TALKING = 120

/** So far down, from the name of somebody who stays there, reaches their face. */
const FACE = 60

/** Where name and title of somebody are, with the face beneath. */
const facesOf = ({ node, nameTag, titleTag }: MapThing): Rect[] =>
  [nameTag, titleTag].flatMap((tag) => {
    if (!node.isValid || !tag?.activeInHierarchy) return []
    const { x, y, width, height } = tag.worldBox
    return { x, y: y - FACE, width, height: height + FACE }
  })

/** False when it is hidden, as it must not lie on any of these. */
export function showTag(tag: Node | undefined, inTheWay: readonly Rect[], wanted = true): boolean {
  if (!tag) return false
  const box = wanted && tag.activeInHierarchy && tag.worldBox
  const isSeen = wanted && !(box && inTheWay.some((cover) => rectsOverlap(cover, box)))
  tag.opacity = isSeen ? 255 : 0
  return isSeen
}

/** A player in the scene, and the cell where they turn up. */
export type ScenePlayer = Vec2 & { roleId: number }

/** A map that shows the other players, and what the server has put there for all of them. */
export class map_otherpeo extends map_entity {
  /** Who is here, by role id. */
  protected readonly _otherPeoples = new Map<number, ScenePlayer>()
  /** Their figures. */
  protected readonly _peoples = new Map<number, entity_cityPlayer>()
  /** Counts the lists of events; a figure made for an older one is dropped. */
  private _eventLists = 0
  private _cullTime = 0

  override _initEvent(): void {
    super._initEvent()
    this.addStateLister((look) => this._showPlayer(look), 'MsgOtherPeopleSceneLookRsp')
    this.addStateLister(({ sceneId, list }) => {
      if (sceneId === this.sceneId) this._refreshEvent(list)
    }, 'MsgMapEventUpdate')
  }

  override update(dt: number): void {
    super.update(dt)
    this._cullTime += dt
    if (this._cullTime < CULLING) return
    this._cullTime = 0
    if (this.roleWalks) this._updateShow()
    this.clearNames()
  }

  /**
   * Names and titles must not run into the captions of the main screen's buttons or into what somebody says. Those of
   * trainers leave name and face of who stays there free, and those of strangers also the player's; in a crowd the
   * titles would cover those who stand behind.
   */
  private clearNames(): void {
    const buttons = zqx.ViewMgr.getUIJsByName('main_sys')?.buttonBoxes ?? []
    const things = this.allThings
    const words = things.flatMap(({ speech }) => (speech?.activeInHierarchy ? speech.worldBox : []))
    const covers = [...buttons, ...words]
    const own = this.mainRole
    const before = [...covers, ...[...this._otherObjects.values()].flatMap(facesOf)]
    const beforeStrangers = own ? [...before, ...facesOf(own)] : before
    const strangers = new Set<MapThing>(this._peoples.values())
    const here = own?.node.position
    for (const thing of things) {
      const { nameTag, titleTag, node } = thing
      const inTheWay = thing === own ? before : strangers.has(thing) ? beforeStrangers : covers
      const isNamed = showTag(nameTag, inTheWay)
      if (here) showTag(titleTag, inTheWay, isNamed && Math.hypot(node.x - here.x, node.y - here.y) < TALKING)
    }
  }

  private get allThings(): MapThing[] {
    const all: MapThing[] = [...this._otherObjects.values(), ...this._objects.values()]
    return all.filter(({ isCleaned, node }) => !isCleaned && node.isValid)
  }

  /** Beneath a view that covers the map it stands still. */
  protected get roleWalks(): boolean {
    const role = this.mainRole
    return role?._stateMachine.state === 'M' && role.node.activeInHierarchy
  }

  /** Hides what is far from the view, and shows what is near. */
  private _updateShow(): void {
    for (const thing of this.allThings)
      if (thing !== this.mainRole) thing.setShow?.(this.isNear(thing.node.position))
  }

  override moveMainRoleToBorn(): void {
    super.moveMainRoleToBorn()
    this._updateShow()
  }

  override isNear({ x, y }: Vec2): boolean {
    const { width, height } = this.viewSize
    const { x: left, y: down } = this.node
    return Math.abs(x + left) < width / 2 + NEAR && Math.abs(y + down) < height / 2 + NEAR
  }

  // Other players

  addPeoples(players: readonly ScenePlayer[]): void {
    for (const player of players) this._expect(player)
  }

  /** These are here now; whoever else was has left. Who stays may look different by now. */
  _refreshPeoples(players: readonly ScenePlayer[] = []): void {
    const here = new Set(players.map(({ roleId }) => roleId))
    for (const roleId of [...this._otherPeoples.keys()]) if (!here.has(roleId)) this.cleanOther(roleId)
    for (const player of players) {
      this._peoples.get(player.roleId)?.moveTo({ x: player.x, y: player.y })
      this._expect(player)
    }
  }

  /** Their figure comes with the answer. The server's list may hold the player too. */
  protected _expect(player: ScenePlayer): void {
    if (isMe(player.roleId)) return
    this._otherPeoples.set(player.roleId, player)
    zqx.Net.request(Proto_MAP.OtherPeople.MsgOtherPeopleSceneLookReq, { roleId: player.roleId })
  }

  /** Other views ask for looks too. */
  private _showPlayer(look: OtherPeople.MsgOtherPeopleSceneLookRsp): void {
    const { roleId } = look
    this._peoples.get(roleId)?.setOtherRoleInfo(look)
    const expected = () => this._otherPeoples.has(roleId) && !this._peoples.has(roleId)
    if (!this.sceneId || !expected()) return
    zqx.EntityMgr.createOtherPlayer((figure) => {
      if (!this.isValid || !expected()) return figure.node.destroy()
      figure.setOtherRoleInfo(look)
      this._peoples.set(roleId, figure)
      this.addObject(figure, this.placeFor(this._otherPeoples.get(roleId)))
    })
  }

  cleanOther(roleId: number): void {
    this._peoples.get(roleId)?.node.destroy()
    this._peoples.delete(roleId)
    this._otherPeoples.delete(roleId)
  }

  // Map events

  addMapEvent(events: readonly Scene.MapEvent[]): void {
    this._eventLists += 1
    for (const event of events) this.addEventSync(event, this._eventLists)
  }

  addEventSync(event: Scene.MapEvent, list: number): void {
    const cell = this.mapConf?.point?.[event.key - 1]
    if (!cell) return console.warn(`The scene ${this.sceneId} has no place for the event`, event.key)
    zqx.EntityMgr.createMapEvent(event, (figure) => {
      if (!this.isValid || list !== this._eventLists) return figure.node.destroy()
      this.addOtherObject(figure, this.transfromPosByZQXGrid({ x: cell[0], y: cell[1] }), undefined, true)
    })
  }

  override walkToCreature(): void {
    const { place } = this.nearestCreature ?? {}
    // The role strolls on only after the player's next command.
    if (place)
      this.walkBeside(place, () => {
        this._autoRunCd = 0
      })
  }

  override creatureBeside(): Node | undefined {
    const { touched, away = BESIDE } = this.nearestCreature ?? {}
    return this.mainRole?._stateMachine.state === 'F' && away < BESIDE ? touched : undefined
  }

  /** Of those that can be fought. */
  private get nearestCreature() {
    const role = this.getMainRolePos()
    if (!role) return undefined
    const creatures = this.allThings.flatMap(({ node: { position: place }, wildCreature: touched }) =>
      touched ? { place, touched, away: Math.hypot(place.x - role.x, place.y - role.y) } : [],
    )
    return creatures.sort((a, b) => a.away - b.away)[0]
  }

  /** All of them are replaced. */
  _refreshEvent(events: readonly Scene.MapEvent[] = []): void {
    this.things.remove((thing) => thing.isMapEvent === true)
    this.addMapEvent(events)
  }
}
