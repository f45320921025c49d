// The two roads to experience: the dungeon with its waves, and the trial that spends activity points.
import { CS1320_GetLevelCopyPanelSchema, CS1321_SendLevelCopyInfoSchema } from '#proto/copymap';
import { CS2897_JingyanCopyDataSchema, CS2899_JingyanCopyBuyCountSchema } from '#proto/jingyancopy';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { type Feature, on } from '../../feature';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { demandOpen, isOpen } from '../../rules/systems';
import { showDaily } from '../daily';
import { constant, enterDungeon, entriesOf, showEntries } from './dungeon';
import { addGiftBonus, expBonus, hasGiftBonus, showTopUpBonus } from './ExpStay';
import { enterTrial, showPanel, showProgress, unspent } from './trial';

function showChange(player: Player) {
  showEntries(player);
  showDaily(player);
}

export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_EXP]: (player, { mapId }) => enterDungeon(player, mapId),
  [GameEnum.MAP_COPY_TYPE_EXP_TRAIL]: (player, { mapId }) => enterTrial(player, mapId),
};

/**
 * Typed as unknown so that includes also accepts a missing copyType: a map without a config finds
 * no match and gives no bonus.
 */
const roads: readonly unknown[] = [GameEnum.MAP_COPY_TYPE_EXP, GameEnum.MAP_COPY_TYPE_EXP_TRAIL];

/** The bonuses are for all that he gains there, also by the monsters themselves. */
export const killBonus: Feature['killBonus'] = (player, { facts }) =>
  roads.includes(facts.config?.copyType) ? expBonus(player) : 0;

/**
 * held tells whether the bonus is running, as 1 or 0, and not how long it lasts. Adding to a
 * running one leaves it at 1.
 */
export const purses: Feature['purses'] = {
  expBonus: { held: (player) => Number(hasGiftBonus(player)), add: addGiftBonus },
};

export const messages = [
  on(CS2897_JingyanCopyDataSchema, showEntries),
  on(CS2899_JingyanCopyBuyCountSchema, (player) => {
    // The counts are sent below whether or not he could buy, so a refused press still brings his
    // client up to date.
    if (demandOpen(player, GameEnum.ID_FUBEN) && entriesOf(player).buyable) entriesOf(player).buy();
    showChange(player);
  }),
  on(CS1320_GetLevelCopyPanelSchema, showPanel),
  on(CS1321_SendLevelCopyInfoSchema, showProgress),
];

/**
 * Gained activity goes into the store from which the trial takes its points: after gains of 20 and
 * 5 on one day, 25 more can be spent.
 */
export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'gain' && deed.id === standIns.activity) unspent(player).points += deed.count;
  else if (deed.kind === 'topUp') showTopUpBonus(player);
}

export function credits(player: Player, itemId: string, count: number): boolean {
  // The sending is put off to later in the turn, so that it reads the counts then and not in the
  // middle of crediting. Without a credit nothing is sent.
  const isCredited = entriesOf(player).credit(itemId, count);
  if (isCredited) player.game.turn.later(() => showChange(player));
  return isCredited;
}

/**
 * Compares what is left for the trial, not what the day has brought: with 30 gained and 20 spent,
 * a least of 20 is not met.
 */
export const conditions: Feature['conditions'] = {
  checkHuoYueDu: (player, least) => unspent(player).points >= Number(least),
};

/** Who has topped up before it came with that. */
export const ready = showTopUpBonus;

/**
 * Entries and unspent points are both kept by the day, so a client that stays connected needs the
 * new figures of both.
 */
export function newDay(player: Player) {
  showEntries(player);
  showPanel(player);
}

/**
 * The system is asked as well, or players who cannot enter yet would see a dot for their free
 * entries.
 */
export const redDots = (player: Player) => ({
  CopyHall_0: isOpen(player, GameEnum.ID_FUBEN) && entriesOf(player).left > 0,
});

export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.EXPCOPY]: (deed) => deed.kind === 'dungeon' && deed.mapId === constant('mapid'),
};

export const dailyEntries: Feature['dailyEntries'] = {
  [HuoYueDuTaskMainEnum.EXPCOPY](player) {
    const { left, buyable, missed } = entriesOf(player);
    return { left, buyable, missed };
  },
};
