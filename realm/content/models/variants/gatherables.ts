/*
 * Gives the things that players gather their models. Ids and names come from the table of
 * gatherables, while the shape, the height and the dye are chosen here. Every variant starts as a
 * chest, and most then replace it with a small prop of their own. Things that may look alike share
 * one sculptor, so a change to `jar`, `stake` or `crystals` shows in many places at once.
 */
import { gatherables } from '../../tables/tasks/gatherables';
import {
  bowl,
  cocoon,
  cricket,
  crystals,
  drum,
  earth,
  herb,
  lamp,
  lot,
  mapleLeaf,
  pebble,
  root,
  slab,
  stake,
  steamer,
} from '../props/gatherables';
import { jar } from '../props/jar';
import type { Variant } from '../Sculptor';

/**
 * Copies only the id and the name, so other fields of a table row don't slip into the variant. It
 * is spread first in each entry, and what follows adds to it.
 */
const chest = ({ id, name }: { id: string; name: string }) => ({ id, name, of: 'xiangzi_cangcuilou' });
/**
 * Only the height differs from one prop to the next. `as const` keeps the type of the texture at
 * exactly 256, where it would otherwise widen to any number.
 */
const entry = (height: number) => ({ height, width: 44, actions: ['stand'], texture: 256 as const });

/**
 * The first two give neither sculptor nor entry and so remain dyed chests. Where a sculptor stands
 * by its bare name, no colour is chosen here; where a colour is wanted, as for the numbing herb, a
 * closure passes it in. The lists of keys are marked `as const` so that the compiler knows each
 * key and rejects one that the table lacks. A new thing that looks like others needs just its key
 * in their list. `satisfies` checks the whole against `Variant` and still keeps the narrower
 * types.
 */
