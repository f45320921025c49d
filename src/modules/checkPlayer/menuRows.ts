import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';

const TEXT_WHISPER = 25_101;
const TEXT_INVITE_TO_FAMILY = 25_102;

/** The chat's rows, between the private channel and, for a member of a guild, the invitation to it. */
export function menuRows(): { type: string; name: string }[] {
  const { chat, user } = Global.model;
  const rows = [
    { type: 'whisper', name: Lang.get(TEXT_WHISPER) },
    ...chat.getCheckPlayerTypeArr(),
    ...(user.data.commonData.familyId ? [{ type: 'family', name: Lang.get(TEXT_INVITE_TO_FAMILY) }] : []),
  ];
  return rows.filter(({ type }) => contributions.playerActions?.[type]);
}
