/** The twelve animals, from the rat on, as shapes of game-icons.net. */
export const zodiacShapes = [
  'rat',
  'bull',
  'tiger-head',
  'rabbit',
  'dragon-head',
  'snake',
  'horse-head',
  'ram-profile',
  'monkey',
  'rooster',
  'sitting-dog',
  'pig',
];
