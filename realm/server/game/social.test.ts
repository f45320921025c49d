/*
 * Lets several clients of one realm befriend, shun, invite and write to each other, and checks
 * what each of them hears. A request goes out with `ask` or `send`, and the answer is read from
 * the sender or from the client it concerns. `forget` drops what was heard so far, so that a later
 * check sees only what followed. `realm.pass` moves the clock, which the tests of outages,
 * absences and old letters depend on. Where messages would be too slow a way to a state, the tests
 * reach into the server's own lists and functions.
 */
import { describe, expect, test } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { ChatChannelEnum, CS202_ChatSchema, SC203_PushMessageSchema } from '#proto/chat';
import {
  CS3_InitEyeShotSchema,
  CS951_SendTradeCommandSchema,
  SC353_UpdateAttributeSchema,
  SC951_SendTradeCommandSchema,
} from '#proto/common';
import {
  CS873_FamilyInviteSchema,
  SC874_NoticebeInviteSchema,
  SC904_NoticeMemberInfoChangeSchema,
} from '#proto/family';
import * as friend from '#proto/friend';
import * as mail from '#proto/mail';
import * as team from '#proto/team';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { DAY, MINUTE, SECOND } from '../../../src/core/timeUnits';
import { FamilyTip } from '../../../src/modules/family/terms';
import { FriendTip } from '../../../src/modules/friends/terms';
import { MAIL_DOT } from '../../../src/modules/mail/tables';
import { TeamTip } from '../../../src/modules/team/TeamEnum';
import { maps } from '../../content/maps';
import { equipId } from '../../content/tables/rows/equipment';
import { inventoryOf } from '../items/Inventory';
import { relationsOf } from '../rules/friends';
import { foundGuild, joinGuild } from '../rules/guilds';
import { mailboxOf, post } from '../rules/post';
import { residentsOf } from '../rules/residents';
import { teamOf } from '../rules/teams';
import { items } from '../rules/trade';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { type TestClient, testRealm } from '../testRealm';

const { FRIEND, BLACKLIST } = friend.RelationshipEnum;

function three() {
  const realm = testRealm();
  const [ann, bob, cy] = [1, 2, 3].map(() => realm.play({ lv: 20 }));
  return { realm, ann, bob, cy };
}
const idOf = ({ player }: TestClient) => player.id;

