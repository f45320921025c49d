/*
 * Checks the chat from the client's side: who may write, who hears a line, what the history gives
 * back, and how the realm's own people answer. Clients write and read through the real messages,
 * so each line passes the same checks, cleaning and waits as in play. The clock is moved by hand:
 * a second line in a channel needs its wait to pass first, and answers of residents come only some
 * seconds later. Several tests call `forget` so that what they then hear is new.
 */
import { describe, expect, test } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import {
  ChatChannelEnum,
  CS202_ChatSchema,
  CS206_getChatMessageSchema,
  SC202_ChatSchema,
  SC203_PushMessageSchema,
  SC206_getChatMessageSchema,
} from '#proto/chat';
import { MINUTE } from '../../../../src/core/timeUnits';
import { sceneTables } from '../../../../src/world/scene/tables';
import { GREETING } from '../../../content/tables/rows/chat';
import { everybody, roomOf, systemLine } from '../../rules/chat';
import { residentsOf } from '../../rules/residents';
import { rowsOf } from '../../tables';
import { type TestClient, testRealm } from '../../testRealm';

const { WORD, FAMILY, TEAM, SECRET, SYSTEM, KUAFU, NEAR } = ChatChannelEnum;

/**
 * Sends a false server id each time. The first test expects the real one in the line, which shows
 * that the request's own is ignored.
 */
const write = (who: TestClient, content: string, channel = WORD, targetId = '') =>
  who.ask(CS202_ChatSchema, { content, channel, targetId, serverId: 'forged' });
const heard = (who: TestClient) => who.heard(SC203_PushMessageSchema).map(({ content }) => content);
const history = (who: TestClient, channel: ChatChannelEnum, num = 99) =>
  who.ask(CS206_getChatMessageSchema, { channel, num }).last(SC206_getChatMessageSchema)!.chatChannelMessage;

function three() {
  const realm = testRealm();
  const [ann, bob, cid] = [1, 2, 3].map(() => realm.play({ lv: 20 }));
  return { realm, ann, bob, cid };
}

test('a line reaches everybody, its writer too, in the name that the realm knows', () => {
  const { ann, bob } = three();
  const { id, common, character } = ann.player;
  expect(write(ann, '你好').last(SC202_ChatSchema)?.result).toBe(ResultTypeEnum.SUCCESS);
  const line = {
    content: '你好',
    senderId: id,
    senderName: common.name,
    serverId: character.serverId,
    status: false,
  };
  for (const one of [ann, bob]) expect(one.last(SC203_PushMessageSchema)).toMatchObject(line);
});

// Each pair is what is written and what arrives. Tokens that a player may use stay whole; others
// get full-width braces, so that no client reads them as tokens. Text is cut at 60 units: 59
// letters and an emoji of two units make 61, the cut leaves half the emoji, and that half is
// dropped, so 59 remain.
test.each([
  ["<img src='x'/>", "*img src='x'/*"],
  ['${ig;40}$${lk;1;I1}$${lk;2;1001,3,4}$', '${ig;40}$${lk;1;I1}$${lk;2;1001,3,4}$'],
  ['${lk;4;1}$${ig;41}$', '$｛lk;4;1｝$$｛ig;41｝$'],
  ['${ig;1}${lk;5;t}$', '${ig;1}$｛lk;5;t｝$'],
  ['a\n\nb\u202ec', 'a b c'],
  ['长'.repeat(500), '长'.repeat(60)],
  [`${'a'.repeat(59)}😀`, 'a'.repeat(59)],
])('%j goes on harmless', (written, passed) => {
  expect(heard(write(testRealm().play({ lv: 20 }), written))).toEqual([passed]);
});

// Each row breaks one rule and names the tip it must bring. The first, of nothing but white space,
// passes the checks of channel and level and fails only when the cleaned text turns out empty.
test.each([
  ['nothing', 20, ' \n', WORD, 44],
  ['too low a level', 9, 'a', WORD, 18002],
  ['no guild', 20, 'a', FAMILY, 18003],
  ['no team', 20, 'a', TEAM, 18003],
  ['nobody', 20, 'a', SECRET, 18004],
  ['the system channel', 20, 'a', SYSTEM, 18001],
  ['a closed channel', 20, 'a', KUAFU, 18001],
  ['no channel', 20, 'a', NEAR, 18001],
])('refuses %s', (_, lv, content, channel, tip) => {
  const hero = write(testRealm().play({ lv }), content, channel);
  // Exactly one tip, and not even the writer hears the line.
  expect([hero.tips, heard(hero)]).toEqual([[tip], []]);
  expect(hero.last(SC202_ChatSchema)?.result).toBe(ResultTypeEnum.FAILURE);
});

