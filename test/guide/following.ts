import { expect } from 'vitest'
import { stage } from '#engine'
import { finishGuides, guidesOf } from '../../sandbox/features/guide/progress'
import { createRole } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { inside, picture, play, seconds, sees, type Target, tap, until } from '../play'

export const GUIDED = { settings: { OpenGuide: true } }

/** Has a name, and nothing else yet. */
export const arrive = () =>
  play('nobody', { ...GUIDED, popUps: true, prepare: (player) => createRole(player, 'Wren', 2) })

/** Has a creature, and all guides behind them but these. */
export const playWith = (guides: number[], prepare?: (player: Player) => void, offCamera = false) =>
  play('new', {
    ...GUIDED,
    offCamera,
    prepare(player) {
      finishGuides(player)
      for (const id of guides) guidesOf(player).finished.delete(id)
      prepare?.(player)
    },
  })

export const finishedOf = (player: Player) => [...guidesOf(player).finished].sort((a, b) => a - b)

export async function hear(words: RegExp): Promise<void> {
  await sees(words, 'Tap to continue')
  await picture(words.source)
  await tap(words)
}

/** Taps just where the hand points. */
export async function followHand(beside?: Target): Promise<void> {
  await until(beside ?? 'ndFinger', 20)
  await sees('ndFinger')
  await picture(String(beside ?? 'the hand'))
  await tap('ndHandPos', { force: true })
}

export async function goToTheChoice(): Promise<void> {
  await hear(/Welcome to Lantern Valley/)
  await hear(/Nobody walks alone/)
  await hear(/closer look/)
}

export async function choose(starter: number): Promise<void> {
  await tap(inside('select_partner_sys', `ball${starter}`))
  await tap('Come with me')
}

export async function goToTheBattle(boast = /You picked/): Promise<void> {
  await hear(/likes you already/)
  await hear(boast)
  await hear(/Let’s battle/)
}

export async function winTheBattle(): Promise<void> {
  await hear(/take turns/)
  await followHand(/pick a skill/)
  await followHand(/tap your target/)
  await until('Victory!', 20)
  await hear(/you got me/)
  await hear(/first win/)
}

/** Also those that are hidden. */
export function overlays(): number {
  let found = 0
  stage.scene.find(({ name }) => {
    if (name === 'guide_sys') found += 1
    return false
  })
  return found
}

export async function expectNoGuide(): Promise<void> {
  await seconds(5)
  expect(overlays()).toBe(0)
}