describe('friends', () => {
  // Hands back the result that the asking side is told, which need not show what became of the
  // request on the other side.
  const add = (who: TestClient, whom: TestClient, type = FRIEND) =>
    who
      .ask(friend.CS601_AddRelationSchema, { name: whom.player.common.name, type })
      .last(friend.SC601_AddRelationSchema)?.result;
  const agree = (who: TestClient, ...others: TestClient[]) =>
    who.ask(friend.CS608_FriendRequestSchema, { type: 1, id: others.map(idOf) });
  const friendsOf = (who: TestClient) =>
    who.ask(friend.CS610_FriendListSchema).last(friend.SC610_FriendListSchema)!.friendList;

  test('an application waits for who is away, and only those who applied can be agreed to', () => {
    const { ann, bob, cy } = three();
    // The argument is evaluated first, so Bob is already away when Ann applies.
    add(ann, bob.logOut());
    // Cy has not applied. Bob agrees to both, yet only Ann becomes his friend.
    agree(bob.logIn(), ann, cy);
    expect(ann.last(friend.SC619_NoticeFriendResultSchema)?.type).toBe(1);
    expect(friendsOf(bob)).toMatchObject([{ id: idOf(ann), online: true }]);
  });

  test('a short outage is no news; after that friends and guild know that he is away, though he stays', () => {
    const { realm, ann, bob } = three();
    add(ann, bob);
    agree(bob, ann);
    realm.game.turn.run(() => joinGuild(bob.player, foundGuild(ann.player, '问鼎阁')));
    const scene = sceneOf(realm.game);
    const wilds = scene.map(maps[1].id)!;
    // Out in the wilds, beside a monster, a character stays on the map when the line breaks. Being
    // away and being gone from the scene can thus be told apart.
    for (const { player } of [ann, bob])
      scene.switchMap(player, wilds.facts.id, tileOf(wilds.facts.monsters[0].at));
    ann.ask(CS3_InitEyeShotSchema).forget();
    const news = () => ann.heard(friend.SC616_NoticeFriendOnlineSchema).map(({ online }) => online);
    bob.ask(CS3_InitEyeShotSchema).logOut();
    // One millisecond before the news would go out. The further five seconds after his return show
    // that the pending news was dropped and not merely late.
    realm.pass(5 * SECOND - 1);
    bob.logIn();
    realm.pass(5 * SECOND);
    expect(news()).toEqual([]);

    bob.logOut();
    // Taken when the line breaks. Friends are told five seconds later, but the time they see must
    // be this one.
    const offlineTime = realm.game.now();
    realm.pass(5 * SECOND);
    expect([!!scene.travellerOf(bob.player), news()]).toEqual([true, [false]]);
    expect(ann.last(SC904_NoticeMemberInfoChangeSchema)?.familyData).toMatchObject({
      id: idOf(bob),
      status: 1,
    });
    expect(friendsOf(ann)).toMatchObject([{ online: false, offlineTime }]);
    ann.forget();
    bob.logIn();
    expect(news()).toEqual([true]);
  });

  test('fifty friends are the most, on either side; who applied waits for room', () => {
    const { ann, bob, cy } = three();
    const { friends, applicants, blacklist } = relationsOf(bob.player);
    // These are the lists that the server itself works with, so filling them here fills Bob's.
    // With 49 entries there is room for one more friend.
    friends.push(...Array<string>(49).fill('somebody'));
    for (const one of [ann, cy]) expect(add(one, bob)).toBe(ResultTypeEnum.SUCCESS);
    // Ann takes the fiftieth place. Cy finds none, so only Ann is named in the answer and Cy stays
    // among the applicants.
    expect(agree(bob, ann, cy).last(friend.SC608_FriendRequestSchema)).toMatchObject({
      name: [ann.player.common.name],
      tipId: FriendTip.MY_LIST_FULL,
    });
    expect([friends.length, applicants, relationsOf(cy.player).friends]).toEqual([50, [idOf(cy)], []]);
    // The elements are evaluated from left to right, so the tips are those of the request just
    // made. The same full list gets one tip for its owner and another for whoever applies to him.
    expect([add(bob, cy), bob.tips]).toEqual([ResultTypeEnum.FAILURE, [FriendTip.MY_LIST_FULL]]);
    expect([add(cy, bob), cy.tips]).toEqual([ResultTypeEnum.FAILURE, [FriendTip.HIS_LIST_FULL]]);
    blacklist.push(...Array<string>(50).fill('somebody'));
    expect([add(bob, cy, BLACKLIST), blacklist.length]).toEqual([ResultTypeEnum.FAILURE, 50]);
  });

  test('the blacklist ends a friendship on both sides; whatever that one asks then, it is as if nobody answered', () => {
    const realm = testRealm();
    const [ann, bob] = [1, 2].map(() => realm.play({ lv: 40 }));
    add(ann, bob);
    agree(bob, ann);
    add(bob, ann, BLACKLIST);
    expect([friendsOf(ann), friendsOf(bob)]).toEqual([[], []]);
    ann.command('@guild 问鼎阁').ask(team.CS552_CreateTeamSchema);
    realm.pass(1000);
    // Both sides start with nothing heard, so that the counts below cover only the five requests
    // that Ann is about to make.
    bob.forget();
    ann.forget();
    const id = idOf(bob);
    ann
      .send(CS202_ChatSchema, { channel: ChatChannelEnum.SECRET, content: '喂', targetId: id })
      .send(friend.CS601_AddRelationSchema, { name: bob.player.common.name, type: FRIEND })
      .send(team.CS557_InviteTeamSchema, { id })
      .send(CS873_FamilyInviteSchema, { id })
      .send(CS951_SendTradeCommandSchema, { playerId: id });
    // Nothing at all has reached Bob, while Ann gets the usual tip, result and echoes. A refusal
    // on her side would tell her that she is on his blacklist.
    expect(bob.order).toEqual([]);
    expect(ann.tips).toEqual([FamilyTip.INVITATION_SENT]);
    expect(ann.last(friend.SC601_AddRelationSchema)?.result).toBe(ResultTypeEnum.SUCCESS);
    expect(
      [SC203_PushMessageSchema, SC951_SendTradeCommandSchema].map((one) => ann.heard(one).length),
    ).toEqual([1, 1]);
  });

  test('what he has not answered when he blacklists somebody doesn’t come again with his next page', () => {
    const realm = testRealm();
    const [ann, bob, cy, dan] = [1, 2, 3, 4].map(() => realm.play({ lv: 40 }));
    // Forgetting between logout and login leaves only what the login itself brings, which is where
    // unanswered requests are repeated.
    const reloaded = (who: TestClient) => {
      who.logOut().forget();
      return who.logIn();
    };
    // Counts, in this order: invitations to a team, invitations to a guild, applications to one's
    // own team.
    const heard = (who: TestClient) =>
      [team.SC557_InviteTeamSchema, SC874_NoticebeInviteSchema, team.SC551_ApplyForTeamSchema].map(
        (one) => who.heard(one).length,
      );
    const id = idOf(bob);
    ann.command('@guild 问鼎阁').ask(team.CS552_CreateTeamSchema).ask(team.CS557_InviteTeamSchema, { id });
    ann.ask(CS873_FamilyInviteSchema, { id });
    cy.ask(team.CS552_CreateTeamSchema);
    dan.ask(team.CS551_ApplyForTeamSchema, { teamId: teamOf(cy.player)!.id });
    expect([heard(reloaded(bob)), heard(reloaded(cy))]).toEqual([
      [1, 1, 0],
      [0, 0, 1],
    ]);
    add(bob, ann, BLACKLIST);
    add(cy, dan, BLACKLIST);
    expect([heard(reloaded(bob)), heard(reloaded(cy))]).toEqual([
      [0, 0, 0],
      [0, 0, 0],
    ]);
    // Nor does he go on asking whom he shuns.
    bob.ask(team.CS551_ApplyForTeamSchema, { teamId: teamOf(cy.player)!.id });
    const applicants = () => teamOf(cy.player)!.applicants;
    // The first element is read before the blacklisting and the second after it. `&&` only puts
    // the two steps in order, which works because a successful result is truthy.
    expect([applicants(), add(bob, cy, BLACKLIST) && applicants()]).toEqual([[id], []]);
  });
});

