/** What the walk grid and the sowing of plants know of a thing, without building it. Lengths are units. */
export interface Kind {
  variants: number;
  /** Ground that it takes: half its width and half its depth, unturned. Absent: nothing is in the way. */
  foot?: readonly [halfWidth: number, halfDepth: number];
  /** Of a tree: half the width of its crown, and the height of its top. */
  crown?: readonly [halfWidth: number, top: number];
  /** A deck to walk on, over anything below: half its width and half its depth. */
  deck?: readonly [halfWidth: number, halfDepth: number];
  /** Its own light: height, reach in pixels, strength, and a colour for each look in turn. */
  light?: readonly [z: number, reach: number, power: number, ...colors: number[]];
  /** Posts that are in the way, to the left and right of a passage that stays free whatever hangs over it. */
  posts?: readonly number[];
}

export const kinds: Record<string, Kind> = {
  house: { variants: 5, foot: [230, 145] },
  shop: { variants: 3, foot: [225, 145] },
  tavern: { variants: 1, foot: [300, 170] },
  hall: { variants: 1, foot: [505, 285] },
  pagoda: { variants: 1, foot: [210, 210] },
  pavilion: { variants: 2, foot: [150, 130] },
  smithy: { variants: 1, foot: [290, 140], light: [60, 260, 0, 0xff8a30] },
  hut: { variants: 1, foot: [165, 120] },

  cityWall: { variants: 1, foot: [258, 78] },
  bastion: { variants: 1, foot: [130, 130] },
  paifang: { variants: 1, posts: [-175, -105, 105, 175] },
  gardenWall: { variants: 2, foot: [152, 14] },
  moonGate: { variants: 1, posts: [-112, 112] },
  fence: { variants: 1, foot: [100, 8] },
  palisade: { variants: 1, foot: [112, 14] },
  archBridge: { variants: 1, deck: [78, 255] },
  stoneBridge: { variants: 1, deck: [78, 225] },
  woodBridge: { variants: 1, deck: [60, 240] },
  pier: { variants: 1, deck: [52, 150] },

  pile: { variants: 3, foot: [55, 45] },
  stall: { variants: 4, foot: [130, 45] },
  cart: { variants: 1, foot: [90, 70] },
  wreck: { variants: 1, foot: [100, 70] },
  lampPost: { variants: 1, foot: [14, 14], light: [140, 240, 0.8, 0xff8a3c] },
  stoneLamp: { variants: 1, foot: [22, 20], light: [70, 170, 0.6, 0xffb060] },
  well: { variants: 1, foot: [60, 55] },
  lion: { variants: 1, foot: [38, 46] },
  burner: { variants: 1, foot: [65, 45] },
  table: { variants: 1, foot: [70, 65] },
  banner: { variants: 3, foot: [12, 12] },
  dyeRack: { variants: 1, foot: [180, 60] },
  boat: { variants: 2 },
  campfire: { variants: 1, foot: [38, 36], light: [30, 330, 1.5, 0xff9a40] },
  tent: { variants: 3, foot: [118, 118] },
  watchtower: { variants: 1, foot: [95, 95] },
  weaponRack: { variants: 1, foot: [76, 14] },
  signpost: { variants: 1, foot: [12, 12] },
  haystack: { variants: 1, foot: [75, 70] },

  oak: { variants: 4, foot: [16, 16], crown: [150, 450] },
  maple: { variants: 3, foot: [14, 14], crown: [150, 430] },
  peach: { variants: 2, foot: [14, 14], crown: [120, 350] },
  pine: { variants: 3, foot: [14, 14], crown: [105, 480] },
  willow: { variants: 2, foot: [20, 20], crown: [160, 380] },
  bamboo: { variants: 2, foot: [55, 45], crown: [90, 450] },
  deadTree: { variants: 2, foot: [18, 18] },
  ancientTree: { variants: 1, foot: [85, 75] },
  sapling: { variants: 1, foot: [14, 14], crown: [55, 170] },
  bush: { variants: 6, foot: [42, 36] },
  fern: { variants: 1 },
  tallGrass: { variants: 4 },
  flowers: { variants: 4 },
  reeds: { variants: 1 },
  lotus: { variants: 4 },
  log: { variants: 1, foot: [115, 18] },
  stump: { variants: 1, foot: [30, 28] },
  rock: { variants: 4, foot: [40, 34] },
  crag: { variants: 3, foot: [95, 70] },
  caveRock: { variants: 4, foot: [40, 34] },
  caveCrag: { variants: 3, foot: [95, 70] },
  waterfall: { variants: 1 },

  column: { variants: 3, foot: [42, 42] },
  ruinWall: { variants: 2, foot: [130, 30] },
  stoneHead: { variants: 1, foot: [140, 130] },
  standingStone: { variants: 3, foot: [34, 26] },
  shrine: { variants: 1, foot: [75, 62], light: [60, 170, 0.6, 0xffb060] },
  caveMouth: { variants: 1, foot: [250, 50] },
  guardian: { variants: 1, foot: [65, 60] },
  sealedGate: { variants: 1, foot: [290, 55], light: [170, 520, 1.1, 0x42d8c8] },
  brazier: { variants: 1, foot: [28, 26], light: [90, 380, 1.7, 0xff9440] },
  shroom: { variants: 4, foot: [40, 36], light: [40, 250, 0.9, 0x3fe0c8, 0x6a8cff, 0xb46aff, 0x8af07a] },
  greatShroom: {
    variants: 4,
    foot: [85, 60],
    light: [70, 430, 0.9, 0x3fe0c8, 0x6a8cff, 0xb46aff, 0x8af07a],
  },
  crystal: { variants: 4, foot: [46, 38], light: [50, 300, 0.9, 0x8a5cf0, 0x4a9cf0, 0xf07ab8, 0x48d8c0] },
  greatCrystal: {
    variants: 4,
    foot: [100, 70],
    light: [90, 500, 0.9, 0x8a5cf0, 0x4a9cf0, 0xf07ab8, 0x48d8c0],
  },
  rockPillar: { variants: 2, foot: [125, 105] },
  stalagmite: { variants: 3, foot: [40, 36] },
  mineCart: { variants: 1, foot: [80, 45] },
  bones: { variants: 1, foot: [110, 40] },
};
