/*
 * Keeps a ladder of levels that a player climbs by holding enough prestige. The purse and the chat
 * command both add through addPrestige, which stores the sum under the player's 'prestige' key,
 * and a promotion request compares that sum with the current row. newDay shrinks the sum as days
 * pass, and softens compares the sums of two fighters to adjust a hit.
 */
import { RankingTypeEnum } from '#proto/base';
import {
  CS2360_GetShenWeiInfoSchema,
  CS2361_ShenWeiLvUpSchema,
  SC2360_GetShenWeiInfoSchema,
} from '#proto/shenbing';
import { godPowerTables } from '../../../src/modules/godPower/tables';
import { buffTable } from '../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { GOD_POWER_SYSTEM } from '../../content/godPower';
import { tell } from '../amounts';
import type { Hit } from '../combat/hooks';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { Ladder, TIP_LADDER_TOP } from '../rules/Ladder';
import { isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_TOO_LITTLE_PRESTIGE = 24_108;
const WHOLE = 10_000;

/** Prestige is a threshold: a promotion does not spend it. */
export const godPower = new Ladder({
  name: 'godPower',
  system: GOD_POWER_SYSTEM,
  steps: () => Object.values(rowsOf(godPowerTables.godPowerVos)),
  // The ladder itself charges nothing and knows nothing of prestige, so isDue has to be asked
  // wherever a raise is offered or made.
  cost: () => [],
  attributes: (row) => row.propertys,
});

const kept = (player: Player) => player.keep('prestige', () => ({ held: 0 }));
const levelOf = (player: Player) => godPower.at(player)!;
const isDue = (player: Player) => levelOf(player).canRiseWith(kept(player).held);

const show = (player: Player) =>
  player.send(SC2360_GetShenWeiInfoSchema, { level: levelOf(player).lv, exp: kept(player).held });

export function addPrestige(player: Player, amount: number) {
  kept(player).held += amount;
  player.changed();
  show(player);
}

export const purses: Feature['purses'] = {
  prestige: { held: (player) => kept(player).held, add: addPrestige },
};

export const messages = [
  on(CS2360_GetShenWeiInfoSchema, show),
  on(CS2361_ShenWeiLvUpSchema, (player) => {
    // The top is checked first, so that a player on the last step gets that tip and not the one
    // about prestige.
    if (!godPower.next(player)) tell(player, TIP_LADDER_TOP);
    else if (!isDue(player)) tell(player, TIP_TOO_LITTLE_PRESTIGE);
    else if (godPower.raise(player)) show(player);
  }),
];

export const uses: Feature['uses'] = {
  M_ShenWei(player, amount, times) {
    // The number of uses goes to trade as an option and is not multiplied in here.
    trade(player, [], [{ of: 'prestige', count: Number(amount) }], { times });
    return 0;
  },
};

export function newDay(player: Player, days: number) {
  // The loss compounds over several days but is rounded once, upwards. With a deductValue of 1000
  // the share is 0.9, so 101 prestige after 2 days is 81.81 and becomes 82.
  const share = 1 - levelOf(player).deductValue / WHOLE;
  kept(player).held = Math.ceil(kept(player).held * share ** days);
  if (isOpen(player, GOD_POWER_SYSTEM)) show(player);
}

export function softens(hit: Hit) {
  const [attacker, victim] = [hit.caster.player, hit.target.player];
  // Only a hit between two players counts, and only if the attacker holds strictly more prestige;
  // equal sums change nothing.
  if (!attacker || !victim || hit.amount <= 0 || kept(victim).held >= kept(attacker).held) return;
  const [buffId] = levelOf(attacker).effect_param.split(',');
  // The sign in the buff row decides the direction: 0.05 turns 200 into 210, and -0.05 turns it
  // into 190.
  hit.amount *= 1 + parseFloat(rowsOf(buffTable)[buffId].effectFirstMagicParam);
}

/** The podium is never empty. Of the same title, whoever holds any prestige leads. */
export const matures: Feature['matures'] = (resident, place) => {
  // With 11 steps, a place of 0.55 gives floor(5.5), which is 5.
  godPower.moveTo(resident, Math.floor(place * (godPower.steps.length - 1)));
  kept(resident).held = 0;
};

export const attributes = (player: Player) => godPower.attributes(player);
export const redDots = (player: Player) => ({ GodPower_promote: isDue(player) && godPower.canRaise(player) });
export const viewed: Feature['viewed'] = (player) => ({ shenweiLv: levelOf(player).lv });

export const rankings: Feature['rankings'] = {
  [RankingTypeEnum.SHENWEI]: (player) => ({ counter: levelOf(player).lv, value: kept(player).held }),
};

export const commands: Feature['commands'] = {
  /** "@prestige 5000" */
  prestige(player, amount) {
    // Up to nine digits without sign or fraction, so the command cannot lower the sum.
    if (!/^\d{1,9}$/.test(amount)) return false;
    addPrestige(player, Number(amount));
    return true;
  },
};