describe('teams', () => {
  const members = (who: TestClient) => teamOf(who.player)?.members;
  const accept = (who: TestClient, captain: TestClient) =>
    who.ask(team.CS561_ResInviteTeamSchema, { chrId: idOf(captain), type: 1 });

  // Ann is the captain and Bob the member; Cy has no team. The tests below rely on these roles.
  function teamOfTwo() {
    const all = three();
    all.ann.ask(team.CS552_CreateTeamSchema).ask(team.CS557_InviteTeamSchema, { id: idOf(all.bob) });
    accept(all.bob, all.ann);
    return all;
  }

  test('nobody joins unasked or is pulled in, and only the captain rules', () => {
    const { ann, bob, cy } = teamOfTwo();
    expect(accept(cy, ann).last(team.SC561_ResInviteTeamSchema)?.result).toBe(ResultTypeEnum.FAILURE);
    // Answers yes to an application that Cy never made. The member list at the end shows that it
    // had no effect.
    ann.ask(team.CS560_ResApplyForTeamSchema, { id: idOf(cy), type: 1 });
    expect(bob.ask(team.CS558_KickTeamMemberSchema, { id: idOf(ann) }).tips).toEqual([TeamTip.NOT_CAPTAIN]);
    // Bob is no captain, so he can neither end the team nor name himself its leader.
    bob.ask(team.CS553_DissolveTeamSchema).ask(team.CS554_EntrustTeamLeaderSchema, { id: idOf(bob) });
    expect(members(ann)).toEqual([ann, bob].map(idOf));
  });

  test('who sees somebody knows whether he has a team; a captain who comes back hears who has applied', () => {
    const { ann, bob, cy } = teamOfTwo();
    // What Cy is told of Bob's team. Updates of other attributes carry no `teamId` and are left
    // out; an empty one means that he has none.
    const teams = () =>
      cy
        .heard(SC353_UpdateAttributeSchema)
        .filter(({ id, teamId }) => id === idOf(bob) && teamId !== undefined)
        .map(({ teamId }) => !!teamId);
    for (const one of [ann, bob, cy]) one.ask(CS3_InitEyeShotSchema);
    cy.forget();
    bob.ask(team.CS559_LeaveTeamSchema);
    expect(teams()).toEqual([false]);
    // Ann still has her team although Bob has left: a captain may be alone in it, unlike a member
    // whose captain leaves.
    cy.ask(team.CS551_ApplyForTeamSchema, { teamId: ann.player.data.teamId });
    ann.logOut().forget();
    expect(ann.logIn().last(team.SC551_ApplyForTeamSchema)?.chrId).toBe(idOf(cy));
    // Bob is back, and leads from now on.
    ann.ask(team.CS557_InviteTeamSchema, { id: idOf(bob) });
    accept(bob, ann);
    bob.forget();
    ann.ask(team.CS554_EntrustTeamLeaderSchema, { id: idOf(bob) });
    // The application was made to Ann. It is still open, so it is shown to the new captain as
    // well.
    expect(bob.last(team.SC551_ApplyForTeamSchema)?.chrId).toBe(idOf(cy));
  });

  test('an invitation waits for who loads his page anew, until he has a team', () => {
    const { ann, cy } = teamOfTwo();
    ann.ask(team.CS557_InviteTeamSchema, { id: idOf(cy) });
    const invitedBy = () => {
      cy.logOut().forget();
      return cy.logIn().last(team.SC557_InviteTeamSchema)?.chrId;
    };
    expect(invitedBy()).toBe(idOf(ann));
    // Having had a team, even for a moment, ends the invitation; leaving that team does not bring
    // it back.
    cy.ask(team.CS552_CreateTeamSchema).ask(team.CS559_LeaveTeamSchema);
    expect(invitedBy()).toBeUndefined();
  });

  test('an invitation ends with its captain: nobody joins a team of which he is gone', () => {
    const { ann, bob, cy } = teamOfTwo();
    const invitedBy = (captain: TestClient) => captain.ask(team.CS557_InviteTeamSchema, { id: idOf(cy) });
    const refusals = (captain: TestClient) =>
      accept(cy, captain).heard(team.SC561_ResInviteTeamSchema).length;
    // With Ann gone, Bob would be alone, so this ends the team too. Cy's answer to either of them
    // must then fail.
    invitedBy(ann).ask(team.CS559_LeaveTeamSchema);
    expect([ann, bob].map(refusals)).toEqual([1, 1]);
    invitedBy(bob).logOut();
    expect([refusals(bob), members(cy)]).toEqual([1, undefined]);
  });

  test('an invitation does not hold a seat', () => {
    const { realm, ann, cy } = teamOfTwo();
    ann.ask(team.CS557_InviteTeamSchema, { id: idOf(cy) });
    for (const { id } of residentsOf(realm.game)) ann.ask(team.CS557_InviteTeamSchema, { id });
    accept(cy, ann);
    // Ann, Bob and four residents make the six that a team holds. The residents join as soon as
    // they are invited, so Cy, though asked first, comes too late.
    expect([members(ann)?.length, members(cy)]).toEqual([6, undefined]);
  });

  test('whose captain leaves him alone hears that their team is over, and can be invited back', () => {
    const { ann, bob } = teamOfTwo();
    ann.ask(team.CS559_LeaveTeamSchema);
    expect(bob.last(team.SC553_DissolveTeamSchema)?.result).toBe(ResultTypeEnum.SUCCESS);
    // Bob can only accept if he is really free of the old team, so this also checks that nothing
    // of it is left with him.
    ann.ask(team.CS552_CreateTeamSchema).ask(team.CS557_InviteTeamSchema, { id: idOf(bob) });
    accept(bob, ann);
    expect(members(bob)).toHaveLength(2);
  });

  test('a short absence is forgiven; after a longer one the next member leads', () => {
    const { realm, ann, bob, cy } = teamOfTwo();
    ann.ask(team.CS557_InviteTeamSchema, { id: idOf(cy) });
    accept(cy, ann);
    ann.logOut();
    realm.pass(59 * SECOND);
    // Her brief return starts the count anew. Two seconds later it is 61 since she first left but
    // only 2 since the last time, and she is still a member.
    ann.logIn().logOut();
    realm.pass(2000);
    expect(members(bob)).toHaveLength(3);
    // Now 62 seconds have passed without her. Bob, who is next in the list, takes over.
    realm.pass(MINUTE);
    expect(bob.last(team.SC556_UpdateTeamMemberMsgSchema)?.teamlist).toMatchObject([
      { id: idOf(bob) },
      { id: idOf(cy) },
    ]);
    expect(bob.last(team.SC554_EntrustTeamLeaderSchema)?.id).toBe(idOf(bob));
    expect(ann.logIn().player.data.teamId).toBe('');
  });

  test('who becomes captain while his line is lost hears of it once he is back, and only then', () => {
    const { ann, bob } = teamOfTwo();
    bob.logOut();
    ann.ask(team.CS554_EntrustTeamLeaderSchema, { id: idOf(bob) });
    const told = () => bob.logIn().last(team.SC554_EntrustTeamLeaderSchema)?.id;
    // The first login brings the news of his new rank, the second one must not repeat it.
    expect([told(), bob.logOut() && told()]).toEqual([idOf(bob), undefined]);
  });

  test('whose character stays in the world is away since his line broke, not since his last visit', () => {
    const { realm, ann, bob } = teamOfTwo();
    const scene = sceneOf(realm.game);
    const wilds = scene.map(maps[1].id)!;
    scene.switchMap(bob.player, wilds.facts.id, tileOf(wilds.facts.monsters[0].at));
    // Leaves an earlier departure on record. Were the absence counted from there, it would come to
    // 62 seconds at the end, instead of the 4 since his line broke.
    bob.ask(CS3_InitEyeShotSchema).logOut().logIn();
    realm.pass(58 * SECOND);
    bob.logOut();
    expect(scene.travellerOf(bob.player)).toBeDefined();
    expect(relationsOf(bob.player).leftAt).toBe(realm.game.now());
    realm.pass(4000);
    expect(members(ann)).toHaveLength(2);
  });

  test('they hear of who comes along to another map', () => {
    const { realm, ann, bob } = teamOfTwo();
    const [, next] = maps;
    for (const { player } of [ann, bob]) sceneOf(realm.game).switchMap(player, next.id);
    // Ann forgets after her own arrival, so the list checked below can only come from Bob's.
    ann.ask(CS3_InitEyeShotSchema).forget();
    bob.ask(CS3_InitEyeShotSchema);
    expect(ann.last(team.SC556_UpdateTeamMemberMsgSchema)?.teamlist).toMatchObject([
      { id: idOf(ann), mapId: next.id },
      { id: idOf(bob), mapId: next.id },
    ]);
  });

  test('the realm’s own people are shown where they stroll', () => {
    const { realm, ann } = teamOfTwo();
    for (const { id } of residentsOf(realm.game)) ann.ask(team.CS557_InviteTeamSchema, { id });
    // Gives the residents time to walk, so that a position remembered from when they joined would
    // be likely to differ from the present one.
    realm.pass(MINUTE);
    ann.ask(team.CS555_GetTeamMemberMsgSchema);
    // The first two are Ann and Bob; the third is the first resident who joined.
    const [, , mate] = ann.last(team.SC556_UpdateTeamMemberMsgSchema)!.teamlist;
    const stroller = sceneOf(realm.game).map(mate.mapId)!.sprites.get(mate.id)!;
    expect(mate.spritePoint).toMatchObject(stroller.tile);
  });

  test('a call for members reaches the world with its link, and a new team does not shorten the wait', () => {
    const { ann, cy } = teamOfTwo();
    ann.ask(team.CS566_RecruitTeamSchema);
    expect(cy.last(SC203_PushMessageSchema)?.chatIdParams).toContain(ann.player.data.teamId);
    // The wait belongs to the player: it goes on although the team that she called for no longer
    // exists.
    ann.ask(team.CS559_LeaveTeamSchema).ask(team.CS552_CreateTeamSchema);
    expect(ann.ask(team.CS566_RecruitTeamSchema).tips).toEqual([TeamTip.RECRUIT_WAIT]);
  });
});

