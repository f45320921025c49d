/*
 * Plays the guild rules mostly as clients meet them: a test builds its own realm, lets test
 * clients send family messages, and compares the tips, messages and state that follow. The first
 * member to use NAME in a realm leads that guild, and later ones join as plain members, so the
 * order of the calls to member matters. Time is moved by hand with realm.pass, which is how waits,
 * penalties and new days are reached. Where no message fits, commands and direct calls of the
 * rules set the scene.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, expect, onTestFinished, test } from 'vitest';
import { RewardStatusEnum } from '#proto/base';
import { SC8_GameTipSchema } from '#proto/common';
import * as family from '#proto/family';
import { ItemContainerTypeEnum } from '#proto/item';
import { TaskStatusEnum } from '#proto/task';
import type { Amount } from '../../../../src/core/helpers/goods';
import { DAY, MINUTE } from '../../../../src/core/timeUnits';
import { familyTables } from '../../../../src/modules/family/tables';
import {
  FamilyDot,
  FamilyPosition,
  FamilyTip as Tip,
  readCreateOptions,
  TASKS_PER_LEVEL,
} from '../../../../src/modules/family/terms';
import { worldTypes } from '../../../content/bosses';
import { setAmounts } from '../../amounts';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { inventoryOf } from '../../items/Inventory';
import { type Deed, did } from '../../rules/deeds';
import { guildOf, guildSetting, guildsOf, joinGuild, levelOf } from '../../rules/guilds';
import { mailboxOf } from '../../rules/post';
import { splitPacket } from '../../rules/redPackets';
import { residentsOf } from '../../rules/residents';
import { TIP_NAME_TAKEN, TIP_NO_NAME } from '../../rules/tips';
import { type Terms, trade } from '../../rules/trade';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';
import { type Seed, type TestClient, type TestRealm, testRealm } from '../../testRealm';

const NAME = '问剑山庄';
const TIP_SHORT_OF_GOLD = 153;

/**
 * The seed is spread after the level, so { lv: 70 } replaces the 40 while { gold: 0 } leaves it.
 */
const member = (realm: TestRealm, seed: Seed = {}) =>
  realm.play({ lv: 40, ...seed }).command(`@guild ${NAME}`);
/**
 * Gives undefined for a name that no guild bears. The tests need that twice: to apply to a guild
 * that is gone, and to see that one has been dissolved.
 */
const idOf = (realm: TestRealm, name: string) =>
  guildsOf(realm.game).find((guild) => guild.name === name)?.id;
const apply = (who: TestClient, name: string) =>
  who.ask(family.CS852_FamilyApplyOrCancelSchema, { id: idOf(who.realm, name), type: 1 });
const office = ({ player }: TestClient) => player.common.familyOffice;
/**
 * Calls the rules directly, without a message to open a turn, so it has to open one itself. The
 * same goes for gains.
 */
const does = ({ player }: TestClient, deed: Deed) => player.game.turn.run(() => did(player, deed));
const gains = ({ player }: TestClient, reward: Terms) =>
  player.game.turn.run(() => trade(player, [], reward));

test("a guild of the realm's own people rises with its funds, and its free offices go to who earns most", () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 40 }).command('@guild 青云门');
  const guild = guildOf(hero.player)!;
  // Ten more than the next level needs. The rise takes just its price, which is why level 4 is
  // reached with 10 left.
  guild.funds = Number(levelOf(guild).needzijin) + 10;
  gains(hero, [{ of: 'familyMoney', count: 100_000 }]);
  realm.pass(DAY);
  expect([guild.lv, guild.funds]).toEqual([4, 10]);
  // Offices count down in rank from 1 for the leader to 6 for a plain member, so a smaller number
  // is a higher office.
  expect(office(hero)).toBeLessThan(FamilyPosition.NORMAL);
});

