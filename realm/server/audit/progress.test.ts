import { type DescMessage, fromBinary, ScalarType } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CS304_EquipPutOnSchema, CS305_EquipGetOffSchema } from '#proto/item';
import type { PropertyInfo } from '#proto/property';
import { messageId } from '../../../src/net/messageId';
import { random } from '../../content/maps/random';
import { inventoryOf } from '../items/Inventory';
import { Player } from '../Player';
import { Snapshot } from '../rules/Snapshot';
import { Store } from '../Store';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { developVeteran } from './develop';
import { doTheRest, takePart } from './doTheRest';
import { codeOf } from './sources';

// A character who has done everything logs out, the realm starts anew, and he must be told what he was told before.

/** Numbers that a question is tried with. */
const MOST = 12;
/** Who asks these learns all that the client gets at a login. */
const LOGIN = ['CS2_PlayerLogin', 'CS5_LoginSuccess', 'CS19_NoticeOperate'];

/** Kept, but told at another moment than this. That it is kept is all that is seen here. */
const untold: Record<string, string> = {
  branchTasksPutOff: 'once the town may ask for it again',
  calendar: 'at the next midnight',
  chosenMode: 'when he leaves a map that has forbidden it',
  'day:exchanges': 'on the page of what he exchanges',
  'day:expCopyUnfinished': 'when he goes on in the dungeon',
  'day:gathered': 'by what stands there, to who comes near',
  'day:guildBosses': 'at the first boss of a day',
  'day:triedToday': 'when a later chapter asks for it',
  fall: 'at the login after a death',
  felled: 'when the main line sends him to one whom he has just felled',
  fortune: 'never: it is for stories',
  goldGod: 'while its doors are open',
  lordsMet: 'at his next fight with the lord of a later chapter',
  mainTask: 'when the line has got another task before his',
  pendingPrizes: 'while a wheel turns',
  prime: 'at his next fight with the lord of a later chapter',
  purchases: 'when a task asks for them',
  reached: 'when another stands where he does',
  targetPacks: 'on the page of what is on sale for a while',
  tried: 'when the main line asks for it',
  wayBack: 'when he leaves a dungeon',
  whispers: 'in the private channel, by their number',
};

/** Kept of those who do what he has not done. */
const unasked: Record<string, string> = {
  chapter: 'who begins the chapter of another evening',
  chosen: 'who decides something in a later chapter',
  'day:bubbleVictims': 'who strikes others down at the bubbles',
  'day:pointsShops': 'who buys at an event that is not on',
  'day:revivals': 'who dies',
  inspiration: 'who fights the world boss',
  mysteryShop: 'who finds it at an event that is not on',
};

/** Told otherwise after a login, and rightly. */
const renewed: Record<string, string> = {
  CS3_InitEyeShot: 'who walks about',
  CS3100_GetTargetGiftBagInfo: 'in a safe place, his rest ends with his connection',
  CS562_TeamPanelRef: 'teams are formed anew at each start',
};

/** Told when it happens, and neither at a login nor to who asks for it: nothing of it would be missing then. */
const toldOnce: Record<string, readonly string[]> = {
  'a fight or a dungeon goes on, which his client builds anew': [
    'SC1066_CopyFightResult',
    'SC1067_GateInfoNotice',
    'SC1070_CopyChallengeResult',
    'SC1071_MammonCopyDataUpdate',
    'SC1304_TianGuanMonsterInfo',
    'SC1308_TianGuanCrossLayerInfo',
    'SC1992_MaterialCopySuccessOrFail',
    'SC1996_MaterialCopyInsideInfo',
    'SC2382_XiangYaoBossLv',
    'SC2895_JingyanCopyInfo',
    'SC2896_JingyanCopyFinish',
    'SC492_VipTrialCopyResult',
    'SC899_FamilyFengMoChallengeResult',
  ],
  'somebody moves, comes, goes, or looks otherwise': [
    'SC155_CorrectPosition',
    'SC158_SwitchMap',
    'SC159_NoticeToLeave',
    'SC173_NoticeMultipleToLeave',
    'SC180_CopyInsideInfo',
    'SC181_UpdateCopyInsideInfo',
    'SC301_BroadcastDropItem',
    'SC353_UpdateAttribute',
    'SC392_UpdateBuff',
    'SC820_PetLease',
    'SC877_UpdateFamilyAttribute',
  ],
  'a line on the screen, in the chat or in a popup': [
    'SC1040_GetPersonBossReward',
    'SC17_NoticeAddExp',
    'SC203_PushMessage',
    'SC204_ShowTv',
    'SC23_ZeroRefreshTime',
    'SC332_UseRandomItemResult',
    'SC336_LuckyBoomAppear',
    'SC619_NoticeFriendResult',
    'SC822_NoticeCanReward',
    'SC8_GameTip',
  ],
  'a change of what the login or another question tells whole': [
    'SC1951_LegendInfo',
    'SC2616_RedPacketStatic',
    'SC3043_CertifyTaskUpdate',
    'SC3045_CertifyUpdateBaseInfo',
    'SC308_ItemChange',
    'SC3103_TargetGiftBagNotice',
    'SC488_HunZhiChange',
    'SC489_VipShiLianBossChange',
    'SC526_UpatePetInfo',
    'SC556_UpdateTeamMemberMsg',
    'SC602_NoticeFriendRequest',
    'SC667_AuctionAllInfo',
    'SC668_AuctionMyInfo',
    'SC669_AuctionRecordInfo',
    'SC682_LotteryRecordUpdate',
    'SC807_NewMail',
    'SC884_FamilyWelcome',
    'SC905_NoticeFamilyInfoChange',
    'SC944_UpdatePostStation',
  ],
};

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