test('the red dot counts letters until each is read, or deleted unread', () => {
  const { ann } = three();
  for (const title of ['闲话', '又闲话']) post(ann.player, { title, content: '' });
  const dots = [ann.redDots[MAIL_DOT]];
  dots.push(ann.ask(mail.CS804_ReadMailSchema, { id: '1' }).redDots[MAIL_DOT]);
  dots.push(ann.ask(mail.CS806_DeleteMailSchema, { id: ['2'] }).redDots[MAIL_DOT]);
  // Its id is '3': numbers go on after a deletion and are not given out again.
  post(ann.player, { title: '闲话', content: '' });
  dots.push(ann.redDots[MAIL_DOT]);
  dots.push(ann.ask(mail.CS804_ReadMailSchema, { id: '3' }).redDots[MAIL_DOT]);
  expect(dots).toEqual([2, 1, 0, 1, 0]);
});

test('a letter ends a month after it came, if it has been read and emptied', () => {
  const { realm, ann } = three();
  const reward = [{ of: 'gold', count: 5 } as const];
  const titles = ['未读', '已读', '未领', '已领'];
  for (const title of titles)
    post(ann.player, { title, content: '', reward: title.endsWith('领') ? reward : [] });
  // Letter 2 is read and had nothing in it, letter 3 is read but keeps its reward. Letter 4 is
  // only emptied, without a request to read it, and that is enough for it to end.
  for (const id of ['2', '3']) ann.ask(mail.CS804_ReadMailSchema, { id });
  ann.ask(mail.CS805_ReceiveMailSchema, { id: ['4'] });
  const left = () => titles.filter((title) => mailboxOf(ann.player).mails.some((one) => one.title === title));
  realm.pass(30 * DAY);
  // After exactly thirty days all four are still there; the next day takes the two that are done
  // with.
  expect(left()).toEqual(titles);
  realm.pass(DAY);
  expect([left(), ann.last(mail.SC806_DeleteMailSchema)?.id]).toEqual([
    ['未读', '未领'],
    ['2', '4'],
  ]);
});

