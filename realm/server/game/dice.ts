import {
  CS2627_DicePropertyInfoSchema,
  SC2627_DicePropertyInfoSchema,
  SC2628_DicePropertySchema,
} from '#proto/base';
import { BEST_FACE } from '../../../src/modules/dice/terms';
import { type Feature, on } from '../feature';
import { itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { chance } from '../rules/draws';

/** The last face of each die, by its template. */
const faces = (player: Player) => player.keep<Record<string, number>>('dice', () => ({}));

/** 0 for a die that he has never rolled. */
const faceOf = (player: Player, itemId: string) =>
  Object.hasOwn(faces(player), itemId) ? faces(player)[itemId] : 0;

/** A die's template says what each pip adds: "attribute,amount;…". */
function bonusOf(player: Player, itemId: string) {
  const num = faceOf(player, itemId);
  if (!num) return [];
  const perPip = itemTemplate(itemId)?.useMagicPropar.split(';') ?? [];
  return perPip
    .map((entry) => entry.split(','))
    .map(([key, amount]) => ({ key, value: Number(amount) * num }));
}

/** The die lies as it has fallen, also when he comes back to it: his bonus is that of this face. */
const show = (player: Player, itemId: string) =>
  player.send(SC2627_DicePropertyInfoSchema, {
    num: faceOf(player, itemId),
    pro: bonusOf(player, itemId),
  });

export const attributes = (player: Player) => Object.keys(faces(player)).flatMap((id) => bonusOf(player, id));

export function ready(player: Player) {
  player.send(SC2628_DicePropertySchema, { playPro: attributes(player) });
}

/** Nothing tells how many rolls lead to the best face; behind it, there is none. */
export const stillTakes: Feature['stillTakes'] = (player, itemId) =>
  faceOf(player, itemId) === BEST_FACE ? 0 : undefined;

export const uses: Feature['uses'] = {
  M_Dice(player, _parameter, _count, { itemId }) {
    faces(player)[itemId] = 1 + Math.floor(chance(player.game) * BEST_FACE);
    show(player, itemId);
    ready(player);
    return 0;
  },
};

export const messages = [on(CS2627_DicePropertyInfoSchema, (player, { itemId }) => show(player, itemId))];
