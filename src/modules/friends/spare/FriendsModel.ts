import { RelationshipEnum } from '#proto/friend';
import { FriendsModel as Used } from '../FriendsModel';

/** `FriendsModel` with one answer for friends and the blacklist. */
export class FriendsModel extends Used {
  /** A `RelationshipEnum`; -1 for a stranger or an enemy. */
  getRelation(id: string): number {
    if (this.isMyFriend(id)) return RelationshipEnum.FRIEND;
    return this.isInMyBlacklist(id) ? RelationshipEnum.BLACKLIST : -1;
  }
}
