/*
 * A grid of keys that holds no number itself: each press goes to one listener, which decides what
 * digits, "C" and "OK" mean.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, Panel, signs } from '../../core/kit'

const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', 'C', '0', 'OK'] as const
/**
 * Derived from KEYS, so a key added there must also be handled by the listeners.
 */
export type Key = (typeof KEYS)[number]

/**
 * Keys not listed here are blue.
 */
const KIND = { C: 'red', OK: 'gold' } as const

export const layout = (
  <Panel is="card" padding={{ left: 20, right: 20, top: 20, bottom: 24 }} use={{ type: 'block' }}>
    <grid columns={3} gap={12}>
      {KEYS.map((key) => (
        <Btn
          as="small"
          width={112}
          text={signs(key)}
          kind={KIND[key as keyof typeof KIND] ?? 'blue'}
          click={['didClickKey', key]}
          clickDelay={0}
        />
      ))}
    </grid>
  </Panel>
)

/** A keypad for whole numbers; it tells each key that is pressed. */
export class common_keyboard_unit extends BaseComponent {
  private listener: ((key: Key) => void) | undefined

  /**
   * There is room for one listener; a second call replaces the first.
   */
  setInPutNumberListener(listener: (key: Key) => void): void {
    this.listener = listener
  }

  didClickKey(_event: unknown, key: Key): void {
    this.listener?.(key)
  }
}
