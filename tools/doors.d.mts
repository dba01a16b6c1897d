import type { Plugin } from 'vite'

export function doorsOf(src: string): Record<string, string>
export function writeDoors(): void
export function doors(): Plugin
