/*
 * Tests chat from the single line to the lists: how `ChatUIVo` turns a message into markup, and
 * how `ChatModel` files, merges, limits and logs messages. `beforeEach` makes new tables, a new
 * model and new settings, whereas `user` and `setHasNewMsg` are shared by the whole file. Messages
 * come from `line`, and `shown` reduces markup to the text and links that a reader would get.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ChatChannelMessageSchema } from '#proto/chat';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { parseMarkup } from '../../kit/text/parseMarkup';
import { ChatEnum } from './ChatEnum';
import { ChatModel } from './ChatModel';
import { type ChatLine, ChatUIVo } from './ChatUIVo';
import { ChatModel as WholeModel } from './spare/ChatModel';
import { ChatTemplateVo, ChatVoA } from './tables';

vi.mock('../../ui/AppModule', () => ({ AppModule: {} }));

const { ALL, SYSTEM, WORLD, FAMILY, TEAM, SECRET, CROSS, MESSAGE } = ChatEnum.CHANNEL;

/**
 * The ids put `ALL` first although `WORLD` has the first row. `CROSS` is closed by force, `TEAM`
 * asks for level 99, and `SYSTEM` has no row.
 */
const channels = [
  { id: 2, type: WORLD },
  { id: 1, type: ALL },
  { id: 3, type: FAMILY },
  { id: 4, type: SECRET },
  { id: 5, type: CROSS, forceClose: 1 },
  { id: 6, type: TEAM, visibleCondition: 'checkLv', visibleParam: '99' },
  { id: 7, type: MESSAGE },
];
const templates = [
  { id: 1, content: 'got {item} x{count}' },
  { id: 2, content: 'lost {item} x{count}' },
  { id: 3, content: 'welcome, {player}' },
  { id: 28, content: 'glory {count}' },
  { id: 30, content: '{player} says {words} ${lk;4;7}$' },
];
Object.assign(Lang.all, { 2124: 'system', 2135: 'target', 2143: 'log', 2144: 'guild', 3215: 'team' });
Object.assign(Lang.all, { 3214: 'level {lv} or V{vip}' });

let chat: ChatModel;
let settings: Record<string, string>;
const user = {
  id: 'me',
  lv: 0,
  data: { vipLv: 0, commonData: { familyId: '' } },
  linkVos: { 7: { name: 'shop' } },
  getGameSetVo: (key: string) => (key in settings ? { value: settings[key] } : undefined),
};
const setHasNewMsg = vi.fn();

beforeEach(() => {
  Global.initTable(
    writeTables([
      ['chat_1', writeTable('chat_1', ChatVoA, channels)],
      ['chat_2', writeTable('chat_2', ChatTemplateVo, templates)],
    ]),
  );
  chat = new ChatModel();
  // A new object for each test, so keys that a test adds, such as `chatForceClose`, do not reach
  // the next one.
  settings = { WorldChatLv: '10;2', SecretChatLv: '5', FamilyChatLv: '1', TeamChatLv: '1' };
  const items: Record<string, object> = { I1: { name: 'pill', color: '#00ff00' } };
  giveModels({
    chat,
    user,
    props: { getPropVoByID: (id: string) => items[id] },
    scene: { mapCfgClient: { 1001: { id: '1001', chatId: 't', name: 'town' } } },
    team: { myTeamList: [] },
    friends: { isInMyBlacklist: (id: string) => (id === 'foe' ? {} : undefined), setHasNewMsg },
  });
});

/**
 * A world message by Ann unless `fields` says otherwise; they are spread last and so win over the
 * defaults.
 */
const line = (fields: Partial<ChatLine>): ChatLine =>
  create(ChatChannelMessageSchema, {
    channel: WORLD,
    senderId: 'ann',
    senderName: 'Ann',
    content: 'hi',
    ...fields,
  });
const contents = (channel: number) => chat.getContentArr(channel).map(({ sourceData }) => sourceData.content);

/** What the text node makes of it. */
function shown(html: string) {
  // Only a base that the parser needs; the text, pictures and links read below do not depend on
  // it.
  const look = { font: '', fontSize: 1, color: '', bold: false, italic: false, underline: false };
  const parts = parseMarkup(html, { ...look, letterSpacing: 0, leading: 0 });
  return {
    text: parts.map(({ text, picture }) => (picture ? `(${picture.src})` : text)).join(''),
    links: parts.flatMap(({ href }) => href ?? []),
  };
}
const read = (fields: Partial<ChatLine>) => shown(new ChatUIVo(line(fields)).html);

