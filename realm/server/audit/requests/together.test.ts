/*
 * Plays two scenes with several clients in one realm and writes down, step by step, what the
 * acting one gains, spends or changes and what everybody hears. The scribe runs each step through
 * effectsOn and collects the notes, which expectNoted compares with together.txt and siege.txt.
 * Unlike expectSame, nothing here listens in on the clients, so a message is never shortened to
 * its difference from an earlier one. The steps build on each other: friends, team, trade and
 * guild share the same three heroes, so moving one changes the notes after it.
 */
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { test, vi } from 'vitest';
import { PkModeEnum, SpriteSexEnum } from '#proto/base';
import { ChatChannelEnum, CS202_ChatSchema } from '#proto/chat';
import * as common from '#proto/common';
import * as family from '#proto/family';
import * as friend from '#proto/friend';
import { ItemContainerTypeEnum } from '#proto/item';
import * as sandcity from '#proto/sandcity';
import { CS360_ChangePkModeSchema } from '#proto/skill';
import * as team from '#proto/team';
import { asked } from '../../../../gallery/asked';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { GameEnum } from '../../../../src/core/GameEnum';
import { groupBy } from '../../../../src/core/helpers/groupBy';
import { MINUTE, SECOND } from '../../../../src/core/timeUnits';
import {
  APPLY,
  ApplicationAnswer,
  FamilyPosition,
  InvitationAnswer,
} from '../../../../src/modules/family/terms';
import { HelpJoin } from '../../../../src/modules/familyHelp/terms';
import {
  SiegeReward,
  TRANSFER_ID_SHOBAK,
  TRANSFER_ID_SHOBAK_TREASURE,
} from '../../../../src/modules/shobak/terms';
import { random } from '../../../content/maps/random';
import { BossFight } from '../../bosses/BossFight';
import { fieldRows } from '../../bosses/bossStates';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { minutesUntil } from '../../copies/testRuns';
import { inventoryOf } from '../../items/Inventory';
import { seedDraws } from '../../rules/draws';
import { foundGuild, guildOf } from '../../rules/guilds';
import { sceneOf } from '../../scene/Scene';
import { type TestClient, testRealm } from '../../testRealm';
import { effectsOn, expectNoted, FIGHT, heardBy, listener, SOME, tipsOf } from './takeNotes';

const { FRIEND, BLACKLIST } = friend.RelationshipEnum;
const [YES, NO] = [1, 0];
const STONE = 'I0200004';

/** Writes down what somebody does, what it changes for him, and what all of them hear. */
function scribe(all: readonly TestClient[]) {
  // One list for all steps, in the order played. The caller gets this very array and hands it to
  // expectNoted at the end.
  const notes: string[] = [];
  function step(who: TestClient, title: string, work: () => void) {
    // Whatever came before, such as logins or direct calls between steps, is dropped here.
    // Otherwise the bystanders would seem to hear it now, since effectsOn forgets only for the one
    // who acts.
    for (const one of all) one.forget();
    const effects = effectsOn(who, work);
    notes.push(`${who.player.common.name} ${title}\n`);
    for (const one of all) {
      const name = one === who ? '' : `${one.player.common.name}: `;
      // The effects of the one who acts already end with what he heard. Of the others only
      // messages are noted, not what changed in their own state.
      const heard = one === who ? effects : [...heardBy(one.frames, one.realm.game.now())];
      // Tips need their own entry, because the known answers leave SC8 out and heardBy passes over
      // it.
      if (one.tips.length) notes.push(`  ${name}tip ${tipsOf(one)}\n`);
      // What is told again and again is told once, as it was at the end.
      const kinds = groupBy(heard, (news) => (news.startsWith('SC') ? news.replace(/ .*/, '') : news));
      // Messages are grouped by name, all other news by its whole text. Of four of a kind all four
      // are noted, of five only the fifth.
      for (const [kind, some] of kinds)
        if (!FIGHT.test(kind))
          for (const news of some.slice(some.length > SOME ? -1 : 0)) notes.push(`  ${name}${news}\n`);
    }
  }
  // The request itself becomes the title of its step.
  const ask = <T extends DescMessage>(who: TestClient, schema: T, fields?: MessageInitShape<T>) =>
    step(who, asked(schema, fields), () => who.send(schema, fields));
  return { notes, step, ask };
}

