/*
 * Draws a walking or standing person whose looks follow from a seed and a sex. All choices are
 * rolled first, in a fixed order, and then limbs, clothes, head, hair and hat are added to one
 * shared `Solid`, which gives the picture at the end. The helpers return nothing and work by
 * adding to that body, reading its `swing`, `lift` and `rise` for the pose. The head is made
 * before the face and the shine, because both are laid on it.
 */
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { face, shine } from './face'
import { pair } from './pair'
import { Solid, type View } from './solid'
import type { Vec } from './space'

export type Sex = 'boy' | 'girl'

/** Coat and trimmings. */
const COATS = [
  ['#EE5F4F', '#FFD25A'],
  ['#3F8FE0', '#FFE9B8'],
  ['#4FAE58', '#FFE07A'],
  ['#F5B52E', '#4E62C8'],
  ['#B5754A', '#7FDCC8'],
  ['#3FB5A6', '#FFF3D6'],
  ['#FFF1D2', '#F29A3A'],
  ['#6A4FAB', '#FF9AD0'],
] as const

const LIGHT_HAIR = ['#6B3F2A', '#3D2B4F', '#F2B84B', '#D9603B', '#5A86C9', '#F4EBDD', '#8E5BB5', '#2F8F83']
const DARK_HAIR = ['#35243F', '#35243F', '#8E5BB5', '#E8A33C', '#C2463C', '#2F8F83']

type Hat = 'sun hat' | 'knitted cap' | 'none'

/** Draws a trainer in the same picture as a creature: 200 x 200, standing on (100, 172). */
export function trainer(seed: number, sex: Sex, view: View = 'front', step = 0): string {
  const girl = sex === 'girl'
  // Boys get odd offsets and girls even ones, so whole seeds never share a row of dice: seed 0
  // gives 7002 and 7003, seed 1 gives 7004 and 7005.
  const dice = new Dice(seed * 2 + (girl ? 2 : 1) + 7001)
  const skin = dice.pick(['#FFDDBE', '#F7C69C', '#E3A577', '#B97A50', '#9C6645'])
  // Compares text, not brightness: the skins starting with #F or #E sort after '#C' and take the
  // first list, while #B97A50 and #9C6645 sort before it and take the second.
  const hair = dice.pick(skin > '#C' ? LIGHT_HAIR : DARK_HAIR)
  const [coat, trim] = dice.pick(COATS)
  const style = dice.below(4)
  const hatRoll = dice.below(5)
  // Style 3 goes bareheaded whatever the roll, which leaves room for a girl's two buns. Otherwise
  // rolls 0 and 1 give the sun hat, 2 the knitted cap, 3 and 4 nothing.
  const hat: Hat = style === 3 || hatRoll > 2 ? 'none' : hatRoll === 2 ? 'knitted cap' : 'sun hat'
  // Rolled for girls too, though only boys wear the result. Leaving the roll out would shift the
  // boots and the iris that are picked after it.
  const trousers = dice.pick(['#3D4A86', '#5B4638', '#44607A', '#6A3F5E'])
  const boots = dice.pick(['#7A4A2C', '#8E2F3A', '#3A3560'])
  const look = {
    eye: girl ? 2 : 0,
    mouth: 1 + dice.below(2),
    cheek: '#FF8A80',
    iris: dice.pick(['#5FA8F0', '#3FB58F', '#B5703C', '#8E6BE8']),
  }

  const body = new Solid(view, step, 1.14)
  // Has to be set before `limbs`, which subtracts it from the foot on the ground.
  body.rise = body.lift * 4
  limbs(body, girl ? mix(skin, '#FFFFFF', 0.1) : trousers, boots, coat, skin)
  clothes(body, girl, coat, trim)

  const head = body.ball([0, 92, 2], [35, 32, 32], hair, { bias: 10 })
  // the face is a skin-coloured mark on the head; its upper edge is the fringe
  const teeth = [3, 5, 4, 2][style]!
  // Scales the edge of the face by angle. The lower half bulges to 1.12; at the very top the
  // factor lies between 0.58 and 0.71, and the sine of `teeth * angle` cuts the strands of the
  // fringe. For style 0 the top is 1 - 0.42 + 0.13 = 0.71.
  const fringe = (angle: number) => {
    const up = Math.sin(angle)
    return up <= 0 ? 1.12 : 1 - 0.42 * up * up + 0.13 * up * Math.abs(Math.sin(teeth * angle + style))
  }
  body.mark(head, 0, -20, 62, 56, skin, { flat: true, corners: 60, edge: fringe })
  face(body, head, look, { right: 26, up: -13, width: 10.5, height: 16, mouthWidth: 6 })

  if (girl) longHair(body, hair, style, hatRoll > 2 ? trim : undefined)
  else shortHair(body, hair, skin, style, hat === 'none')

  if (hat === 'sun hat') sunHat(body, coat, trim)
  else if (hat === 'knitted cap') knittedCap(body, coat, trim)
  else shine(head, 0.4)
  return body.draw()
}