describe("a player's line", () => {
  test('shows faces, items and places', () => {
    expect(read({ content: '${ig;40}$${lk;1;I1}$ at ${lk;2;t,3,0}$' })).toEqual({
      text: '(assets/face/40.png)[pill] at [town 3,0]',
      links: ['${lk;1;I1}$', '${lk;2;t,3,0}$'],
    });
  });

  // Covers raw tags, entities and line breaks, link kinds beyond items and places, faces outside
  // the set, a quote inside an id, and keys such as `constructor` that a plain object inherits and
  // a careless lookup would find.
  test.each([
    "<img src='http://evil/x.png'/>",
    "<a href='${lk;4;7}$'>gift</a>",
    '&lt;b&gt;\n\nsystem:',
    '${lk;3;Ann,ann}$${lk;4;7}$${lk;5;team}$',
    '${ig;0}$${ig;41}$${ig;../../x}$',
    "${lk;1;I1' href='x}$",
    '${lk;1;unknown}$${lk;1;constructor}$${lk;2;__proto__,1,1}$',
  ])('can do no harm with %j, even when it claims to be markup', (content) => {
    // On a system line `status` marks finished markup; on a player's line it must count for
    // nothing.
    const { html } = new ChatUIVo(line({ content, status: true }));
    // Stricter than a search for certain tags: no bracket at all may be left, so even the known
    // link kinds must not become links here.
    expect(html).not.toMatch(/[<>&\n]/);
  });

  test('nor with its name or server', () => {
    const entry = new ChatUIVo(
      line({ channel: CROSS, serverId: '<br>', senderName: "<a href='x'>A", vipLv: 2 }),
    );
    // Brackets in the server's and the player's name turn into asterisks, so the text stays
    // readable without being a tag.
    expect(shown(entry.senderHtml)).toEqual({ text: "侠名2 [*br*]*a href='x'*A", links: [] });
  });
});

describe('a line of the system', () => {
  test('may be finished markup, and carry any link', () => {
    // An empty `senderId` makes it a system line. With `status` the tag is obeyed; without it, in
    // the next case, the tag is spelled out, but the link still works and takes its name from
    // `linkVos`.
    expect(read({ senderId: '', status: true, content: '<b>hi</b>' }).text).toBe('hi');
    expect(read({ senderId: '', content: '<b>${lk;4;7}$' })).toEqual({
      text: '*b*[shop]',
      links: ['${lk;4;7}$'],
    });
  });

  test('takes neither markup nor tokens nor placeholders from what fills it', () => {
    // The parameters fill {player} and {words} in order. Braces from a parameter become full-width
    // ones, so they form neither token nor placeholder. In a replacement string `$&` would insert
    // the match, but here the dollar stays as text.
    expect(read({ chatId: 30, chatIdParams: ['Bob,bob', '<b>${lk;5;t}$$&{item}'] })).toEqual({
      text: 'Bob says *b*$｛lk;5;t｝$$*｛item｝ [shop]',
      links: ['${lk;3;Bob,bob}$', '${lk;4;7}$'],
    });
    // A quote in the player's part yields no link for him; the template's own link remains.
    expect(read({ chatId: 30, chatIdParams: ["' href='x,bob", ''] }).links).toEqual(['${lk;4;7}$']);
  });
});

test('the tabs are the open channels in their order', () => {
  // Relies on the user still being at level 0, which keeps `TEAM` out.
  expect(chat.getChannelArr().map(({ type }) => type)).toEqual([ALL, WORLD, FAMILY, SECRET, MESSAGE]);
});

test('lists keep twenty lines, and none that is empty, of the blacklist or without its template', () => {
  // One line more than a list holds, so "1" is dropped and "2" becomes the oldest.
  for (let i = 1; i <= 21; i++) chat.addMsg(line({ content: String(i) }));
  const unwanted = [{ content: '' }, { senderId: 'foe' }, { senderId: '', chatId: 999 }];
  // `addMsg` returns something falsy for a line it refuses, so the filter keeps nothing.
  expect(unwanted.filter((fields) => chat.addMsg(line(fields)))).toEqual([]);
  chat.addMsg(line({ channel: FAMILY, content: 'guild' }));
  chat.addMsg(line({ channel: CROSS, content: 'closed' }));
  expect([contents(WORLD).length, contents(WORLD)[0]]).toEqual([20, '2']);
  // The merged list ends with the guild's line, since the line of the closed channel did not enter
  // it.
  expect([contents(ALL).length, contents(ALL).at(-1)]).toEqual([20, 'guild']);
});

test('the history is sorted in by its time, each line once', () => {
  const [a, b, c] = [
    line({ content: 'a', time: 1 }),
    line({ content: 'b', time: 2, channel: FAMILY }),
    line({ content: 'c', time: 3 }),
  ];
  chat.addMsg(c);
  chat.addHistory([b]);
  // The copy of `c` is another object with the same fields, so a repeated line must be known by
  // its contents.
  chat.addHistory([a, { ...c }]);
  expect([contents(ALL), contents(WORLD)]).toEqual([
    ['a', 'b', 'c'],
    ['a', 'c'],
  ]);
});