test('what three players do together reaches each of them as it did', async () => {
  // Set before the realm exists, so that nothing drawn while it is built differs from run to run.
  // expectNoted puts the real one back.
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  // The listener fills the shared deeds, from which effectsOn sums up gains and costs. Without it
  // these would be missing from the notes.
  const realm = testRealm({ features: [listener] });
  const names = ['甲', '乙', '丙'];
  const all = names.map((name, i) => {
    const hero = realm.play({ lv: 75, gold: 10_000, bindMoney: 1e6 });
    Object.assign(hero.player.data, { sex: SpriteSexEnum.female, vocation: i + 1 });
    // Notes are headed by common.name, and the requests for friends and for the blacklist name a
    // player by these same names.
    hero.player.character.name = hero.player.common.name = name;
    return hero;
  });
  const [ann, bob, cy] = all;
  const [annId, bobId, cyId] = all.map(({ player }) => player.id);
  realm.pass(1000);

  const { notes, ask } = scribe(all);
  const talk = (who: TestClient, channel: ChatChannelEnum, targetId = '') =>
    ask(who, CS202_ChatSchema, { channel, targetId, content: '走，打坐去' });

  // Both ask the second hero, so that he has one request to accept and one to refuse.
  for (const one of [ann, cy]) ask(one, friend.CS601_AddRelationSchema, { name: names[1], type: FRIEND });
  ask(bob, friend.CS624_FriendApplyListSchema);
  ask(bob, friend.CS608_FriendRequestSchema, { type: YES, id: [annId] });
  ask(bob, friend.CS608_FriendRequestSchema, { type: NO, id: [cyId] });
  // The same whisper follows once more after bob has put ann on his blacklist, so that both
  // outcomes are in the notes.
  talk(ann, ChatChannelEnum.SECRET, bobId);

  ask(ann, team.CS552_CreateTeamSchema);
  ask(ann, team.CS557_InviteTeamSchema, { id: bobId });
  ask(bob, team.CS561_ResInviteTeamSchema, { chrId: annId, type: YES });
  // Refusal comes first: once accepted, cy would be in the team and have no reason to apply again.
  for (const type of [NO, YES]) {
    ask(cy, team.CS551_ApplyForTeamSchema, { teamId: ann.player.data.teamId });
    ask(ann, team.CS560_ResApplyForTeamSchema, { id: cyId, type });
  }
  talk(cy, ChatChannelEnum.TEAM);
  // From here bob leads, which is why he, not ann, removes cy, invites him again and dissolves the
  // team.
  ask(ann, team.CS554_EntrustTeamLeaderSchema, { id: bobId });
  ask(bob, team.CS558_KickTeamMemberSchema, { id: cyId });
  ask(cy, team.CS562_TeamPanelRefSchema);
  ask(ann, team.CS559_LeaveTeamSchema);
  ask(bob, team.CS557_InviteTeamSchema, { id: cyId });
  ask(cy, team.CS561_ResInviteTeamSchema, { chrId: bobId, type: NO });
  ask(bob, team.CS553_DissolveTeamSchema);

  // Given outside a step, so the gain is in no note: the next step empties the deeds before it
  // works.
  inventoryOf(ann.player).give({ id: STONE, count: 5, bind: false });
  // The trade names a thing by its place in the bag, so the place is looked up after giving.
  const { position } = inventoryOf(ann.player)
    .all([ItemContainerTypeEnum.BACKPACK])
    .find(({ id }) => id === STONE)!;
  ask(ann, common.CS951_SendTradeCommandSchema, { playerId: bobId });
  ask(bob, common.CS953_RespondTradeCommandSchema, { playerId: annId, type: YES });
  ask(ann, common.CS955_TradeAddItemSchema, { currentIndexY: position });
  // Both lock before either confirms, so each stage of the trade is noted for both sides.
  for (const one of [ann, bob]) ask(one, common.CS959_TradeLockCommandSchema);
  for (const one of [ann, bob]) ask(one, common.CS963_TradingCommandSchema, { type: YES });

  ask(ann, family.CS851_FamilyCreateSchema, { name: '揽月楼', type: 0 });
  // Can only be read once the guild is founded. The later requests need its id.
  const { id } = guildOf(ann.player)!;
  ask(ann, family.CS882_FamilySetTheApplySchema, { level: 60, zhandouli: 0 });
  ask(bob, family.CS852_FamilyApplyOrCancelSchema, { id, type: APPLY });
  ask(ann, family.CS867_FamilyApplyListSchema);
  ask(ann, family.CS868_FamilyAgreeOrRefuseSchema, { type: ApplicationAnswer.AGREE, id: [bobId] });
  ask(ann, family.CS858_FamilyAppointPositionSchema, { id: bobId, type: FamilyPosition.VICE_LEADER });
  // As with the team, he refuses first and is invited anew before he accepts.
  for (const type of [InvitationAnswer.REFUSE, InvitationAnswer.ACCEPT]) {
    ask(bob, family.CS873_FamilyInviteSchema, { id: cyId });
    ask(cy, family.CS875_FamilyInviteResultSchema, { type, id, realId: bobId });
  }
  talk(cy, ChatChannelEnum.FAMILY);
  ask(bob, family.CS854_FamilyNoticeUpdateSchema, { id, info: '今晚攻城' });
  ask(ann, family.CS866_FamilyAutoSchema, { type: YES });
  const [boss] = fieldRows();
  // Puts ann into a boss fight before she calls for help. This is a direct call into the game, not
  // a request, so it runs in a turn of its own.
  realm.game.turn.run(() => BossFight.join(ann.player, boss));
  ask(ann, common.CS3_InitEyeShotSchema);
  ask(ann, family.CS945_FamilyHelpRequestHelpSchema);
  for (const join of [HelpJoin.JOIN, HelpJoin.LEAVE])
    ask(bob, family.CS946_FamilyHelpJoinOrOutHelpSchema, { join, requestPlayerId: annId });
  ask(cy, family.CS857_FamilyMemberSchema);
  // Bob must lead before ann leaves, and he is then the one who expels cy and reads the events.
  ask(ann, family.CS862_FamilyLeaderChangeSchema, { id: bobId });
  ask(bob, family.CS860_ExpelSchema, { id: [cyId] });
  ask(ann, family.CS865_FamilyLeaveSchema);
  ask(bob, family.CS888_FamilyEventListSchema);

  ask(bob, friend.CS601_AddRelationSchema, { name: names[0], type: BLACKLIST });
  talk(ann, ChatChannelEnum.SECRET, bobId);
  ask(bob, friend.CS610_FriendListSchema);
  ask(bob, friend.CS603_DeleteRelationSchema, { id: annId, type: BLACKLIST });
  await expectNoted('together', notes);
});

