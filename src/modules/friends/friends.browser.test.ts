import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { FriendInfoSchema } from '#proto/friend';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FriendsMediator } from './FriendsMediator';
import { FriendsModel } from './FriendsModel';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(UIManager, 'hide').mockReturnValue();
const show = vi.spyOn(UIManager, 'show').mockReturnValue();

const friends = FriendsModel.instance;
giveModels({ friends, friendsProxy: { getFriendList() {}, getFriendApplyList() {} } });
const page = new FriendsMediator();
page.parent = stage;

/** The page opens, and the server tells its lists. Gives with whom it opens a chat. */
function open() {
  show.mockClear();
  page.show();
  MessageManager.event(EventEnum.FRIEND_LSIT_INIT);
  return show.mock.calls
    .filter(([name]) => name === UIEnum.FRIEND_CHAT)
    .map(([, params]) => (params as { friend: { id: string } }).friend.id);
}

test('the page opens with its last chat, but not with whom the player has parted from since', () => {
  const partings = {
    deleted: () => MessageManager.event(EventEnum.DELETE_FRIEND, 'deleted'),
    blacklisted: () => void (friends.blackList = [create(FriendInfoSchema, { id: 'blacklisted' })]),
  };
  for (const [id, part] of Object.entries(partings)) {
    open();
    MessageManager.event(EventEnum.SHOW_FRIEND_CHAT, { id } as never);
    page.hide();
    expect(open()).toEqual([id]);
    page.hide();
    part();
    expect(open()).toEqual([]);
    page.hide();
  }
});
