/*
 * Pays each guild member a salary once a day, after enough activity on that day. isSalaryDue
 * decides, salaryOf reads the reward from the guild's level, and the daily record remembers that
 * it was taken.
 */
import {
  CS855_FamilyReceiveSalarySchema,
  CS856_FamilySalaryInfoSchema,
  SC856_FamilySalaryInfoSchema,
} from '#proto/family';
import { readEntries } from '../../../../src/core/helpers/goods';
import { FamilyTip } from '../../../../src/modules/family/terms';
import { tell } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { demandGuild, type Guild, guildSetting, levelOf } from '../../rules/guilds';
import { trade } from '../../rules/trade';
import { activityToday } from '../daily';

const today = (player: Player) => player.daily('guildSalary', () => ({ isTaken: false }));

/**
 * Activity equal to the setting is enough.
 */
export const isSalaryDue = (player: Player) =>
  !today(player).isTaken && activityToday(player) >= Number(guildSetting('salaryHuoyuedu'));

export function salaryOf(guild: Guild) {
  const { rewardPars, rewardValues } = levelOf(guild);
  return readEntries(rewardPars, rewardValues);
}

function showSalary(player: Player) {
  player.send(SC856_FamilySalaryInfoSchema, {
    huoyuedu: activityToday(player),
    status: Number(today(player).isTaken),
  });
}

export const salaryMessages = [
  on(CS856_FamilySalaryInfoSchema, showSalary),
  on(CS855_FamilyReceiveSalarySchema, (player) => {
    const guild = demandGuild(player);
    if (!guild) return;
    // Two things can make the salary not due; having taken it is looked at first, so the tip names
    // the true reason.
    if (!isSalaryDue(player))
      tell(player, today(player).isTaken ? FamilyTip.TAKEN_ALREADY : FamilyTip.SHORT_OF_ACTIVITY);
    else if (trade(player, [], salaryOf(guild))) today(player).isTaken = true;
    // The state is sent after a refusal too. isTaken is set only when the trade succeeds, so a
    // failed one leaves the salary due.
    showSalary(player);
  }),
];
