// Outlines of small flat signs, in units around their middle.

export const SLOT = 'M-1 -1L1 -1L1 1L-1 1Z'
export const ROUND = 'M-1 0C-1 -1.33 1 -1.33 1 0C1 1.33 -1 1.33 -1 0Z'
export const SPARK = 'M0 1.2Q0.16 0.16 1.05 0Q0.16 -0.16 0 -1.2Q-0.16 -0.16 -1.05 0Q-0.16 0.16 0 1.2Z'
export const STAR =
  'M0 1.15L0.3 0.38L1.1 0.34L0.48 -0.16L0.7 -0.95L0 -0.5L-0.7 -0.95L-0.48 -0.16L-1.1 0.34L-0.3 0.38Z'
export const HEART =
  'M0 -1C-0.4 -0.6 -1.1 -0.1 -1.1 0.45C-1.1 1.1 -0.3 1.2 0 0.6C0.3 1.2 1.1 1.1 1.1 0.45C1.1 -0.1 0.4 -0.6 0 -1Z'
export const MOON =
  'M0.25 1.1C-1 1 -1.3 -0.5 -0.3 -0.95C0.4 -1.25 1 -0.8 1.1 -0.3C0.5 -0.6 -0.1 -0.3 -0.15 0.2C-0.2 0.6 0 0.9 0.25 1.1Z'
export const BOLT = 'M0.3 1.2L-0.8 -0.2L-0.1 -0.2L-0.3 -1.2L0.8 0.3L0.1 0.3Z'
export const LEAF = 'M0 1.2C0.9 0.6 0.9 -0.5 0 -1.2C-0.9 -0.5 -0.9 0.6 0 1.2Z'
export const FLAME =
  'M0.1 1.3C0.2 0.7 0.9 0.3 0.9 -0.35C0.9 -1.2 -0.9 -1.2 -0.9 -0.35C-0.9 0.1 -0.5 0.3 -0.45 0.7C-0.2 0.6 0 0.9 0.1 1.3Z'
