/*
 * Announces to the realm when a boss is slain, and passes on what an operator types as a notice.
 */
import { playerText } from '../../../src/core/helpers/playerText';
import { Notice } from '../../../src/modules/tips/tables';
import type { Monster } from '../combat/Monster';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import { announce } from '../rules/notices';
import { Instance } from '../scene/Instance';

export function slain({ isBoss, template, map }: Monster, player: Player) {
  // An instance without a key in its rules counts as private, so bosses slain there go
  // unannounced.
  const isPrivate = map instanceof Instance && map.rules.key === undefined;
  if (isBoss && !isPrivate)
    announce(player.game, Notice.BOSS_SLAIN, player.common.name, map.facts.name, template.name);
}

export const commands: Feature['commands'] = {
  /** "@notice 今晚八点维护" */
  notice(player, ...words) {
    // Without words nothing is announced, and the command reports failure.
    if (words.length) announce(player.game, Notice.OPERATOR, playerText(words.join(' ')));
    return words.length > 0;
  },
};