describe('joining', () => {
  // The second name is refused because a new realm already has its seeded guilds, and this is one
  // of them.
  test.each([
    ['甲#乙', 0, TIP_NO_NAME],
    ['青云门', 0, TIP_NAME_TAKEN],
    [NAME, 1, 150],
  ])('founding "%s" in way %i is refused, and costs nothing', (name, type, tip) => {
    const hero = testRealm().play({ lv: 40, gold: 900 });
    // The array is filled from left to right, so the gold is read after the request has been
    // answered. Many checks below lean on this order.
    expect([hero.ask(family.CS851_FamilyCreateSchema, { name, type }).tips, hero.state.gold]).toEqual([
      [tip],
      900,
    ]);
  });

  test('founding takes its price, and who lacks it founds none', () => {
    const realm = testRealm();
    const [rich, poor] = [1000, 10].map((gold) => realm.play({ lv: 40, gold }));
    // The index keeps the names apart. With one name for both, the second founding would be
    // refused for the name and say nothing about gold.
    for (const [i, hero] of [rich, poor].entries())
      hero.ask(family.CS851_FamilyCreateSchema, { name: `${NAME}${i}`, type: 0 });
    // Type 0 is the first of the create options. The price is read from the setting, so that a
    // change in the tables does not break the test.
    const { amount } = readCreateOptions(guildSetting('create'))[0].cost;
    expect([rich.state.gold, poor.state.gold]).toEqual([1000 - amount, 10]);
    expect([rich, poor].map(({ player }) => guildOf(player)?.name)).toEqual([`${NAME}0`, undefined]);
  });

  test('an application is reviewed; who is agreed to learns of his guild in order, and the others of him', () => {
    const realm = testRealm();
    const [leader, guest] = [member(realm), realm.play({ lv: 40 })];
    // Applies to a second guild as well, to show later that being let in by one withdraws what he
    // has asked of the others.
    apply(guest, '听雨楼');
    apply(guest, NAME);
    expect(leader.redDots[FamilyDot.APPLICATIONS]).toBe(1);
    // Clears what he has received so far, so that the order checked below begins with the leader's
    // answer.
    guest.forget();
    const agree = (...id: string[]) => leader.ask(family.CS868_FamilyAgreeOrRefuseSchema, { type: 0, id });
    // The stranger in the same list must not keep the guest from being let in.
    agree(guest.player.id, 'resident1');
    // The filter leaves out messages numbered 850 or lower, which other systems may send in
    // between. The guild's data, 853, must come before the welcome, 884.
    expect(guest.order.filter((id) => id > 850)).toEqual([877, 853, 884, 941]);
    expect(leader.last(family.SC867_FamilyApplyListSchema)?.familyList).toEqual([]);
    expect(leader.last(family.SC904_NoticeMemberInfoChangeSchema)).toMatchObject({
      type: 0,
      familyData: { rank: 6 },
    });
    expect(guildsOf(realm.game).flatMap(({ applicants }) => applicants)).toEqual([]);
    // A second press, and somebody who has never asked.
    expect([guest.player.id, 'resident1'].map((id) => agree(id).tips)).toEqual([[], [Tip.HE_MAY_NOT_JOIN]]);
  });

  test('conditions, a full guild and the penalty bar the way; the realm’s own leaders answer after a while', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 40 });
    expect(apply(hero, '凌霄阁').tips).toEqual([Tip.BELOW_CONDITIONS]);
    const full = guildsOf(realm.game).at(-1)!;
    // Adds a whole guild's number on top of those who are in it already, so it is full whatever
    // its level allows.
    full.members.push(...Array<string>(levelOf(full).totalNum).fill('nobody'));
    // This refusal comes as text in the answer itself, not as a tip like the others here.
    expect(apply(hero, full.name).last(family.SC852_FamilyApplyOrCancelSchema)?.msg).toBe('217');
    // Who chose from an old list gets the new one.
    expect(apply(hero, 'gone').tips).toEqual([Tip.GONE]);
    expect(hero.last(family.SC871_FamilyListSchema)?.familyInfo).toHaveLength(guildsOf(realm.game).length);
    expect(hero.ask(family.CS870_FamilyOneKeyApplySchema).player.common.familyName).toBe('青云门');
    hero.ask(family.CS865_FamilyLeaveSchema);
    expect(apply(hero, '青云门').tips).toEqual([Tip.PENALTY]);
    // The penalty lasts 30 minutes and bars other guilds too, not just the one he left. It is
    // tried at 29 minutes and again at 30, and it runs on while he is logged out.
    hero.logOut().realm.pass(29 * MINUTE);
    expect(apply(hero.logIn(), '听雨楼').tips).toEqual([Tip.PENALTY]);
    realm.pass(MINUTE);
    // He leaves right after applying, so the answer has to reach a player who is away.
    apply(hero, '听雨楼').logOut();
    realm.pass(2 * MINUTE);
    expect(hero.player.common.familyName).toBe('听雨楼');
  });

  test('an application ends in an answer, also when the guild has filled up or he has gone elsewhere', () => {
    const realm = testRealm();
    const [leader, waiting, elsewhere] = [member(realm), realm.play({ lv: 40 }), realm.play({ lv: 40 })];
    apply(waiting, '听雨楼').forget();
    const guild = guildsOf(realm.game).find(({ name }) => name === '听雨楼')!;
    // There was room when he applied. The guild fills up before its leader answers, so the two
    // minutes must end in a refusal and leave no application behind.
    guild.members.push(...Array<string>(levelOf(guild).totalNum).fill('nobody'));
    realm.pass(2 * MINUTE);
    expect([waiting.tips, guild.applicants]).toEqual([[Tip.APPLICATION_REFUSED], []]);

    apply(elsewhere, NAME);
    // The command moves him while his application to NAME is still open, so the leader says yes to
    // somebody who already has a guild.
    elsewhere.command('@guild 青云门');
    const agree = { type: 0, id: [elsewhere.player.id] };
    expect(leader.ask(family.CS868_FamilyAgreeOrRefuseSchema, agree).tips).toEqual([Tip.HE_MAY_NOT_JOIN]);
  });

  test('only a real invitation counts, also after a lost connection; that of a plain member is an application', () => {
    const realm = testRealm();
    const [leader, plain, guest] = [member(realm), member(realm), realm.play({ lv: 40 })];
    // realId names the one who invited him. Both invitations are to the same guild, so this alone
    // decides between entering at once and merely applying.
    const accept = ({ player }: TestClient) =>
      guest.ask(family.CS875_FamilyInviteResultSchema, { type: 1, id: idOf(realm, NAME), realId: player.id });
    // Nobody has invited him yet, so a made-up acceptance must fail.
    expect(accept(leader).tips).toEqual([Tip.GONE]);
    for (const one of [leader, plain]) one.ask(family.CS873_FamilyInviteSchema, { id: guest.player.id });
    guest.logOut().forget();
    // What he heard before is forgotten after the logout, so these two have been sent anew at
    // login.
    expect(guest.logIn().heard(family.SC874_NoticebeInviteSchema)).toHaveLength(2);
    expect([accept(plain).tips, office(guest)]).toEqual([[Tip.APPLIED], 0]);
    expect(office(accept(leader))).toBe(6);
    guest.logOut().forget();
    // Now that he is a member, the open invitations are gone and a new login brings none.
    expect(guest.logIn().heard(family.SC874_NoticebeInviteSchema)).toEqual([]);
  });

  test('who waits comes in when reviews end; who was let in while away is welcomed when he is back', () => {
    const realm = testRealm();
    // At level 35 the weak one can still apply, as a new guild asks for level 30 until its leader
    // sets something else.
    const [leader, guest, weak] = [member(realm), realm.play({ lv: 40 }), realm.play({ lv: 35 })];
    for (const one of [guest, weak]) apply(one, NAME);
    guest.logOut().forget();
    // The order matters: the level is raised to 40 before reviews end, or the weak one would come
    // in with the guest. He stays on the list instead.
    leader
      .ask(family.CS882_FamilySetTheApplySchema, { level: 40, zhandouli: 0 })
      .ask(family.CS866_FamilyAutoSchema, { type: 1 });
    expect([office(guest), office(weak)]).toEqual([6, 0]);
    expect(leader.last(family.SC867_FamilyApplyListSchema)?.familyList).toHaveLength(1);
    // Each call logs him in, so he has to be logged out before the next. The first login brings
    // the welcome and the second must not repeat it.
    const welcomes = () => guest.logIn().heard(family.SC884_FamilyWelcomeSchema);
    expect(welcomes()).toMatchObject([{ familyName: NAME }]);
    guest.logOut();
    expect(welcomes()).toEqual([]);
  });

  test('guilds outlive a restart, and are seeded once', () => {
    const folder = mkdtempSync(join(tmpdir(), 'guilds-'));
    // Registered before the realms are opened, so the folder is removed even if a check fails.
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const realm = testRealm({ file: join(folder, 'realm.lmdb') });
    const { player } = member(realm).command('@guildFunds 70');
    // A second realm on the same file stands for the restart. Seeding it again would show as a
    // difference between the two lists.
    const again = testRealm({ file: join(folder, 'realm.lmdb') });
    expect(guildsOf(again.game)).toEqual(guildsOf(realm.game));
    expect(
      again.playAs(player.id).ask(family.CS853_FamilyInfoSchema).last(family.SC853_FamilyInfoSchema),
    ).toMatchObject({
      familyInfo: { familyname: NAME, familyMoney: 70, name: player.common.name },
    });
  });
});