test('a mail keeps its attachment through a full bag, deleting and old age, and pays once', () => {
  const { realm, ann } = three();
  const bag = inventoryOf(ann.player);
  const piece = equipId(1, 1, 1);
  const id = ['1', '2', '3', '4', '5'];
  for (const reward of [items(piece), items(piece), { of: 'gold', count: 5 } as const])
    post(ann.player, { title: '赏', content: '', reward: [reward] });
  post(ann.player, { title: '闲话', content: '' });
  ann.ask(mail.CS804_ReadMailSchema, { id: '4' });
  // Fills the bag to the last place: the loop ends when a piece is no longer accepted.
  while (bag.give({ id: piece, count: 1 }));
  const held = ann.count(piece);

  // What needs no room comes all the same, and the full bag is told once.
  ann.ask(mail.CS805_ReceiveMailSchema, { id });
  // Letters 1 and 2 hold pieces that don't fit, and only the gold of letter 3 arrives. Two
  // failures still make a single tip.
  expect([ann.last(mail.SC805_ReceiveMailSchema)?.id, ann.tips]).toEqual([['3'], [TIP_BAG_FULL]]);
  // Deleting a letter that still has its attachment does nothing; it is in the list again below.
  ann.ask(mail.CS806_DeleteMailSchema, { id: ['1'] });
  ann.logOut();
  // Long enough for letters 3 and 4, one emptied and one read, to end while she is away.
  realm.pass(31 * DAY);
  // The last is new: it brings what she had left.
  expect(ann.logIn().redDots[MAIL_DOT]).toBe(3);
  expect(mailboxOf(ann.player).mails).toMatchObject([{ id: '1' }, { id: '2' }, { id: '5' }]);

  bag.remove(piece, 3);
  ann.ask(mail.CS805_ReceiveMailSchema, { id }).ask(mail.CS805_ReceiveMailSchema, { id });
  // Three pieces were removed and two came back from letters 1 and 2, hence one less than before.
  // The second request for the same letters added none.
  expect([ann.count(piece), ann.redDots[MAIL_DOT]]).toEqual([held - 1, 0]);
});
