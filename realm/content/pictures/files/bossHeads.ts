import type { TintedIcons } from '../PictureList';

/** By the monsters' kinds. */
export const monsterHeads: TintedIcons = {
  boar: { shape: 'boar', of: ['leather'], tint: '#6a4a2a' },
  bat: { shape: 'bat', of: ['steel'], tint: '#3a3a6a' },
  banditChief: { shape: 'bandana', of: ['gold'], tint: '#8a3a1c' },
  stoneKing: { shape: 'golem-head', of: ['gold'], tint: '#7a5a3a' },
  boarKing: { shape: 'boar', of: ['flame'], tint: '#a0401c' },
  wolfKing: { shape: 'wolf-head', of: ['amethyst'], tint: '#4a2f8a' },
  moonWolf: { shape: 'wolf-howl', of: ['silver'], tint: '#3a5a8a' },
  nightWolf: { shape: 'wolf-head', of: ['steel'], tint: '#2a2f4a' },
  moonEater: { shape: 'wolf-howl', of: ['gold'], tint: '#6a3a1c' },
  dreamGuard: { shape: 'golem-head', of: ['amethyst'], tint: '#4a2f7a' },
  gateGod: { shape: 'golem-head', of: ['jade'], tint: '#1f6a5a' },
  snakeQueen: { shape: 'snake-tongue', of: ['ruby'], tint: '#8a1c2c' },
  spiderQueen: { shape: 'spider-face', of: ['gold'], tint: '#8a6a1c' },
  batKing: { shape: 'evil-bat', of: ['cinnabar'], tint: '#6a1420' },
  corpseKing: { shape: 'mummy-head', of: ['jade'], tint: '#1f6a52' },
  ghostKing: { shape: 'crowned-skull', of: ['amethyst'], tint: '#5a2f8a' },
  iceKing: { shape: 'ice-golem', of: ['frost'], tint: '#2f6fa8' },
  warlord: { shape: 'barbarian', of: ['gold'], tint: '#a0641c' },
};
