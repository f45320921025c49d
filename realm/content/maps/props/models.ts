/*
 * Maps the name of a kind to the function that builds it, which meshOf calls with the mesh and the
 * variant inside a frame already turned by yaw. Builders with that signature are named directly;
 * the arrows adapt those with other or further parameters, such as sizes, flags and colours. A
 * name without an entry makes the call in meshOf throw. Footprints, decks and lights are kept
 * apart in kinds.ts, so a change of size here has to be matched there.
 */
import type { Mesh } from '../mesh/Mesh';
import { type Bay, styles } from './architecture';
import { hall, house, hut, pagoda, pavilion, shopHouse, smithy, tavern, townHouse } from './buildings';
import * as camp from './camp';
import * as cave from './cave';
import * as goods from './goods';
import * as nature from './nature';
import * as ruins from './ruins';
import * as street from './street';
import * as trees from './trees';
import * as walls from './walls';

/** How every kind of thing is built. The variant picks one of its looks. */
export const models: Record<string, (mesh: Mesh, variant: number) => void> = {
  house: (mesh, variant) => {
    // Variant 4 has to leave before the plans are indexed: there are four of them, so 4 % 4 would
    // fall back to plan 0.
    if (variant === 4) return townHouse(mesh);
    const plans: {
      width: number;
      depth: number;
      wall: number;
      bays: Bay[];
      style: (typeof styles)['plain'];
      hipped?: boolean;
    }[] = [
      { width: 400, depth: 240, wall: 228, bays: ['window', 'door', 'window'], style: styles.plain },
      {
        width: 480,
        depth: 270,
        wall: 236,
        bays: ['window', 'panel', 'door', 'window'],
        style: styles.plain,
        hipped: true,
      },
      { width: 340, depth: 230, wall: 215, bays: ['door', 'window'], style: styles.poor },
      {
        width: 520,
        depth: 260,
        wall: 236,
        bays: ['panel', 'window', 'door', 'window', 'panel'],
        style: styles.bright,
        hipped: true,
      },
    ];
    return house(mesh, plans[variant % plans.length]);
  },
  shop: shopHouse,
  tavern,
  hall,
  pagoda,
  pavilion,
  smithy,
  hut,

  cityWall: walls.cityWall,
  bastion: walls.bastion,
  paifang: walls.paifang,
  gardenWall: walls.gardenWall,
  moonGate: walls.moonGate,
  fence: walls.fence,
  palisade: walls.palisade,
  // The first number goes with the deck in kinds.ts, which is slightly longer: 500 here against
  // twice 255, or 510, there.
  archBridge: (mesh) => walls.archBridge(mesh, 500, 190, 44),
  stoneBridge: (mesh) => walls.archBridge(mesh, 440, 190, 18),
  woodBridge: (mesh) => walls.woodBridge(mesh, 460, 150),
  pier: (mesh) => walls.woodBridge(mesh, 300, 130),

  pile: goods.pile,
  stall: goods.stall,
  // The cart and the wreck share one builder and differ in this flag alone.
  cart: (mesh) => goods.cart(mesh, false),
  wreck: (mesh) => goods.cart(mesh, true),
  lampPost: street.lampPost,
  stoneLamp: street.stoneLamp,
  well: street.well,
  lion: street.lion,
  burner: street.burner,
  table: goods.table,
  banner: street.banner,
  dyeRack: goods.dyeRack,
  boat: goods.boat,
  campfire: camp.campfire,
  tent: camp.tent,
  watchtower: camp.watchtower,
  weaponRack: camp.weaponRack,
  signpost: street.signpost,
  haystack: goods.haystack,

  // The remainders have different lengths, so looks differ in more than height: variant 3 is 535
  // high with spread 150, trunk 19, 12 clumps and the last crown.
  oak: (mesh, variant) =>
    trees.broadleaf(mesh, {
      height: 400 + (variant % 4) * 45,
      spread: 150 + (variant % 3) * 22,
      trunk: 16 + (variant % 2) * 3,
      clumps: 12 + (variant % 3) * 2,
      bark: 0x6b5a48,
      crown: [
        { dark: 0x2a4420, light: 0x7b933c, leaf: 10, dense: 0.036 },
        { dark: 0x31491f, light: 0x8d9b42, leaf: 10, dense: 0.036 },
        { dark: 0x274227, light: 0x678747, leaf: 11, dense: 0.032 },
        { dark: 0x2d4620, light: 0x7f9440, leaf: 9.5, dense: 0.038 },
      ][variant % 4],
    }),
  // Height grows with the variant while the colour wraps: variants 0 to 2 are 400, 430 and 460
  // high.
  maple: (mesh, variant) =>
    trees.colored(mesh, 0x7a2a14, [0xe08a34, 0xd8602c, 0xe8b040][variant % 3], 400 + variant * 30),
  peach: (mesh, variant) =>
    trees.colored(mesh, 0x9c5470, [0xf2c0cc, 0xf0a8bc][variant % 2], 330 + variant * 40),
  pine: (mesh, variant) => trees.pine(mesh, 450 + variant * 55, 125 + (variant % 2) * 25, 0x1d3826, 0x5c7a46),
  willow: nature.willow,
  bamboo: nature.bamboo,
  deadTree: trees.deadTree,
  ancientTree: trees.ancientTree,
  sapling: (mesh) =>
    trees.broadleaf(mesh, {
      height: 170,
      spread: 52,
      trunk: 5,
      clumps: 6,
      bark: 0x6b5a48,
      crown: { dark: 0x2d4620, light: 0x8fb04a, leaf: 8, dense: 0.04 },
    }),
  bush: nature.bush,
  fern: nature.fern,
  tallGrass: nature.tallGrass,
  flowers: nature.flowerPatch,
  reeds: nature.reeds,
  lotus: nature.lotus,
  log: nature.log,
  stump: nature.stump,
  rock: (mesh, variant) => nature.rock(mesh, variant),
  crag: (mesh, variant) => nature.crag(mesh, variant),
  caveRock: nature.caveRock,
  caveCrag: nature.caveCrag,
  // The second parameter of the builder is a height. Named directly, it would receive the variant,
  // and variant 0 would give a fall of no height.
  waterfall: (mesh) => nature.waterfall(mesh, 346),

  column: ruins.column,
  ruinWall: ruins.ruinWall,
  stoneHead: ruins.stoneHead,
  standingStone: ruins.standingStone,
  shrine: ruins.shrine,
  caveMouth: cave.caveMouth,
  guardian: ruins.guardian,
  sealedGate: cave.sealedGate,
  brazier: cave.brazier,
  // The flag is the only difference from greatShroom; both pass the variant on unchanged.
  shroom: (mesh, variant) => cave.shroom(mesh, variant, false),
  greatShroom: (mesh, variant) => cave.shroom(mesh, variant, true),
  crystal: (mesh, variant) => cave.crystal(mesh, variant, false),
  greatCrystal: (mesh, variant) => cave.crystal(mesh, variant, true),
  rockPillar: cave.rockPillar,
  stalagmite: cave.stalagmite,
  mineCart: cave.mineCart,
  bones: cave.bones,
};
