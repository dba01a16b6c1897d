/** Standing, moving, attacking, dead, being hit, stunned. */
export type EntityState = 'F' | 'M' | 'A' | 'D' | 'B' | 'S'

/** What an entity does when its state changes. */
export interface StateHooks {
  _free?(): void
  _move?(): void
  _attack?(): void
  _die?(): void
  _beattack?(): void
  _swim?(): void
  _relive?(): void
}

/** Knows what an entity is doing; an entity with hooks hears of each change before it. */
export class StateMachine {
  state: EntityState = 'F'

  constructor(private readonly entity: StateHooks = {}) {}

  free(): void {
    this.entity._free?.()
    this.state = 'F'
  }
  move(): void {
    this.entity._move?.()
    this.state = 'M'
  }
  attack(): void {
    this.entity._attack?.()
    this.state = 'A'
  }
  die(): void {
    this.entity._die?.()
    this.state = 'D'
  }
  beattack(): void {
    this.entity._beattack?.()
    this.state = 'B'
  }
  swim(): void {
    this.entity._swim?.()
    this.state = 'S'
  }
  relive(): void {
    this.entity._relive?.()
    this.state = 'F'
  }
}