describe('running', () => {
  test('rights, ranks and seats are checked', () => {
    const realm = testRealm();
    const [leader, vice, plain] = [member(realm), member(realm), member(realm)];
    // Returns the tips, so an empty list means that the appointment went through.
    const appoint = (by: TestClient, { player }: TestClient, type: number) =>
      by.ask(family.CS858_FamilyAppointPositionSchema, { id: player.id, type }).tips;
    expect(appoint(leader, vice, 2)).toEqual([]);
    // The one seat of a vice leader is taken; leadership is handed over and not appointed; a vice
    // leader cannot touch his leader; a plain member appoints nobody. The expected tips stand in
    // this order.
    expect(
      [
        appoint(leader, plain, 2),
        appoint(leader, plain, 1),
        appoint(vice, leader, 6),
        appoint(plain, vice, 6),
      ].flat(),
    ).toEqual([Tip.NO_SEAT, Tip.MAY_NOT_APPOINT, Tip.ABOVE_APPOINTING, Tip.MAY_NOT_APPOINT]);
    // One stands above him and the other is not in the guild, yet both get the same tip.
    for (const id of [leader.player.id, 'resident2'])
      expect(vice.ask(family.CS860_ExpelSchema, { id: [id] }).tips).toEqual([Tip.MAY_NOT_EXPEL]);
    const elite = member(realm);
    expect(appoint(leader, elite, 5)).toEqual([]);
    expect(elite.ask(family.CS860_ExpelSchema, { id: [plain.player.id] }).tips).toEqual([Tip.MAY_NOT_EXPEL]);
    expect(vice.ask(family.CS862_FamilyLeaderChangeSchema, { id: plain.player.id }).tips).toEqual([
      Tip.MAY_NOT_TRANSFER,
    ]);
    expect(plain.ask(family.CS854_FamilyNoticeUpdateSchema, { info: 'x' }).tips).toEqual([
      Tip.MAY_NOT_EDIT_NOTICE,
    ]);
    // After all these refusals the offices are still those of the one appointment that succeeded.
    expect([leader, vice, plain].map(office)).toEqual([1, 2, 6]);

    // The leading space is trimmed before the cut, so all 120 characters that remain are text. The
    // level of 41 is not taken over, and 30 stays.
    vice.ask(family.CS854_FamilyNoticeUpdateSchema, { info: ` ${'长'.repeat(500)}` });
    vice.ask(family.CS882_FamilySetTheApplySchema, { level: 41, zhandouli: 0 });
    expect(guildOf(vice.player)).toMatchObject({ notice: '长'.repeat(120), applyLevel: 30 });
  });

  test('the highest member follows a leader who leaves, also while away; the last one takes the guild with him', () => {
    const realm = testRealm();
    // The elder is logged out at once, to show that leadership can fall to somebody who is away.
    const [leader, plain, elder] = [member(realm), member(realm), member(realm).logOut()];
    leader.ask(family.CS858_FamilyAppointPositionSchema, { id: elder.player.id, type: 3 });
    // The tip carries the office and the name of whoever would follow, parted by a semicolon.
    expect(leader.ask(family.CS886_GetFamilySecondLeaderSchema).last(SC8_GameTipSchema)).toMatchObject({
      id: 783,
      msg: `3;${elder.player.common.name}`,
    });
    leader.ask(family.CS865_FamilyLeaveSchema);
    // Office decides and not the time of joining: the elder came last but held 3 against 6.
    expect([leader, plain, elder].map(office)).toEqual([0, 6, 1]);
    plain.logOut();
    // The other member has to be expelled first. If he were still there, he would follow as leader
    // and the guild would live on.
    elder
      .logIn()
      .ask(family.CS860_ExpelSchema, { id: [plain.player.id] })
      .ask(family.CS865_FamilyLeaveSchema);
    expect(idOf(realm, NAME)).toBeUndefined();
    // He was away, and learns of it by letter.
    expect(mailboxOf(plain.player).mails.at(-1)?.content).toContain(NAME);
  });

  test("a player's guild stays a player's, whatever office one of the realm's own people has", () => {
    const realm = testRealm();
    const [leader, plain] = [member(realm), member(realm)];
    const resident = residentsOf(realm.game).find((one) => !guildOf(one))!;
    const guild = guildOf(leader.player)!;
    // The resident now holds the higher office. When the leader goes, the plain player must still
    // pass him, and the resident keeps the office he had.
    realm.game.turn.run(() => joinGuild(resident, guild, FamilyPosition.VICE_LEADER));
    leader.ask(family.CS865_FamilyLeaveSchema);
    expect([office(plain), resident.common.familyOffice]).toEqual([
      FamilyPosition.LEADER,
      FamilyPosition.VICE_LEADER,
    ]);
  });

  test('a level takes the funds, also the last of them; a new name takes gold or a card', () => {
    // The command adds to the funds. 999 is one short of the price, so the single coin that
    // follows makes 1000 and the level leaves exactly 0.
    const leader = member(testRealm(), { gold: 300, items: { I1910002: 1 } }).command('@guildFunds 999');
    expect(leader.ask(family.CS880_FamilyLevelUpSchema).tips).toEqual([Tip.SHORT_OF_FUNDS]);
    leader.command('@guildFunds 1').ask(family.CS880_FamilyLevelUpSchema);
    expect(leader.last(family.SC905_NoticeFamilyInfoChangeSchema)).toMatchObject({ lv: 2, money: 0 });

    // 300 gold pays for one new name but not for a second.
    leader.ask(family.CS925_FamilyModifyNameSchema, { name: '甲' });
    expect(leader.ask(family.CS925_FamilyModifyNameSchema, { name: '乙' }).tips).toEqual([TIP_SHORT_OF_GOLD]);
    // The request must say which card is used, by its cell and its own id, so both are looked up
    // in the backpack.
    const [position, { realId }] = inventoryOf(leader.player)
      .cells(ItemContainerTypeEnum.BACKPACK)
      .find(([, { id }]) => id === 'I1910002')!;
    // Both requests point to the same card. The first uses it up, so the second has nothing to pay
    // with and the name stays as it was.
    for (const name of ['丙', '丁'])
      leader.ask(family.CS925_FamilyModifyNameSchema, { name, realId, position });
    expect([leader.player.common.familyName, leader.count('I1910002')]).toEqual(['丙', 0]);
  });
});