test('the wait between two lines outlasts a new login', () => {
  const { realm, ann } = three();
  write(ann, '一');
  realm.pass(9000);
  // One of the ten seconds is left. The attempt is refused and doesn't start the wait anew, so a
  // single second more is enough below.
  expect(write(ann.logOut().logIn(), '二').tips).toEqual([43]);
  realm.pass(1000);
  expect(heard(write(ann, '三'))).toEqual(['三']);
});

describe('who hears', () => {
  test.each([FAMILY, TEAM])('of channel %i only the own group, also from its history', (channel) => {
    const { realm, ann, bob, cid } = three();
    // Sets guild and team alike, so that one body serves both channels: ann and bob share a group,
    // and cid has one of his own.
    [ann, bob, cid].forEach(
      ({ player }, i) => (player.common.familyId = player.data.teamId = i < 2 ? 'a' : 'b'),
    );
    write(ann, '自己人', channel);
    systemLine(realm.game, roomOf(ann.player, channel)!, 28, 5);
    // A system line carries the number of its text and its parameters instead of content, hence
    // the second, empty string.
    expect([heard(bob), heard(cid)]).toEqual([['自己人', ''], []]);
    expect([history(bob, channel).length, history(cid, channel).length]).toEqual([2, 0]);
  });

  test('of a private line only the two; each finds the talk again', () => {
    const { realm, ann, bob, cid } = three();
    write(ann, '悄悄话', SECRET, bob.player.id);
    expect([ann, bob, cid].map(heard)).toEqual([['悄悄话'], ['悄悄话'], []]);
    // Private talk is kept beyond a login, and cid, who took no part, finds nothing.
    expect([bob.logOut().logIn(), cid].map((one) => history(one, SECRET).length)).toEqual([1, 0]);
    realm.pass(5000);
    write(ann, '听见了吗', SECRET, bob.player.id);
    // His line was dead when that was said.
    bob.logOut().forget();
    // The missed line comes with the first login and is then used up: the second one must not
    // bring it again.
    expect([heard(bob.logIn()), heard(bob.logOut().logIn())]).toEqual([['听见了吗'], []]);
    bob.logOut();
    realm.pass(MINUTE);
    // After a minute without a connection bob no longer counts as being there, and the writer is
    // told so instead of talking to nobody.
    expect(write(ann, '还在吗', SECRET, bob.player.id).tips).toEqual([18004]);
  });
});

test('the history holds the last twenty lines, and gives as many as are asked', () => {
  const { realm, ann } = three();
  for (let i = 1; i <= 25; i++) systemLine(realm.game, everybody, 28, i);
  const numbers = (num: number) =>
    history(ann, SYSTEM, num).map(({ chatIdParams }) => Number(chatIdParams[0]));
  // Of 25 lines, 6 to 25 are kept. Asking for 2 gives the newest two, oldest first; 0 and negative
  // numbers give none.
  expect([numbers(99).length, numbers(2), numbers(0), numbers(-3)]).toEqual([20, [24, 25], [], []]);
});

/**
 * Her place is read from the table, so the expected link follows if she is moved.
 */
const girl = Object.values(rowsOf(sceneTables.npcVos)).find(({ name }) => name === '花童小蝶')!;

