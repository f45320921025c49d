// Both the tables and the pictures name the stages of the collection.
import type { BannerLook } from './banners/banner';

/** One for each tier of equipment, at the place that is the tier's id. */
export const collectionStages: ({ name: string } & Pick<BannerLook, 'colours' | 'motif'>)[] = [
  { name: '布衣', colours: 'gold', motif: 'peaks' },
  { name: '青锋', colours: 'moss', motif: 'bamboo' },
  { name: '玄银', colours: 'ink', motif: ['stars', 'peaks'] },
  { name: '碧玉', colours: 'jade', motif: 'clouds' },
  { name: '沧海', colours: 'night', motif: 'waves' },
  { name: '紫霄', colours: 'violet', motif: 'storm' },
  { name: '赤炎', colours: 'ember', motif: 'flames' },
  { name: '九霄', colours: 'frost', motif: ['rays', 'clouds'] },
  { name: '太虚', colours: 'rose', motif: 'stars' },
];
