/*
 * Lets two players deal with each other through their own pages, and a third receive a mail. In
 * the first test every step builds on the last: friendship comes first, then talk, then several
 * ways into one team, and finally the split. Between these ways the captain removes the other
 * again, so that each starts with him outside. The realm's state is asked where the page alone
 * would not prove the result.
 */
import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { mailboxOf } from '../realm/server/rules/post';
import { teamOf } from '../realm/server/rules/teams';
import { clickWords } from './harness/clickWords';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const YES = 'Start_alert > btn_y';
const page = (index: number) => `Friend > box_tabs[${index}]`;
/**
 * How he answers invitations. The test goes through all three, in this order.
 */
const mode = { refuse: 'refuseList[0]', manual: 'refuseList[1]', automatic: 'refuseList[2]' };

test('two players become friends, talk, team up and part', async () => {
  const { player: ann, inRealm: captain } = await playAs(realm, { name: '阿青', lv: 20 });
  const { player: bob } = await playAs(realm, { name: '白川', lv: 20 });

  await ann.click('btn_friend', 'tab_friend > "好友"', 'btn_add');
  await ann.type('input_name', '白川');
  await ann.click('FriendsSearchMediator > btn_send', 'FriendsSearchMediator > btn_close');
  await bob.click('btn_friend', 'btn_application');
  await bob.see('list_block["阿青"]');
  await bob.shot('social-applications');
  await bob.click('list_block["阿青"] > btn_agree', 'Friend_application > btn_close');

  await ann.click('list_people["白川"]');
  await ann.type('FriendsChatNewMediator > input_text', '一起打怪吗');
  await ann.click('FriendsChatNewMediator > btn_send');
  await bob.see('list_people["阿青"] > player > hongdian');
  await bob.click('list_people["阿青"]');
  await bob.see('ChatPanel > "一起打怪吗"');
  // Opening the talk is what clears the dot of the unread message.
  await bob.seeGone('list_people["阿青"] > player > hongdian');
  await bob.click('list_people["阿青"] > btn_chat');
  await bob.see('OptionsMediator');
  await bob.shot('social-friends');

  // An invitation is refused, accepted at once, or waits behind its notice button, as he has set.
  const invite = async () => {
    // The captain has the first place, so the second is free and opens the list of those she can
    // invite. It is free only if he has been removed before.
    await ann.click('list_team[1]', 'TeamInviteMediator > list_people["白川"] > btn_invite');
    await ann.shot('social-invite');
    await ann.click('TeamInviteMediator > btn_close');
  };
  // Also serves as proof that he had joined, since his name must be in the team to be clicked.
  // Waiting for it to vanish frees the place for the next invitation.
  const kick = async () => {
    await ann.click('list_team["白川"]');
    await ann.shot('social-team');
    await ann.click('KICK_OUT', YES);
    await ann.seeGone('list_team["白川"]');
  };
  await ann.click(page(1), 'CREATE_TEAM');
  // On the tab of his own team, the automatic mode would found one at once.
  await bob.click(page(1), 'teamList[1]', mode.refuse);
  // The watch for the refusal starts together with the invitation. If it began only after the
  // window was closed again, a short message might already be gone.
  await Promise.all([ann.seeText('白川拒绝了'), invite()]);
  await bob.click(mode.automatic);
  // He does nothing here: the invitation alone must bring him in, which the removal then confirms.
  await invite();
  await kick();
  // His window is closed first, so that the notice button can be reached.
  await bob.click(mode.manual, 'Friend > btn_close');
  await invite();
  await bob.click('notice6', YES);
  await kick();

  await ann.click('RECRUIT');
  await bob.click('ChatBriefMediator', 'Chat > list_type["世界"]');
  // The way in by chat is an application, not an invitation, so the captain must still agree.
  await clickWords(bob, 'ChatPanel', '申请入队');
  await ann.see('APPLY_LIST > lb_count', '1');
  await ann.click('APPLY_LIST', 'TeamApplyMediator > btn_agree', 'TeamApplyMediator > btn_close');
  await bob.click('Chat > box_close');
  await kick();

  await bob.click('btn_friend', page(1), 'teamList[1]');
  await bob.see('list_teams["阿青的队伍"]');
  await bob.shot('social-nearby');
  // The same application once more, this time from the list of teams nearby.
  await bob.click('list_teams["阿青的队伍"] > btn_join');
  await ann.see('APPLY_LIST > lb_count', '1');
  await ann.click('APPLY_LIST');
  await ann.shot('social-requests');
  await ann.click('TeamApplyMediator > btn_agree', 'TeamApplyMediator > btn_close');
  await ann.click('list_team["白川"]', 'TRANSFER_CAPTAIN', YES);
  await bob.seeText('你成为了队长');
  // Only possible after the handover, as it is now he who disbands the team. Her button for
  // founding one returns, and the realm must know of no team for her either.
  await bob.click('teamList[0]', 'list_team[0]', 'BREAK_TEAM', YES);
  await ann.see('CREATE_TEAM');
  expect(teamOf(captain)).toBeUndefined();

  // Blocked, he is found under another tab of the people, and his equipment can still be viewed
  // from there.
  await ann.click(page(2), 'list_people["白川"] > btn_chat', 'ADD_BLACKLIST', YES, 'tab_friend > "黑名单"');
  await ann.click('list_people["白川"] > btn_chat', 'VIEW_EQUIP');
  await ann.see('ViewPlayerInfo');
});

test('a mail lights a dot, and is read, emptied and deleted', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 20 });
  await command('@mail 1');
  await player.see('btn_friend > hongdian');
  await player.click('btn_friend', 'list_mail["江湖补给"]');
  await player.shot('social-mail');
  // Opening the mail in the page must reach the realm, which keeps the mark.
  await expect.poll(() => mailboxOf(inRealm).mails[0].isRead).toBe(true);
  const before = inventoryOf(inRealm).count('I0100001');
  await player.click('btn_receive');
  // The delete button appears once the contents are taken, so the count that follows needs no
  // poll.
  await player.see('btn_delete');
  expect(inventoryOf(inRealm).count('I0100001')).toBe(before + 10);
  await player.click('btn_delete');
  await player.seeText('暂无邮件');
  expect(mailboxOf(inRealm).mails).toEqual([]);
});