export default [
  { ...chest(gatherables.armoury), dye: 'saturate(0.6)', dyeSkin: true },
  { ...chest(gatherables.goods), dye: 'sepia(0.5) brightness(1.15)', dyeSkin: true },
  { ...chest(gatherables.herb), entry: entry(104), sculpt: herb },
  { ...chest(gatherables.numbHerb), entry: entry(104), sculpt: () => herb('#3a6aff') },
  { ...chest(gatherables.sneezeHerb), entry: entry(104), sculpt: () => herb('#fff6e8') },
  ...(['forDark', 'forHome', 'forTea'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(50),
    // All three share shape and colour and differ only in id and name, so they can't be told apart
    // by their looks.
    sculpt: () => slab('#a3a594'),
  })),
  ...(['oldForDark', 'oldForHome', 'oldForTea'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(50),
    // The old slabs have the same shape and height as those above; the darker, greener colour
    // alone sets them apart.
    sculpt: () => slab('#6f7852'),
  })),
  ...(['leftLot', 'middleLot', 'rightLot'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(70),
    sculpt: lot,
  })),
  { ...chest(gatherables.crystal), entry: entry(112), sculpt: crystals },
  { ...chest(gatherables.soulHerb), entry: entry(104), sculpt: herb },
  { ...chest(gatherables.sealStone), entry: entry(112), sculpt: crystals },
  { ...chest(gatherables.soulSilk), entry: entry(120), sculpt: cocoon },
  { ...chest(gatherables.spring), entry: entry(75), sculpt: jar },
  { ...chest(gatherables.lamp), entry: entry(62), sculpt: lamp },
  {
    ...chest(gatherables.order),
    entry: entry(112),
    sculpt: crystals,
    dye: 'grayscale(0.9) brightness(0.9)',
    dyeSkin: true,
  },
  {
    ...chest(gatherables.moon),
    entry: entry(112),
    sculpt: crystals,
    dye: 'hue-rotate(170deg) saturate(0.5) brightness(1.4)',
    dyeSkin: true,
  },
  ...[gatherables.tiger, gatherables.letter].map((one) => ({ ...chest(one), entry: entry(75), sculpt: jar })),
  {
    ...chest(gatherables.tigerToday),
    entry: entry(75),
    sculpt: jar,
    dye: 'hue-rotate(60deg) saturate(0.7) brightness(0.8)',
    dyeSkin: true,
  },
  ...[gatherables.farDrum, gatherables.midDrum, gatherables.nearDrum].map((one) => ({
    ...chest(one),
    entry: entry(70),
    sculpt: drum,
  })),
  { ...chest(gatherables.pebble), entry: entry(78), sculpt: pebble },
  { ...chest(gatherables.stake), entry: entry(95), sculpt: stake },
  ...(['wangyou', 'laughing', 'sleepy'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(104),
    sculpt: herb,
    dye: 'hue-rotate(200deg)',
    dyeSkin: true,
  })),
  ...(['westSeam', 'midSeam', 'eastSeam'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(112),
    sculpt: crystals,
    dye: 'hue-rotate(150deg) brightness(1.3)',
    dyeSkin: true,
  })),
  { ...chest(gatherables.recipe), entry: entry(75), sculpt: jar },
  { ...chest(gatherables.buns), entry: entry(44), sculpt: steamer },
  { ...chest(gatherables.leaf), entry: entry(40), sculpt: mapleLeaf },
  { ...chest(gatherables.cricket), entry: entry(54), sculpt: cricket },
  { ...chest(gatherables.breeze), entry: entry(75), sculpt: jar },
  {
    ...chest(gatherables.youngSnake),
    entry: entry(40),
    sculpt: root,
    dye: 'hue-rotate(60deg)',
    dyeSkin: true,
  },
  { ...chest(gatherables.dryRoot), entry: entry(40), sculpt: root, dye: 'grayscale(0.6)', dyeSkin: true },
  { ...chest(gatherables.wetRoot), entry: entry(40), sculpt: root, dye: 'brightness(0.6)', dyeSkin: true },
  ...(['rootPot', 'wangyouPot'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(104),
    sculpt: herb,
  })),
  ...(['gallPot', 'scalePot', 'honey', 'plum', 'wine'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(75),
    sculpt: jar,
  })),
  ...(['fallsGust', 'mapleGust', 'lakeGust'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(112),
    sculpt: crystals,
    dye: 'hue-rotate(150deg) brightness(1.3)',
    dyeSkin: true,
  })),
  ...(
    [
      'wordBowl',
      'jumpBowl',
      'herbBowl',
      'moonBowl',
      'waveBowl',
      'bunForLan',
      'bunForYan',
      'bunForShi',
    ] as const
  ).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(30),
    sculpt: bowl,
  })),
  ...(['ham', 'firewood', 'shoe', 'bucket'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(44),
    sculpt: steamer,
  })),
  ...(['eastOil', 'faceOil', 'passageOil'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(62),
    sculpt: lamp,
    dye: 'brightness(0.6)',
    dyeSkin: true,
  })),
  ...(['staff', 'comb', 'gourd'] as const).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(40),
    sculpt: earth,
    dye: 'grayscale(0.9) brightness(1.2)',
    dyeSkin: true,
  })),
  ...(
    [
      ...(['bridgeHook', 'hallHook', 'passageHook', 'stillLit', 'allHome', 'nextTime'] as const),
      ...(['lampCard', 'tigerCard', 'hundredCard'] as const),
      ...(['plain', 'granny', 'rabbit', 'osmanthus', 'bean', 'steady', 'echo', 'sill'] as const),
    ] as const
  ).map((one) => ({ ...chest(gatherables[one]), entry: entry(95), sculpt: stake })),
  ...(
    ['target', 'four', 'five', 'six', 'ahua', 'ahuang', 'xiaohei', 'moonWord', 'sunWord', 'leafWord'] as const
  ).map((one) => ({
    ...chest(gatherables[one]),
    entry: entry(95),
    sculpt: stake,
  })),
  ...(
    [
      'cubs',
      'nest',
      'islet',
      'byMaple',
      'byFalls',
      'byPavilion',
      'mapleTea',
      'fallsTea',
      'pavilionTea',
    ] as const
  ).map((one) => ({ ...chest(gatherables[one]), entry: entry(40), sculpt: earth })),
] satisfies Variant[];