test('a siege gives and tells both sides what it did', async () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const realm = testRealm({ features: [listener] });
  const { game } = realm;
  // The game's own draws are seeded apart from Math.random, so both are fixed.
  seedDraws(game, 1);
  const both = ['赤', '蓝'].map((name) => {
    const hero = realm.play({ lv: 90 });
    hero.player.character.name = hero.player.common.name = name;
    game.turn.run(() => foundGuild(hero.player, `${name}月楼`));
    return hero;
  });
  const [red, blue] = both;
  const { notes, step, ask } = scribe(both);
  // Takes minutes, while pass takes milliseconds. Both are logged out for the wait, and what the
  // new login brings is forgotten when the next step begins.
  const away = (minutes: number) => {
    for (const hero of both) hero.logOut();
    realm.pass(minutes * MINUTE);
    for (const hero of both) hero.logIn();
  };
  away(minutesUntil(game, ActivityIds.SIEGE));
  for (const hero of both) {
    ask(hero, common.CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK });
    ask(hero, common.CS3_InitEyeShotSchema);
  }
  // The mode in which the siege has him anyway is no choice.
  ask(red, CS360_ChangePkModeSchema, { type: PkModeEnum.FAMILY });
  for (const hero of both)
    step(hero, 'storms the palace', () => {
      // Moved straight into the palace rather than by a request. The look around and two seconds
      // of play belong to the same step, so their effects are noted with it.
      game.turn.run(() => sceneOf(game).switchMap(hero.player, GameEnum.MAP_ID_SHOBAK_PALACE));
      hero.send(common.CS3_InitEyeShotSchema);
      realm.pass(2000);
    });
  step(blue, 'fells the other', () => {
    // The blow is dealt directly with a fixed amount, not by a skill request. Messages of the
    // fight itself are left out by FIGHT.
    game.turn.run(() =>
      strike(fighterOf(blue.player), [fighterOf(red.player)], { skillId: '', amount: 1e9 }),
    );
    realm.pass(2000);
  });
  // Passing time is a step too: blue's state is compared, and what red hears meanwhile is noted
  // under his name.
  step(blue, 'holds it for a minute', () => realm.pass(MINUTE));
  ask(red, common.CS157_SwitchMapFreeSchema, { id: '' });
  ask(red, common.CS3_InitEyeShotSchema);
  step(blue, 'holds it against the others', () => realm.pass(20 * SECOND));
  away(60);
  ask(red, sandcity.CS691_SandCityInfoSchema);
  // Both sides ask for each reward, so the notes show what either guild is told.
  for (const hero of both)
    for (const type of Object.values(SiegeReward))
      ask(hero, sandcity.CS695_SandCityRewardInfoSchema, { type });
  ask(blue, common.CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK_TREASURE });
  await expectNoted('siege', notes);
});
