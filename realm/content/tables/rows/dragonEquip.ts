/*
 * Derives the tables for exchanging, raising and resolving dragon pieces from one list of pieces
 * and a number of phases. Every pairing of phase and piece is laid out once and feeds both the
 * raising and the resolving rows, so the souls returned follow from the souls spent. The soul
 * item, the system with its three tabs, and the links complete the set.
 */
import { DRAGON_SOUL, dragonSystems, dragonTables } from '../../../../src/modules/dragonEquip/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { dragonOffers, dragonPieces } from '../dragonOffers';
import { material } from '../ladders';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { DRAGON_PHASES, pieceId } from './equipmentSets';

/**
 * These ids serve both as the tabs of the system and as link keys. The links open tabs 1, 2 and 3,
 * in the same order as the system lists them.
 */
const { window, exchange, raise, resolve } = dragonSystems;

/** The part of the souls spent on a piece that resolving gives back. */
const RETURNED = 0.6;

const phases = Array.from({ length: DRAGON_PHASES }, (_, i) => i + 1);
/**
 * The phase is the outer loop and the piece the inner one. Resolving rows are numbered by position
 * here, so reordering the pieces or adding one shifts their ids.
 */
const steps = phases.flatMap((phase) => dragonPieces.map((piece) => ({ ...piece, phase })));

/**
 * Souls for the single step into a phase: 0 for phase 1, 10 for phase 2, 20 for phase 3.
 */
const soulsFor = (phase: number) => 10 * (phase - 1);
/**
 * Sums the steps up to and including `phase`: phase 3 gives 0 + 10 + 20 = 30.
 */
const spentUpTo = (phase: number) => phases.slice(0, phase).reduce((sum, one) => sum + soulsFor(one), 0);

/**
 * Phase 1 costs one piece instead of souls. Resolving counts the price as well as the raising: a
 * piece priced 100 at phase 3 returns floor(130 × 0.6) = 78 souls. Flooring keeps the amount whole
 * and never above that share.
 */
export default [
  rows(
    dragonTables.dragonequipvos,
    steps.map(({ slot, phase }) => ({
      pos: slot,
      id: phase,
      currentequipid: pieceId(slot, phase),
      propertyValues: phase > 1 ? `${DRAGON_SOUL},${soulsFor(phase)}` : `${pieceId(slot)},1`,
    })),
  ),
  rows(
    dragonTables.dragonexchangvos,
    dragonOffers.map(({ slot, phase, price }) => ({
      id: pieceId(slot, phase),
      costValue: price ? `${DRAGON_SOUL},${price}` : '',
    })),
  ),
  rows(
    dragonTables.dragonresolve,
    steps.map(({ slot, phase, price }, i) => ({
      id: i + 1,
      consumparams: pieceId(slot, phase),
      rewarditem: [DRAGON_SOUL, String(Math.floor((price + spentUpTo(phase)) * RETURNED))],
    })),
  ),
  ...material({
    id: DRAGON_SOUL,
    name: '龙魂',
    icon: 'dragonSoul',
    quality: 4,
    des: '上古真龙的一缕残魂，可兑换龙装，也是龙装进阶的材料。',
    price: 8,
    usedAt: raise,
    system: window,
    ways: [resolve],
  }),

  ...system({
    id: window,
    name: '龙装',
    level: 58,
    icon: 'dragonEquip',
    window: UIEnum.DRAGONEQUIP,
    menu: { place: 'top' },
    tabs: [
      { id: exchange, name: '龙装兑换' },
      { id: raise, name: '龙装进阶' },
      { id: resolve, name: '龙装分解' },
    ],
  }),
  links({
    [exchange]: { name: '龙装兑换', icon: 'dragonEquip', system: exchange, opens: [UIEnum.DRAGONEQUIP, 1] },
    [raise]: { name: '龙装进阶', icon: 'dragonEquip', system: raise, opens: [UIEnum.DRAGONEQUIP, 2] },
    [resolve]: { name: '龙装分解', icon: 'dragonEquip', system: resolve, opens: [UIEnum.DRAGONEQUIP, 3] },
  }),
  texts({ 3116: '需要：', 3119: '寻 宝', 3120: '兑 换' }),
  tips({ 156: '累计寻宝{count}次后方可进入' }),
];