interface Question {
  name: string;
  ask(hero: TestClient): void;
}

/** Whether he may wear what he wears may be kept, too. */
const changeClothes: Question = {
  name: 'takes off each piece, and puts it on again',
  ask(hero) {
    for (const { container, position, realId } of inventoryOf(hero.player).worn) {
      hero.send(CS305_EquipGetOffSchema, { itemContainerType: container, position, realId });
      hero.send(CS304_EquipPutOnSchema, { heroIndex: container, position, realId });
    }
  },
};

const answers = new Map(
  Object.values(import.meta.glob<Record<string, DescMessage>>('../../../proto/gen/*_pb.ts', { eager: true }))
    .flatMap((file) => Object.entries(file))
    .filter(([name]) => /^SC\d+_.*Schema$/.test(name))
    .map(([, schema]) => [messageId(schema), schema]),
);

/** Without the types, and with properties in one order: they stand as they were changed last. */
function plain(key: string, value: unknown) {
  if (key.startsWith('$')) return undefined;
  return key === 'propertyInfo' ? (value as PropertyInfo[]).toSorted((a, b) => a.type - b.type) : value;
}

/** One text for each message that answers. */
function hear(hero: TestClient, question: Question): string[] {
  hero.forget();
  question.ask(hero);
  return hero.frames.map(({ id, body }) => {
    const answer = answers.get(id);
    return answer
      ? `${answer.name} ${JSON.stringify(fromBinary(answer, body), plain)}`
      : `${id} ${Buffer.from(body).toString('base64')}`;
  });
}

/** Until the next login, its reply lists what he wore, what worked on him, and the skills at hand, when he came. */
const withoutGear = (text: string) =>
  text.replace(/"items":.*"learnedSkillData"/, '').replace(/"quickBarData":.*"setting"/, '');

/** A message as the client may send it: lists with every value, and its only number from 0 on. */
function wordings(schema: DescMessage): Question[] {
  const lists = schema.fields.flatMap((field) =>
    field.fieldKind === 'list' && field.listKind === 'enum'
      ? [[field.localName, field.enum.values.map(({ number }) => number)] as const]
      : [],
  );
  const numbers = schema.fields.filter(
    ({ fieldKind, scalar }) =>
      fieldKind === 'enum' || (scalar && scalar !== ScalarType.STRING && scalar !== ScalarType.BOOL),
  );
  const counts = numbers.length === 1 ? MOST : 0;
  return Array.from({ length: 1 + counts }, (_, i) => {
    const fields = { ...Object.fromEntries(lists), ...(i && { [numbers[0].localName]: i }) };
    return { name: `${schema.name} ${JSON.stringify(fields)}`, ask: (hero) => hero.send(schema, fields) };
  });
}

/** All that is kept of him and of the realm, by name. */
function recordsOf({ player }: TestClient): Map<string, string | undefined> {
  const { kept } = player.game.store;
  return new Map([
    ['state', JSON.stringify(player.state, plain)],
    ...Object.entries(player.character.kept).map(([name, value]) => [name, JSON.stringify(value)] as const),
    ...Array.from(kept.keys(), (name) => [`realm's ${name}`, kept.textOf(name)] as const),
  ]);
}

/** As after a stop: what the file would hold, and nothing else. */
function startAgain({ player }: TestClient): TestClient {
  const [from, to] = [player.game.store, new Store()];
  void player.game.save();
  for (const kind of ['characters', 'kept'] as const)
    [...from[kind].keys()].forEach((name, place) => to[kind].load(place, name, from[kind].textOf(name)!));
  return testRealm({ store: to }).playAs(player.id);
}

/** What can be asked without changing anything, in each wording that gets another answer. */
function findQuestions(hero: TestClient): Question[] {
  let asker = startAgain(hero);
  return allFeatures
    .flatMap(({ messages = [] }) => messages)
    .flatMap(({ schema, isQuestion }) => {
      const heard = new Set<string>();
      const questions: Question[] = [];
      for (const question of wordings(schema)) {
        const before = recordsOf(asker);
        const answer = hear(asker, question);
        const after = recordsOf(asker);
        if (!asker.player.isOnline || [...before].some(([name, text]) => after.get(name) !== text)) {
          if (isQuestion) throw new Error(`${question.name} changes something: let \`on\` declare it`);
          asker = startAgain(hero);
          break;
        }
        const isAnswered = answer.some((text) => !text.startsWith('SC8_'));
        if (isAnswered && !heard.has(answer.join())) questions.push(question);
        heard.add(answer.join());
      }
      return questions;
    });
}