test('who writes in private becomes the target; lines are kept by partner', () => {
  // The partner is the sender of a line that comes in and the target of one's own, so these three
  // give two for Ann and one for Bob.
  chat.addMsg(line({ channel: SECRET, targetId: 'me' }));
  chat.addMsg(line({ channel: SECRET, senderId: 'me', targetId: 'ann' }));
  chat.addMsg(line({ channel: SECRET, senderId: 'me', targetId: 'bob' }));
  // Of an earlier visit, and one that is known.
  const earlier = line({ channel: SECRET, targetId: 'me', content: 'earlier', time: -1 });
  // The time of -1 sorts before the default 0, so this line comes first. The second equals the
  // first message above and is not added, which leaves Ann with three.
  chat.addHistory([earlier, line({ channel: SECRET, targetId: 'me' })]);
  expect(chat.getSecretMsgById('ann')[0].sourceData).toBe(earlier);
  expect([chat.getSecretMsgById('ann').length, chat.getSecretMsgById('bob').length]).toEqual([3, 1]);
  // Five lines went in, but only the one that Ann sent live raises the mark; one's own lines and
  // the history do not.
  expect(setHasNewMsg.mock.calls).toEqual([['ann', true]]);
  // The target is still Ann, although the last line went to Bob. Her prefix is cut off, even with
  // nothing behind it, and another name gives false.
  expect(['/Ann yes', '/Ann ', '/Bob yes'].map((text) => chat.parseSecretFormat(text))).toEqual([
    'yes',
    '',
    false,
  ]);
});

// Each row holds channel, level, VIP level and the expected reason. "10;2" lets in whoever meets
// either number, so VIP 2 is enough at level 9. `SECRET` has no VIP part, so VIP 9 does not help
// at level 4. Past the level, a missing target, guild or team still limits, and `SYSTEM` and
// `MESSAGE` refuse at level 99 too.
test.each([
  [ALL, 9, 1, 'level 10 or V2'],
  [WORLD, 9, 2, ''],
  [WORLD, 10, 0, ''],
  [SECRET, 4, 9, 'level 5 or V'],
  [SECRET, 5, 0, 'target'],
  [FAMILY, 5, 0, 'guild'],
  [TEAM, 5, 0, 'team'],
  [SYSTEM, 99, 9, 'system'],
  [MESSAGE, 99, 9, 'log'],
])('channel %i at level %i and VIP %i is limited by %j', (channel, lv, vipLv, info) => {
  // Changes the shared user for the tests after this one as well.
  user.lv = lv;
  user.data.vipLv = vipLv;
  expect(chat.getIputLimit(channel)).toEqual({ limit: !!info, info });
});

test('nobody writes during a closed period', () => {
  const now = Global.serverTime;
  // Two periods, parted by a semicolon: the first is over, the second runs from 1e6 before now to
  // 1e6 after. Its text keeps its own comma.
  settings.chatForceClose = `${now - 9e6},${now - 8e6},over;${now - 1e6},${now + 1e6},closed, sorry`;
  expect(chat.getIputLimit(WORLD)).toEqual({ limit: true, info: 'closed, sorry' });
});

test('the log tells gains and losses, and stays out of the merged list', () => {
  // A count of 0 leaves no line, and -3 takes the template for losses and shows as 3.
  for (const count of [2, 0, -3]) chat.channelMessagePush({ id: 'I1', count });
  // This id has a template of its own that names no item.
  chat.channelMessagePush({ id: GameEnum.ID_GOD_POWER, count: 5 });
  const texts = chat.formatChannelMessageMsg().map(({ html }) => shown(html).text);
  expect([texts, contents(ALL)]).toEqual([['got [pill] x2', 'lost [pill] x3', 'glory 5'], []]);
});

test('the private channel tells its level, its VIP level and its pause', () => {
  Object.assign(settings, { SecretChatLv: '5;3', SecretChatCd: '8' });
  // Uses the model from the `spare` folder, not the one tested above. `WORLD` gets no `inputLimit`
  // here although its level setting exists.
  const { [SECRET]: secret, [WORLD]: world } = new WholeModel().chatVoA;
  expect([secret?.inputLimit, world?.inputLimit]).toEqual([
    { conditionParam: [5, 3], interval: 8 },
    undefined,
  ]);
});

test('what a guild said stays with it', () => {
  for (const channel of [FAMILY, WORLD]) chat.addMsg(line({ channel, content: String(channel) }));
  // Must clear the guild's lines from the merged list too, not only from the channel's own.
  chat.forget(FAMILY);
  expect([FAMILY, ALL].map(contents)).toEqual([[], [String(WORLD)]]);
});

test('the main screen shows the channel that he reads, and whoever speaks to him and his own', () => {
  chat.curChannel = WORLD;
  // The place in the array serves as both time and text, so the expected numbers point back to the
  // channels.
  for (const [time, channel] of [WORLD, SYSTEM, SECRET, SYSTEM, FAMILY, WORLD, SYSTEM].entries())
    chat.addMsg(line({ channel, time, content: String(time), senderId: 'ann' }));
  const shownBriefly = () => chat.getBriefArr(3).map(({ sourceData }) => sourceData.content);
  expect(shownBriefly()).toEqual(['2', '4', '5']);
  chat.curChannel = TEAM;
  // With `TEAM` current the world's lines drop out too, and fewer than three come back.
  expect(shownBriefly()).toEqual(['2', '4']);
});