// Each line is paired with the answer it must get, or with `undefined` where everybody has to keep
// silent. Places come as a link token with map and tile.
test.each([
  ['请问花童小蝶在哪里？', new RegExp(`花童小蝶在\\$\\{lk;2;1001,${girl.pos.join()}\\}`)],
  ['你好，小蝶在哪？谢谢！${ig;1}$', /花童小蝶在/],
  ['镇洞石王怎么走', /镇洞石王在\$\{lk;2;1003,/],
  ['早上好，仓库在哪？谢谢大家', /“仓库”的库房管事在\$\{lk;2;1001,/],
  ['全民屠魔什么时候开始？', /全民屠魔是每逢整点与半点/],
  ['攻城战几点打', /每日 20:00-21:00，周六、周日 16:00-17:00/],
  // Two are called so, and the realm never holds that feast.
  ['石王在哪', undefined],
  ['宗门盛宴几点', undefined],
  // A call is declined, without a place to go to.
  ['有人一起打镇洞石王吗？', /^[^$]+$/],
  ['来人组队打首领', /^[^$]+$/],
  ['求带，谢谢大家！', /^[^$]+$/],
  // What else is in a line could turn its meaning.
  ['仓库在哪扩充', undefined],
  ['攻城战奖励几点发', undefined],
  ['转生丹哪里来', undefined],
  ['我的号被盗了', undefined],
  ['组队副本怎么进', undefined],
  ['上次谢谢你帮我', undefined],
  ['带我过了，谢谢', undefined],
])('%j is answered by who understands all of it, or by nobody', (line, answer) => {
  const { realm, ann } = three();
  // Reading the history brings the greeting, which must be out of the way: `forget` then drops it
  // together with ann's own line, and whatever is heard afterwards is an answer.
  history(ann, WORD);
  write(ann, line).forget();
  realm.pass(7000);
  expect(heard(ann)).toEqual(answer ? [expect.stringMatching(answer)] : []);
});

test('who calls his guild for help is told how it comes, and not that it will not', () => {
  const { realm, ann } = three();
  ann.command('@guild 青云门');
  history(ann, WORD);
  // Written to the guild, where a call for help has an answer of its own; the same sort of call in
  // the open channel is declined.
  write(ann, '谁来帮我打一下首领', FAMILY).forget();
  realm.pass(7000);
  expect(heard(ann)).toEqual([expect.stringContaining('“求援”')]);
});

test('the player is welcomed once a visit, and not after each lost connection', () => {
  const { ann } = three();
  const isWelcomed = (visitName: string) => {
    ann.logOut().logIn();
    // The login alone doesn't make a new visit, the name does: the second "a" is the same visit
    // and brings no greeting, "b" is another.
    ann.player.visitName = visitName;
    ann.forget();
    history(ann, WORD);
    return ann.heard(SC203_PushMessageSchema).some(({ chatId }) => chatId === GREETING);
  };
  expect(['a', 'a', 'b'].map(isWelcomed)).toEqual([true, false, true]);
});

test("the realm's people talk once somebody reads the chat, and answer him", () => {
  const { realm, ann } = three();
  // Counts the lines there at first; this reading also sets the residents talking, so two minutes
  // later there must be more.
  const earlier = history(ann, WORD).length;
  realm.pass(2 * MINUTE);
  expect(history(ann, WORD).length).toBeGreaterThan(earlier);
  write(ann, '有人吗');
  realm.pass(7000);
  expect(ann.last(SC203_PushMessageSchema)!.content).toContain(ann.player.common.name);
  // Who has been greeted, and calls for help at once, isn't left waiting.
  ann.forget();
  // With the 7 seconds above this makes 11, past the ten that the open channel makes a writer
  // wait.
  realm.pass(4000);
  write(ann, '有人一起打首领吗');
  realm.pass(7000);
  expect(heard(ann).at(-1)).toContain(ann.player.common.name);
  // Whoever is alone with them in a team is heard there, too.
  const [mate] = residentsOf(realm.game);
  mate.data.teamId = ann.player.data.teamId = 'a';
  write(ann, '一起去打怪吗', TEAM);
  realm.pass(7000);
  expect(ann.last(SC203_PushMessageSchema)).toMatchObject({ channel: TEAM, senderId: mate.id });
  const { id } = mate;
  write(ann, '你好', SECRET, id);
  realm.pass(5000);
  expect(ann.last(SC203_PushMessageSchema)).toMatchObject({ channel: SECRET, senderId: id });

  // Nothing is said twice in an evening.
  ann.forget();
  realm.pass(180 * MINUTE);
  expect(heard(ann).length).toBeGreaterThan(100);
  // A set drops repeats, so equal sizes mean that no line came twice in the three hours.
  expect(new Set(heard(ann)).size).toBe(heard(ann).length);
  // Nor does he who answers use the words of another, in whatever channel.
  mate.common.familyId = ann.player.common.familyId = 'a';
  const answers: string[] = [];
  // Twenty rounds with one line to a group and one in private each, the group changing between
  // guild and team. The two minutes in each round outlast the waits.
  for (let i = 0; i < 20; i++) {
    write(ann, `${i}`, [FAMILY, TEAM][i % 2]);
    write(ann, `${i}`, SECRET, id);
    realm.pass(2 * MINUTE);
    // Ann's own lines are bare numbers, which makes them easy to leave out.
    answers.push(...heard(ann).filter((line) => !/^\d+$/.test(line)));
  }
  expect(answers.length).toBeGreaterThan(60);
  expect(new Set(answers).size).toBe(answers.length);

  // By now they have told all their reasons not to fight. Who thanks them hears none of these.
  const wordsOf = (line: string) => line.replace(`${ann.player.common.name}，`, '');
  write(ann, '谢谢楼主刚才来救我，守住皇宫！', FAMILY).forget();
  realm.pass(7000);
  expect(heard(ann)).toHaveLength(1);
  expect(answers.map(wordsOf)).not.toContain(wordsOf(heard(ann)[0]));
});
