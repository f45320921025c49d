/** The escort's carts, by rising quality. The better ones go further. */
export const carts = [
  { id: 'biaoche1', name: '榆木镖车', to: 1203, money: 8000, prestige: 20, body: '#8a6238', trim: '#5a4630' },
  {
    id: 'biaoche2',
    name: '青铜镖车',
    to: 1202,
    money: 12_000,
    prestige: 30,
    body: '#2f7a66',
    trim: '#b08a4a',
  },
  {
    id: 'biaoche3',
    name: '紫檀镖车',
    to: 1206,
    money: 18_000,
    prestige: 45,
    body: '#5b3494',
    trim: '#d5d9e2',
  },
  {
    id: 'biaoche4',
    name: '鎏金镖车',
    to: 1207,
    money: 30_000,
    prestige: 80,
    body: '#b3261e',
    trim: '#f0be4a',
  },
] as const;

export const ESCORT_TOKEN = 'I2210001';
/**
 * The underscore only groups digits: as text this is 22105.
 */
export const ESCORT_LINK = 22_105;
export const ESCORT_LEVEL = 40;
/**
 * If each escort pays its cart's `money`, a day brings from 3 × 8000 = 24,000 with the lowest
 * quality to 3 × 30,000 = 90,000 with the highest.
 */
export const ESCORTS_PER_DAY = 3;
