import type { MoodName } from './landscape'

/** In the order of the elements' numbers: the sign's file, its colour and the weather it likes. */
export const ELEMENTS: readonly { name: string; colour: string; mood: MoodName }[] = [
  { name: 'fire', colour: '#FA6B3C', mood: 'autumn' },
  { name: 'water', colour: '#4FA8EE', mood: 'day' },
  { name: 'leaf', colour: '#6CC24A', mood: 'day' },
  { name: 'spark', colour: '#F5B52E', mood: 'dusk' },
  { name: 'stone', colour: '#B58A5E', mood: 'autumn' },
  { name: 'wind', colour: '#5CC9B5', mood: 'snow' },
  { name: 'light', colour: '#FFC83D', mood: 'day' },
  { name: 'night', colour: '#7A5BC4', mood: 'night' },
]