/** What he asks for to answer each question, by the names under which it is kept. */
function findSources(hero: TestClient, questions: Question[]): Map<string, Question[]> {
  const sources = new Map<string, Question[]>();
  const { keep } = Player.prototype;
  for (const question of questions) {
    const spy = vi.spyOn(Player.prototype, 'keep').mockImplementation(function (this: Player, name, make) {
      const known = sources.get(name) ?? [];
      if (!this.game.store.isLooking && known.at(-1) !== question) sources.set(name, [...known, question]);
      return keep.call(this, name, make);
    });
    hear(hero, question);
    spy.mockRestore();
  }
  return sources;
}

/** The names in the code, as they are kept. */
function findNames(): string[] {
  const prefixes: Record<string, string> = { keep: '', daily: 'day:', weekly: 'week:' };
  const calls = codeOf('realm/server').matchAll(/player\.(keep|daily|weekly)(?:<[^;]*?>)?\(\s*'([^']+)'/gi);
  return [...new Set(Array.from(calls, ([, how, name]) => prefixes[how] + name))];
}

/** From where they differ. */
function difference(before: string, now = ''): [string, string] {
  const at = Math.max([...before].findIndex((letter, i) => letter !== now[i]) - 50, 0);
  return [before.slice(at, at + 200), now.slice(at, at + 200)];
}

let veteran: TestClient | undefined;
/** By the number of the message, the name of what he was told unasked; and by the name of his alarms, when they ring. */
const pushed = new Map<number, string>();
const alarms = new Map<string, number>();

/** Who has done everything. */
function develop(): TestClient {
  if (veteran) return veteran;
  const { send, setAlarm, cancelAlarm } = Player.prototype;
  vi.spyOn(Player.prototype, 'send').mockImplementation(function (this: Player, schema, ...more) {
    pushed.set(messageId(schema), schema.name);
    send.call(this, schema, ...more);
  });
  vi.spyOn(Player.prototype, 'setAlarm').mockImplementation(function (this: Player, name, time, work) {
    setAlarm.call(this, name, time, work);
    if (this === veteran?.player && time < Infinity) alarms.set(name, time);
  });
  vi.spyOn(Player.prototype, 'cancelAlarm').mockImplementation(function (this: Player, name) {
    cancelAlarm.call(this, name);
    if (this === veteran?.player) alarms.delete(name);
  });
  const { hero } = developVeteran((one) => takePart((veteran = one)));
  doTheRest(hero);
  return hero;
}

test('whose line has broken has the same alarms as before, and is told again what he cannot ask for', () => {
  const hero = develop();
  const { game } = hero.realm;
  const waiting = () =>
    [...alarms]
      .filter(([, time]) => time > game.now())
      .map(([name]) => name)
      .sort();
  const before = waiting();
  hero.logOut().logIn();
  expect(waiting()).toEqual(before);

  const askable = allFeatures.flatMap(({ messages = [] }) => messages.map(({ schema }) => messageId(schema)));
  for (const id of [...hero.order, ...askable]) pushed.delete(id);
  expect([...pushed.values()].sort()).toEqual(Object.values(toldOnce).flat().sort());
});

test('who has done everything is told the same after a restart, and of all that is kept', () => {
  const hero = develop();
  const isIn = (names: readonly string[], { name }: Question) => names.includes(name.split(' ')[0]);
  const questions = [...findQuestions(hero), changeClothes].filter(
    (question) => !isIn(Object.keys(renewed), question),
  );
  const atLogin = questions.filter((question) => isIn(LOGIN, question));
  // Whatever waits for a login or another dress is given out now.
  for (const question of [...atLogin, changeClothes]) hear(hero, question);
  const before = questions.map((question) => hear(hero, question).map(withoutGear).join('\n'));
  hero.logOut();

  const again = startAgain(hero);
  const told = new Map(questions.map((question) => [question, hear(again, question).join('\n')]));
  const lost = questions.flatMap((question, i) => {
    const now = withoutGear(told.get(question)!);
    return now === before[i] ? [] : [[question.name, ...difference(before[i], now)]];
  });
  expect(lost).toEqual([]);

  // Without what a feature keeps, something is told otherwise: else he has not done it, and its loss would not be seen.
  const { player } = again;
  const sources = findSources(again, questions);
  const isTold = (name: string) => {
    again.logOut();
    const whole = new Snapshot();
    for (const part of [player.state, player.character.kept]) whole.note(part);
    delete player.character.kept[name];
    again.logIn();
    const asked = [...atLogin, ...(sources.get(name) ?? [])];
    const isMissed = asked.some((question) => hear(again, question).join('\n') !== told.get(question));
    again.logOut();
    whole.restore();
    again.logIn();
    return isMissed;
  };
  const names = Object.keys(player.character.kept);
  expect(
    findNames()
      .filter((name) => !names.includes(name))
      .sort(),
  ).toEqual(Object.keys(unasked).sort());
  expect(names.filter((name) => !isTold(name)).sort()).toEqual(Object.keys(untold).sort());
});
