/*
 * Pairs the rows of a player menu with what they do. A row's `type` is the key into `actions`, so
 * a row and its handler must be spelled alike. The handlers hold no state: they take what they
 * need from the `Target` and pass it on to a page, a model or a proxy.
 */
import { ChatChannelEnum } from '#proto/chat';
import { RelationshipEnum } from '#proto/friend';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const TEXT_WHISPER = 25_101;
const TEXT_INVITE_TO_FAMILY = 25_102;

export interface Target {
  readonly id: string;
  readonly name: string;
  readonly lv: number;
}

/** The chat's rows, between the private channel and, for a member of a guild, the invitation to it. */
export function menuRows(): { type: string; name: string }[] {
  const { chat, user } = Global.model;
  return [
    { type: 'whisper', name: Lang.get(TEXT_WHISPER) },
    ...chat.getCheckPlayerTypeArr(),
    ...(user.data.commonData.familyId ? [{ type: 'family', name: Lang.get(TEXT_INVITE_TO_FAMILY) }] : []),
  ];
}

/**
 * A lookup by an unknown type gives undefined, hence the type: a caller has to check before
 * calling.
 */
export const actions: Record<string, ((target: Target) => void) | undefined> = {
  whisper: ({ id, name }) =>
    UIManager.jumpPage(UIEnum.CHAT, ChatChannelEnum.SECRET, { targetId: id, targetName: name }),
  info: ({ id }) => Global.model.viewPlayerProxy.viewPlayerInfo(id),
  // This and the blacklist send the same request, told apart by the relationship alone. Both go by
  // the name, not the id.
  friend: ({ name }) => Global.model.friendsProxy.addFriend(name, RelationshipEnum.FRIEND),
  blacklist: ({ name }) => Global.model.friendsProxy.addFriend(name, RelationshipEnum.BLACKLIST),
  // A line of the chat does not tell his team; the server knows.
  team: ({ id, name, lv }) => Global.model.team.inviteToTeam(String(lv), id, name, ''),
  family: ({ id }) => Global.model.familyProxy.send873_familyInvite(id),
  trade({ id, lv }) {
    const { trade, tradeProxy } = Global.model;
    // The level belongs to the second check, on the other player; the first gets an empty
    // parameter. No request is sent unless `checkEnough` agrees.
    if (trade.checkEnough(['checkMyTradeOpen', 'checkHisTradeOpen'], ['', String(lv)]))
      tradeProxy.applyTrade(id);
  },
};
