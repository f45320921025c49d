/*
 * Builds the rows of the menu on another player. Candidates are gathered in a fixed order, some of
 * them only while a system is open or the user has a `familyId`, and are then thinned out by the
 * registered actions and by the ties to the target.
 */
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { PlayerAtHand } from '../../ui/playerActions';

const TEXT_TRADE = 3258;

const getCheckPlayerTypeArr = () => [
  { type: 'info', name: '查看信息' },
  { type: 'friend', name: '加为好友' },
  { type: 'blacklist', name: '加入黑名单' },
  ...(Global.model.systemPrem.checkSysOpen(GameEnum.ID_TEAM) ? [{ type: 'team', name: '邀请组队' }] : []),
  { type: 'trade', name: Lang.get(TEXT_TRADE) },
];

/** Above them stands the private channel; below, for a member of a guild, the invitation to it. */
export function menuRows(target: PlayerAtHand): { type: string; name: string }[] {
  const { friends, user } = Global.model;
  const ties: Readonly<Record<string, boolean>> = friends.tiesTo(target);
  const rows = [
    { type: 'whisper', name: '私 聊' },
    ...getCheckPlayerTypeArr(),
    ...(user.data.commonData.familyId ? [{ type: 'family', name: '邀请入宗' }] : []),
  ];
  // A row stays only if `contributions.playerActions` has an entry under its `type`, so with none
  // registered the menu is empty. Ties use the same keys: a true `friend` tie drops the `friend`
  // row.
  return rows.filter(({ type }) => contributions.playerActions?.[type] && !ties[type]);
}
