// The sealing of demons: a private run for each layer. Each week begins with the first again.
import * as family from '#proto/family';
import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { SECOND } from '../../../src/core/timeUnits';
import { type FamilyFengmoVo, familyActiveTables } from '../../../src/modules/familyActive/tables';
import { FamilyActiveTip as Tip } from '../../../src/modules/familyActive/terms';
import { buffTable } from '../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { FENGMO_MAP, FENGMO_READY } from '../../content/maps/places/familyActive';
import { resultOf, tell } from '../amounts';
import type { Hit } from '../combat/hooks';
import { type CopyRun, type Outcome, runOf, startCopy } from '../copies/CopyRun';
import { packOf } from '../copies/waves';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { demand } from '../rules/conditions';
import { demandGuild, levelOf } from '../rules/guilds';
import { award } from '../rules/post';
import { rowsOf } from '../tables';
import { leaveCopy } from './copy';

/**
 * Holds the highest layer passed this week, counted from 0, so passed + 1 is the next one to
 * fight.
 */
const progress = (player: Player) => player.weekly('fengmo', () => ({ passed: 0 }));
const layerRow = (layer: number | string): FamilyFengmoVo | undefined =>
  rowsOf(familyActiveTables.familyFengmoVos)[layer];

/**
 * Settles a run that has ended, with the row of the layer that was fought.
 */
function end(run: CopyRun, outcome: Outcome, { id, rewardPars, rewardValues }: FamilyFengmoVo) {
  // After anything but a win the list is empty, so only the result is sent. If the week turns
  // during layer 5, passed is 0 and not 4: it stays 0, but the reward is still awarded.
  for (const player of outcome === 'won' ? run.players : []) {
    // A layer that was begun last week does not count for this one.
    if (progress(player).passed === id - 1) progress(player).passed = id;
    award(player, readEntries(rewardPars, rewardValues), {
      title: '宗门封魔',
      content: `这是通过第${id}层的奖励。`,
    });
  }
  const result = resultOf(outcome === 'won');
  run.send(family.SC899_FamilyFengMoChallengeResultSchema, { result });
}

export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO](player, { mapId }) {
    const guild = demandGuild(player);
    if (!guild) return;
    // The player does not choose a layer: it follows from his progress. No row after the last one
    // passed means that all are done.
    const row = layerRow(progress(player).passed + 1);
    if (!row) return tell(player, Tip.ALL_PASSED);
    // The guild's level caps the layers too, so a player can be held back by his guild although he
    // meets the layer's own conditions.
    if (row.id > levelOf(guild).fengmoLimit) return tell(player, Tip.FAMILY_TOO_LOW, row.id);
    if (!demand(player, row.conditionPars, row.conditionValues)) return;
    if (row.id === 1) tell(player, Tip.BEGINS_ANEW);
    // The time to get ready is added to the layer's countDown, so that it does not shorten the
    // fight. The layer's id travels in extraParam, where softens finds it again.
    startCopy(player, mapId, {
      lasts: FENGMO_READY + row.countDown * SECOND,
      pause: FENGMO_READY,
      waves: [[packOf(row.bossId, row.count)]],
      extraParam: String(row.id),
      losesOnDeath: true,
      // The row is bound when the run starts, so the outcome is settled for the layer fought even
      // if the weekly progress has changed since.
      ended: (run, outcome) => end(run, outcome, row),
    });
  },
};

export const messages = [
  on(family.CS893_FamilyFengMoInfoSchema, (player) => {
    // After the last layer there is no next row, and the page shows the one passed last.
    const { passed } = progress(player);
    player.send(family.SC893_FamilyFengMoInfoSchema, {
      showLayer: layerRow(passed + 1)?.id ?? passed,
      passNum: passed,
    });
  }),
];

/** The layer's buff. Clients list it by themselves, so it is not given as others are. */
export function softens(hit: Hit) {
  // Only hits by players on targets that are not players are changed, and only on this map.
  const { map, player } = hit.caster;
  if (!player || hit.target.player || map.facts.id !== FENGMO_MAP) return;
  // The way leads from the run to its layer and from there to the buff. If a link is missing, buff
  // is undefined and the hit stays as it was.
  const buff = rowsOf(buffTable)[layerRow(runOf(map)?.extraParam ?? 0)?.buff ?? ''];
  // The parameter is a share added to 1: with 0.2 a hit of 100 becomes 120, with -0.3 it becomes
  // 70.
  if (buff?.effectFirstMagic === PropertyType.HURT_RATIO)
    hit.amount = Math.round(hit.amount * (1 + Number(buff.effectFirstMagicParam)));
}

/** Who is dead when the result closes asks to revive, not to leave. */
export function revived(player: Player) {
  // Without an outcome the run is still going on, and a player who stands up stays in it.
  if (player.common.mapId === FENGMO_MAP && runOf(player)?.outcome) leaveCopy(player);
}
