// The layers of the rune tower. Its map, its rows and the realm's sweep are all made from this.
import { standIns } from '../../../src/core/helpers/goods';
import { RUNE_ESSENCE, RUNE_KINDS, RUNE_QUALITIES, runeId } from './runes';

export const RUNE_TOWER_MAP = '20200';
export const RUNE_TOWER_TAB = 20200;
export const RUNE_TOWER_LEVEL = 36;

type Prize = readonly [itemId: string, count: number];

const LAYERS = 60;
const COINS = standIns.bindMoney;
/** Every so many layers open a slot for a rune, up to the last slot's; above that they pay more essence. */
const MILESTONE = 5;
const LAST_SLOT = 35;
const LAYERS_OF_A_QUALITY = 15;

const keepers: [kind: string, name: string][] = [
  ['boarKing', '獠牙蛮王'],
  ['moonWolf', '啸月狼主'],
  ['snakeQueen', '碧鳞蛇母'],
  ['batKing', '血翼蝠君'],
  ['stoneKing', '磐石巨灵'],
  ['spiderQueen', '千丝蛛后'],
  ['corpseKing', '不腐尸皇'],
  ['iceKing', '玄冰魔君'],
  ['warlord', '破阵蛮将'],
  ['ghostKing', '幽冥鬼帝'],
];

function runeOf(layer: number, better = 0): Prize {
  const quality = Math.min(Math.ceil(layer / LAYERS_OF_A_QUALITY) + better, RUNE_QUALITIES);
  return [runeId(1 + ((layer - 1 + Math.floor(layer / RUNE_KINDS)) % RUNE_KINDS), quality), 1];
}

export const runeLayers = Array.from({ length: LAYERS }, (_, i) => {
  const layer = i + 1;
  const isMilestone = layer % MILESTONE === 0;
  const usual: Prize[] = [runeOf(layer), [RUNE_ESSENCE, 10 + layer * 2], [COINS, 1000 + layer * 200]];
  const bonus: Prize | undefined = isMilestone && layer > LAST_SLOT ? [RUNE_ESSENCE, layer * 10] : undefined;
  return {
    layer,
    level: RUNE_TOWER_LEVEL + i * 3,
    boss: { id: String(2_020_000 + layer), level: 30 + layer * 4, of: keepers[i % keepers.length] },
    usual,
    opensSlot: isMilestone && layer <= LAST_SLOT,
    bonus,
    treasure: layer % (2 * MILESTONE) ? undefined : runeOf(layer, 1),
  };
});

/** By the highest layer cleared. */
export const sweepReward = (cleared: number): Prize[] => [
  [RUNE_ESSENCE, 10 + cleared * 5],
  [COINS, cleared * 500],
];
