import { type CS350_Resolve, CS350_ResolveSchema } from '#proto/common';
import type { UniverResolveVo } from '../../../src/core/tables/UniverResolveVo';
import { propsTables } from '../../../src/modules/bag/tables';
import { refuse } from '../amounts';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

declare module '../feature' {
  interface Feature {
    /** The rules by which the pieces of the feature's set are resolved, one for each request; none before its page opens. */
    resolveRules?(player: Player): Record<string, UniverResolveVo>;
  }
}

const TIP_NOT_HELD = 51;
const TIP_NOT_RESOLVED = 15_190;

function ruleFor<Rule extends { consumparams: string }>(rules: Record<string, Rule>, id: string) {
  return Object.values(rules).find(({ consumparams }) => consumparams === id);
}

/** A request without a count takes one piece of a set, but all that is held of anything else, such as runes. */
function resolveOne(player: Player, id: string, wanted: number): boolean {
  const ofSet = player.game.firstAnswer('resolveRules', (rules) => ruleFor(rules(player), id));
  const rule = ofSet ?? ruleFor(rowsOf(propsTables.resolveitem), id);
  if (!rule) return refuse(player, TIP_NOT_RESOLVED);
  const held = inventoryOf(player).count(id);
  if (!held) return refuse(player, TIP_NOT_HELD);
  const [reward, count] = rule.rewarditem;
  const times = wanted || (ofSet ? 1 : held);
  return trade(player, [items(id)], [items(reward, Number(count))], { times });
}

/** All that it names, or nothing. There is no reply: the bag changes. */
function resolve(player: Player, { itemId, itemCount }: CS350_Resolve) {
  inventoryOf(player).transaction(() =>
    itemId.every((id, i) => itemId.indexOf(id) < i || resolveOne(player, id, itemCount[i] ?? 0)),
  );
}

export const messages = [on(CS350_ResolveSchema, resolve)];
