import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { PlayerAtHand } from '../../ui/playerActions';

const TEXT_WHISPER = 25_101;
const TEXT_INVITE_TO_FAMILY = 25_102;

/** The rows that all have, in their order, with their texts. */
const headMenu = { info: 18021, friend: 18022, blacklist: 18023, team: 18024, trade: 3258 };

const getCheckPlayerTypeArr = () =>
  Object.entries(headMenu)
    .filter(([type]) => type !== 'team' || Global.model.systemPrem.checkSysOpen(GameEnum.ID_TEAM))
    .map(([type, text]) => ({ type, name: Lang.get(text) }));

/** Above them stands the private channel; below, for a member of a guild, the invitation to it. */
export function menuRows(target: PlayerAtHand): { type: string; name: string }[] {
  const { friends, user } = Global.model;
  const ties: Readonly<Record<string, boolean>> = friends.tiesTo(target);
  const rows = [
    { type: 'whisper', name: Lang.get(TEXT_WHISPER) },
    ...getCheckPlayerTypeArr(),
    ...(user.data.commonData.familyId ? [{ type: 'family', name: Lang.get(TEXT_INVITE_TO_FAMILY) }] : []),
  ];
  return rows.filter(({ type }) => contributions.playerActions?.[type] && !ties[type]);
}
