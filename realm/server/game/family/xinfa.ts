/*
 * Lets a guild member raise his xinfa step by step along a table. The Ladder holds the rules of
 * climbing, and this code supplies its rows, costs and attributes. Looking at it needs no guild;
 * raising it does.
 */
import {
  CS980_FamilyXinfaInfoSchema,
  CS981_FamilyXinfaLevelUpSchema,
  SC980_FamilyXinfaInfoSchema,
} from '#proto/family';
import { readEntries } from '../../../../src/core/helpers/goods';
import { familyTables } from '../../../../src/modules/family/tables';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { demandGuild } from '../../rules/guilds';
import { Ladder } from '../../rules/Ladder';
import { rowsOf } from '../../tables';

/** What is learnt stays with the player when he leaves. */
export const xinfa = new Ladder({
  name: 'xinfa',
  steps: () => Object.values(rowsOf(familyTables.familyXinfas)),
  // Conditions and consumed goods go into one list, conditions first, so the ladder gets both as
  // the cost of a step.
  cost: (row) => [
    ...readEntries(row.conditionType, row.conditionPars),
    ...readEntries(row.consumeType, row.consumePars),
  ],
  attributes: (row) => row.propertys,
});

export function showXinfa(player: Player) {
  player.send(SC980_FamilyXinfaInfoSchema, {
    familyMoney: player.state.familyMoney,
    level: xinfa.at(player)?.id,
  });
}

export const xinfaMessages = [
  on(CS980_FamilyXinfaInfoSchema, showXinfa),
  on(CS981_FamilyXinfaLevelUpSchema, (player) => {
    // The guild is demanded first, so nobody without one can raise a level. The new state is sent
    // only after a successful raise.
    if (demandGuild(player) && xinfa.raise(player)) showXinfa(player);
  }),
];