describe('what members get', () => {
  test('a packet is split into whole shares that add up', () => {
    const { game } = testRealm();
    // Starts below the number of shares on purpose: 7 can give only seven shares of 1, while 10
    // and more give ten.
    for (let amount = 1; amount < 300; amount++) {
      const shares = splitPacket(game, amount, 10);
      expect([shares.length, shares.reduce((a, b) => a + b)]).toEqual([Math.min(amount, 10), amount]);
      expect(shares.every((share) => Number.isInteger(share) && share > 0)).toBe(true);
    }
  });

  test('packets wait between takings and end at the day’s limit; the extra needs a top-up', () => {
    const hero = member(testRealm(), { gold: 0 }).command('@guildPacket 10');
    expect(hero.last(family.SC894_FamilyRedPacketInfoSchema)?.hongbaoDataList).toHaveLength(1);
    const take = (id: string) => hero.ask(family.CS897_FamilyRedPacketReceiveSchema, { id });
    // A packet of 10 in ten shares gives 1 each, so the first taking can be checked to the coin.
    expect([take('1').state.gold, take('1').tips]).toEqual([1, [Tip.PACKET_WAITS]]);
    // He is away for most of the wait, which must run on and still hold a minute before its end.
    hero.logOut().realm.pass(29 * MINUTE);
    hero.logIn();
    expect(take('1').tips).toEqual([Tip.PACKET_WAITS]);
    hero.realm.pass(MINUTE);
    // One more calls him again.
    expect(hero.command('@guildPacket 100000000').redDots[FamilyDot.PACKETS]).toBe(2);
    // The share of the huge packet is cut to what the day still allows: he has 2 and gets 98,
    // which makes 100. After that the limit is named and not the wait.
    expect([take('1').state.gold, take('2').state.gold, take('2').tips]).toEqual([
      2,
      100,
      [Tip.PACKET_LIMIT],
    ]);
    expect(hero.ask(family.CS896_FamilyRedPacketReceiveExtraSchema).tips).toEqual([Tip.SHORT_OF_TOP_UP]);
    setAmounts(hero.player, { everyDayRecharge: 60 });
    expect(hero.ask(family.CS894_FamilyRedPacketInfoSchema).redDots[FamilyDot.PACKETS]).toBe(1);
    // Asks twice: the first brings 100 on top of the day's 100, the second only a tip.
    hero
      .ask(family.CS896_FamilyRedPacketReceiveExtraSchema)
      .ask(family.CS896_FamilyRedPacketReceiveExtraSchema);
    expect([hero.state.gold, hero.tips]).toEqual([200, [Tip.NO_EXTRA]]);

    const goldSent = () =>
      mailboxOf(hero.player)
        .mails.at(-1)!
        .reward!.find((one) => 'of' in one && one.of === 'gold') as Amount;
    // On this first day he had taken his extra, so the gold in the letter serves as the measure
    // for the next one.
    hero.realm.pass(DAY);
    const { count } = goldSent();
    // He takes gold and tops up as on the day before but leaves the extra, so the next letter must
    // hold 100 more.
    take('2');
    setAmounts(hero.player, { everyDayRecharge: 60 });
    hero.realm.pass(DAY);
    expect(goldSent().count, 'with the extra that he has left').toBe(count + 100);
  });

  test('of twenty packets an empty one makes room for the next, or else the oldest', () => {
    const hero = member(testRealm(), { gold: 0 });
    const give = (times: number) => {
      for (let i = 0; i < times; i++) hero.command('@guildPacket 1');
    };
    const news = () => hero.last(family.SC894_FamilyRedPacketInfoSchema)!;
    const ids = () => news().hongbaoDataList.map(({ id }) => Number(id));
    give(20);
    expect(ids()).toEqual(Array.from({ length: 20 }, (_, i) => i + 1));
    // A packet of 1 has a single share, so one taking empties it.
    hero.ask(family.CS897_FamilyRedPacketReceiveSchema, { id: '7' });
    expect(news().recordList).toHaveLength(20);
    expect(news().recordList.at(-1)).toMatchObject({ money: 1, name: hero.player.common.name });
    // The 21st takes the place of the empty 7, and the 22nd finds none empty and pushes out 1. So
    // twenty remain, from 2 to 22 without 7.
    give(2);
    expect([ids().length, ids()[0], ids().includes(7), ids().at(-1)]).toEqual([20, 2, false, 22]);
  });

  test('the salary needs activity and is paid once a day, whatever the guild', () => {
    const hero = member(testRealm());
    const take = () => hero.ask(family.CS855_FamilyReceiveSalarySchema);
    expect(take().tips).toEqual([Tip.SHORT_OF_ACTIVITY]);
    gains(hero, [{ of: 'activity', count: 20 }]);
    expect(take().last(family.SC856_FamilySalaryInfoSchema)).toMatchObject({ huoyuedu: 20, status: 1 });
    // A new guild must not open a second payment on the same day: his guild money stays at 100.
    hero.command('@guild 青云门');
    expect([take().tips, hero.state.familyMoney]).toEqual([[Tip.TAKEN_ALREADY], 100]);
    hero.logOut().realm.pass(DAY);
    expect(
      hero.logIn().ask(family.CS856_FamilySalaryInfoSchema).last(family.SC856_FamilySalaryInfoSchema)?.status,
    ).toBe(0);
  });

  test('a world boss is shared with those of its band and above; a reward is claimed once', () => {
    const realm = testRealm();
    const [slayer, low, high] = [member(realm, { lv: 70 }), member(realm), member(realm, { lv: 100 })];
    const wilds = sceneOf(realm.game).map('1002')!;
    for (const { player } of [slayer, low]) sceneOf(player).send(player, wilds);
    // Two bosses give 20 in value, so each counts for 10.
    for (const { id } of worldTypes[1].bosses.slice(0, 2)) {
      const boss = wilds.spawn(id, fighterOf(slayer.player).sprite);
      // However many of them were there, it has fallen once.
      for (const { player } of [low, slayer])
        strike(fighterOf(player), [boss], { skillId: '', amount: boss.maxHp * 0.6 });
      expect(boss.isDead).toBe(true);
    }
    const value = (one: TestClient) =>
      one.ask(family.CS910_FamilyGongXiangPrizeListSchema).last(family.SC910_FamilyGongXiangPrizeListSchema)
        ?.myVal;
    // The third was never on the map and still gets the full 20, as his level lies above the band.
    // The second struck too but is below it and gets 0.
    expect([...[slayer, low, high].map(value), guildOf(low.player)?.funds]).toEqual([20, 0, 20, 40]);
    const claim = (one: TestClient) => one.ask(family.CS912_FamilyGongXiangPrizeGetSchema, { id: 1 });
    expect(claim(high).last(family.SC912_FamilyGongXiangPrizeGetSchema)?.rewardVo?.status).toBe(
      RewardStatusEnum.RECEIVE,
    );
    // For the first of them this is the second claim, since the one above went through.
    expect([...claim(high).tips, ...claim(low).tips]).toEqual([Tip.TAKEN_ALREADY, Tip.NOT_REACHED]);
  });

  test('the xinfa costs guild money, adds power, and waits for the player’s level', () => {
    const hero = member(testRealm(), { lv: 30, familyMoney: 5000 });
    const { power } = hero.state;
    // More presses than level 30 can use: the xinfa stops at 5, and 700 of the 5000 are spent.
    for (let i = 0; i < 7; i++) hero.ask(family.CS981_FamilyXinfaLevelUpSchema);
    expect(
      hero.ask(family.CS980_FamilyXinfaInfoSchema).last(family.SC980_FamilyXinfaInfoSchema),
    ).toMatchObject({ level: 5, familyMoney: 4300 });
    expect(hero.state.power).toBeGreaterThan(power);
  });

  test('a task is refreshed, taken, done and paid; leaving the guild drops it', () => {
    const hero = member(testRealm(), { gold: 3 });
    const tasks = () => hero.last(family.SC872_FamilyTaskInfoSchema)!;
    // Four refreshes go through for 2 gold in all, so some of them are free. The fifth is refused
    // with 1 gold left.
    for (let i = 0; i < 5; i++) hero.ask(family.CS881_FamilyTaskRefreshSchema);
    expect([hero.tips, hero.state.gold, tasks().familyTaskRefreshCount]).toEqual([[TIP_SHORT_OF_GOLD], 1, 4]);

    hero.ask(family.CS876_FamilyTaskAcceptSchema, { index: 2 });
    expect(hero.ask(family.CS876_FamilyTaskAcceptSchema, { index: 0 }).tips).toEqual([Tip.HAS_TASK]);
    // Handed in too early: the task must stay his and the count at 0.
    hero.ask(family.CS879_FamilyTaskSubmitSchema);
    expect(tasks()).toMatchObject({ familyTaskIndex: 2, familyTaskCount: 0 });
    // The table row gives the monster to kill and how many, so the test works for whichever task
    // the refreshes have brought.
    const { conditionpars, rewardValues } = rowsOf(familyTables.familyTask)[tasks().taskData!.id];
    for (let i = 0; i < Number(conditionpars[1]); i++)
      does(hero, { kind: 'kill', monsterId: conditionpars[0], mapId: '' });
    expect([tasks().taskData?.status, hero.redDots[FamilyDot.TASK]]).toEqual([TaskStatusEnum.COMPLETED, 1]);
    hero.ask(family.CS879_FamilyTaskSubmitSchema);
    expect(tasks()).toMatchObject({
      familyTaskIndex: -1,
      familyTaskCount: 1,
      isCompleteOnceTask: true,
    });
    const [own] = hero.ask(family.CS857_FamilyMemberSchema).last(family.SC857_FamilyMemberSchema)!.familyData;
    // The first reward value is left out; the next two are his contribution and the guild's funds,
    // in that order.
    expect([own.totalContribute, guildOf(hero.player)?.funds]).toEqual(rewardValues.slice(1).map(Number));

    hero
      .ask(family.CS876_FamilyTaskAcceptSchema, { index: 0 })
      .command('@guild 青云门')
      .ask(family.CS872_FamilyTaskInfoSchema);
    // The dropped task is not counted as done, and the one he finished before is not forgotten
    // with the old guild.
    expect(tasks()).toMatchObject({ familyTaskIndex: -1, familyTaskCount: 1 });
  });

  test('tasks on offer follow the player’s level; a new guild ranks only what he brings to it', () => {
    // Asks once at level 40, so that there are offers which the new level has to replace.
    const hero = member(testRealm()).ask(family.CS872_FamilyTaskInfoSchema);
    hero.command('@guildShare 9').command('@level 100').command('@guild 青云门');
    const { familyTaskIds } = hero
      .ask(family.CS872_FamilyTaskInfoSchema)
      .last(family.SC872_FamilyTaskInfoSchema)!;
    // A task id holds its level: divided by TASKS_PER_LEVEL and rounded down it gives 100, for all
    // five on offer.
    expect(familyTaskIds.map((id) => Math.floor(Number(id) / TASKS_PER_LEVEL))).toEqual(Array(5).fill(100));
    // The share of 9 was earned for the old guild, so he does not appear in the new one's ranking.
    expect(
      hero.ask(family.CS911_FamilyGongXiangRankSchema).last(family.SC911_FamilyGongXiangRankSchema)?.rankList,
    ).toEqual([]);
  });
});
