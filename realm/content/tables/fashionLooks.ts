// The appearances, for their rows, pictures, models and animations.
import type { Emblem } from '../pictures/parts/emblems';

export interface FashionLook extends Emblem {
  id: string;
  name: string;
  /** Clothes have a man's and a woman's. */
  models: number[];
  /** In gold. */
  price: number;
  /** Its highest level; 1 for one without stars. */
  levels: number;
  /** Without, it is kept for good. */
  days?: number;
}

export const clothes: FashionLook[] = [
  {
    id: 'E2313001',
    name: '锦绣华裳',
    models: [101, 102],
    price: 288,
    levels: 30,
    shape: 'kimono',
    of: ['cinnabar', 'gold'],
  },
  {
    id: 'E2313002',
    name: '霜华羽衣',
    models: [103, 104],
    price: 68,
    levels: 1,
    days: 7,
    shape: 'robe',
    of: ['frost', 'silver'],
  },
];

export const weapons: FashionLook[] = [
  {
    id: 'E2313011',
    name: '寒渊剑',
    models: [21],
    price: 188,
    levels: 30,
    shape: 'broadsword',
    of: ['frost', 'sapphire'],
  },
  {
    id: 'E2313012',
    name: '焚天刀',
    models: [22],
    price: 388,
    levels: 1,
    shape: 'machete',
    of: ['flame', 'gold'],
  },
];

const title = (
  n: number,
  name: string,
  tint: string,
  more: Omit<FashionLook, 'id' | 'name' | 'models' | 'shape'>,
) => ({
  id: `E231302${n}`,
  name,
  tint,
  models: [23_130 + n],
  shape: 'scroll-unfurled',
  ...more,
});

export const titles = [
  title(1, '初出江湖', '#4fd08a', { price: 18, levels: 1, days: 3, of: ['jade'] }),
  title(2, '行侠仗义', '#5fb0ff', { price: 98, levels: 1, of: ['frost'] }),
  title(3, '名动一方', '#b070ff', { price: 188, levels: 10, of: ['amethyst'] }),
  title(4, '一代宗师', '#ffb030', { price: 388, levels: 10, of: ['gold'] }),
  title(5, '天下无双', '#ff4a2a', { price: 688, levels: 10, of: ['ruby'] }),
];

/** The role that a body's number stands for. */
export const bodyRole = (body: number) => `shizhuang${body}`;