function limbs(body: Solid, legs: string, boots: string, sleeves: string, skin: string) {
  pair((side) => {
    const step = body.swing * side
    // the foot in front is up; the other one stays on the ground while the body rises
    const foot = step > 0 ? step * 8 : -body.rise
    // The hand rises on the side whose foot is behind. Arms swing against the legs: with a step of
    // 1 the leg ends at z = 11 and the sleeve at z = -12.
    const hand = Math.max(0, -step) * 5
    body.tube(legs, [side * 9, 32, 0, 8], [side * 9.5, 10 + foot, step * 11, 6.5])
    body.ball([side * 9.5, 6.5 + foot, 3 + step * 13], [8.5, 7, 12], boots, { bias: 1 })
    body.tube({ colour: sleeves, bias: 2 }, [side * 18, 55, 0, 7], [side * 26, 36 + hand, 2 - step * 14, 6.6])
    body.ball([side * 27, 32 + hand, 3 - step * 16], [6.2, 6.2, 6.2], skin, { bias: 2 })
  })
}

function clothes(body: Solid, skirt: boolean, coat: string, trim: string) {
  if (skirt) {
    body.ball([0, 29, 0], [26, 8, 22], trim, { bias: 0.4 })
    body.ball([0, 34, 0], [25, 13, 21], coat, { bias: 0.6 })
  }
  const chest = body.ball([0, 46, 0], [21, 22, 16], coat, { bias: 1 })
  body.mark(chest, 0, 0, 14, 80, trim, { corners: 20 })
  // The last angle, 300, is -60 again after a full turn, so the belt closes behind the back.
  const belt = [-60, -30, 0, 30, 60, 100, 140, 180, 220, 260, 300].map((right) => [right, -29] as const)
  body.stroke(chest, belt, '#6B3F2A', 5)
  body.mark(chest, 0, -30, 9, 7, '#FFD25A', { corners: 14 })
  const [bag, pocket] = ['#C98248', '#E5A869']
  body.ball([0, 48, -19], [16, 17, 10], bag, { bias: -1 })
  body.ball([0, 42, -27], [10, 8, 4], pocket, { bias: -1 })
  body.ball([0, 64, 1], [19, 8, 16], trim, { bias: 4 })
}

/** Bunches, a pony tail, hair worn open, or two buns; with a bow when there is a colour for it. */
function longHair(body: Solid, hair: string, style: number, bow?: string) {
  const { lift, swing } = body
  if (style === 0) {
    pair((side) =>
      body.tube(hair, [side * 30, 100, -8, 8], [side * 46, 88, -10, 11], [side * 46, 60 + lift * 2, -10, 4]),
    )
  } else if (style === 1) body.tube(hair, [0, 108, -26, 9], [swing * 4, 96, -46, 13], [swing * 6, 62, -46, 4])
  else if (style === 2) body.tube({ colour: hair, bias: -4 }, [0, 84, -12, 31], [swing * 2, 52, -14, 24])
  else pair((side) => body.ball([side * 22, 122, -4], [13, 13, 13], hair))
  if (!bow || style === 3) return
  // Both loops sit around x = 16, at 25 and 7 for the sides 1 and -1, and tilt in opposite
  // directions to form one bow beside the middle.
  pair((side) => body.ball([side * 9 + 16, 122, 10], [9, 6, 4], bow, { turn: [0, 0, side * 24], bias: 12 }))
}

const TUFTS: readonly Vec[] = [
  [-20, 118, 8],
  [4, 126, 6],
  [22, 116, 2],
  [-8, 122, -14],
  [14, 114, -20],
]

function shortHair(body: Solid, hair: string, skin: string, style: number, tufts: boolean) {
  if (tufts) {
    for (const [x, y, z] of TUFTS) {
      // The 5 added to x combs the tufts to one side. The first one runs from x = -14, y = 104 to
      // x = -20, y = 118, or y = 124 in style 1.
      const tip = [x * 1.25 + 5, y + (style === 1 ? 6 : 0), z * 1.3, 2.4] as const
      body.tube({ colour: hair, line: 0.8, bias: z > 0 ? 2 : 4 }, [x * 0.7, y - 14, z * 0.7, 12], tip)
    }
  }
  pair((side) => body.ball([side * 34, 86, 2], [5, 7, 5], skin, { bias: 1 }))
}

function sunHat(body: Solid, coat: string, trim: string) {
  body.ball([0, 107, -3], [50, 5, 47], trim, { turn: [-7, 0, 0], bias: 24 })
  // 2.5 wider than the crown that follows, so it shows as a band around the crown's foot.
  body.ball([0, 113, -4], [34.5, 8, 32.5], coat, { bias: 28 })
  shine(body.ball([0, 118, -4], [32, 20, 30], trim, { bias: 30 }), 0.6)
  const leaf = '#6CC24A'
  body.ball([30, 124, 4], [6, 16, 4], leaf, { turn: [0, 0, -28], bias: 32 })
}

function knittedCap(body: Solid, coat: string, trim: string) {
  const cap = body.ball([0, 109, -3], [37, 24, 34], mix(coat, INK, 0.1), { bias: 16 })
  for (let i = 0; i < 8; i++) body.mark(cap, i * 45, 8, 9, 9, trim, { corners: 4 })
  shine(cap, 0.5)
  pair((side) => body.ball([side * 25, 130, -3], [9, 9, 9], trim, { bias: 18 }))
}
