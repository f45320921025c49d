// The tiers of what is worn in the ten ordinary places.
export interface Tier {
  /** For good: players keep their pieces by it. One between two others takes a free one. */
  id: number;
  name: string;
  /** The level that it needs. */
  level: number;
  quality: number;
  /** The rebirth on whose page it is worn. */
  rct: number;
}

/** From the lowest. */
export const gearTiers: Tier[] = [
  { id: 0, name: '布衣', level: 1, quality: 0, rct: 0 },
  { id: 1, name: '青锋', level: 10, quality: 1, rct: 0 },
  { id: 2, name: '玄银', level: 20, quality: 2, rct: 0 },
  { id: 3, name: '碧玉', level: 30, quality: 3, rct: 0 },
  { id: 4, name: '沧海', level: 40, quality: 4, rct: 0 },
  { id: 5, name: '紫霄', level: 50, quality: 5, rct: 0 },
  { id: 6, name: '赤炎', level: 60, quality: 6, rct: 0 },
  { id: 7, name: '九霄', level: 100, quality: 6, rct: 1 },
  { id: 8, name: '太虚', level: 145, quality: 6, rct: 2 },
];
