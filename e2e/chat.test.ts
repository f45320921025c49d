/*
 * Lets players talk through the chat window and lets the realm speak to them, then checks what
 * each page shows. Lines come in two ways: typed and sent in a page, or put out by the server
 * through helpers such as sayTo and systemLineTo, which run inside a turn of the game. The first
 * test needs two pages at once, and its steps build on each other, since a whisper in one page
 * changes what stands in the other.
 */
import { expect, test } from 'vitest';
import { ChatChannelEnum } from '#proto/chat';
import { sayTo, spokenBy, systemLineTo } from '../realm/server/rules/chat';
import { announce } from '../realm/server/rules/notices';
import { residentsOf } from '../realm/server/rules/residents';
import { sceneOf } from '../realm/server/scene/Scene';
import { ChatEnum } from '../src/modules/chat/ChatEnum';
import { gainTemplates } from '../src/modules/chat/tables';
import { linkToken } from '../src/modules/chat/tokens';
import { Notice } from '../src/modules/tips/tables';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const { WORD } = ChatChannelEnum;
const { ITEM, MAP } = ChatEnum.PARAM_TYPE;

const realm = await openRealm();
const tab = (name: string) => `Chat > list_type["${name}"]`;
/** Of a line that is only that link. */
const clickLink = (player: Player, words: string) => player.click(`ChatPanel > "${words}"`);

test('two players talk in the world and in private, with a face, an item and a place', async () => {
  const { player: ann, command } = await playAs(realm, {
    name: '阿青',
    lv: 20,
    commands: ['@item I0100001 5'],
  });
  const { player: bob } = await playAs(realm, { name: '白川', lv: 20, vipLv: 3 });
  await ann.see('ChatBriefMediator > "欢迎来到江湖"');
  await ann.click('ChatBriefMediator');
  await ann.seeGone('MainMapPhoneMediator');
  await ann.click(tab('世界'));
  // Markup is typed on purpose. The line arrives as "*b*看", each angle bracket turned into an
  // asterisk, so it is shown as text and not obeyed.
  await ann.type('input_text', '<b>看');
  await ann.click('btn_expression', 'list_face[2]', 'tab_kind > "背包"', 'list_item[0]');
  await ann.shot('chat-picker');
  await ann.click('btn_location', 'btn_send');
  await ann.see('ChatPanel > "*b*看"');

  await bob.see('ChatBriefMediator > "阿青"');
  await bob.shot('chat-brief');
  await bob.click('ChatBriefMediator', 'box_cells["阿青"] > box_head', 'list_main["私 聊"]');
  await bob.see('ChatSecretMediator > input_text');
  // In the private tab a line needs a name in front. Without one it is refused with a hint; the
  // proper form, a slash, the name, a space and the words, follows below.
  await bob.type('input_text', '没有称呼');
  await bob.click('btn_send');
  await bob.seeText('之后输入内容');

  await command('@item I0100001 2');
  await ann.click(tab('消息'));
  await ann.see('ChatPanel > "×2"');
  await ann.click(tab('宗门'));
  await ann.see('lb_limit', '加入宗门后可在此频道发言');
  await command('@guild 青云门');
  await ann.seeGone('lb_limit');
  await ann.click(tab('私聊'));
  await ann.see('lb_limit', /私聊/);

  await bob.type('input_text', '/阿青 悄悄话');
  await bob.click('btn_send');
  await ann.see('ChatPanel > "悄悄话"');
  // The whisper has put its sender's name into her input, ready for an answer. Only the beginning
  // is matched.
  await ann.see('input_text', /^\/白川/);
  await ann.click(tab('综合'), 'btn_expression');
  await ann.shot('chat-faces');
  await ann.click('btn_expression');
  await ann.shot('chat-all');
  // She leaves the chat on a tab other than the one with the whisper, so that opening it again has
  // something to prove.
  await ann.click(tab('宗门'), 'box_close');
  await ann.see('MainMapPhoneMediator');
  // What she reads there stands behind it, whatever she has read before.
  await ann.click('ChatBriefMediator');
  await ann.see('ChatPanel > "悄悄话"');
});

test('links lead to an item and to a place, and who writes too soon is told to wait', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 20 });
  const { game, common } = inRealm;
  const { x, y } = sceneOf(inRealm).travellerOf(inRealm)!.tile;
  // The speaker is declared two lines further down. That works because this function reads him
  // only when it is called, after the declaration has run.
  const tell = (content: string) =>
    game.turn.run(() => sayTo(inRealm, { ...spokenBy(other, content), channel: WORD }));
  const [other] = residentsOf(game);
  await player.click('ChatBriefMediator', tab('世界'));
  await player.type('input_text', '第一句');
  await player.click('btn_send');
  await player.see('btn_send > shade');
  await player.click(tab('综合'));
  await player.type('input_text', '第二句');
  // However long that took, the realm still counts.
  inRealm.keep<Record<number, number>>('chatFreeAt', () => ({}))[WORD] = game.now() + 600_000;
  await player.click('btn_send');
  await player.seeText('你说话太快了');
  // A refused line stays in the input, so he can send it later without typing it again.
  await player.see('input_text', '第二句');

  // The link points six columns to his right, but he halts three short of it: from column 50, a
  // link to 56 leads him to 53.
  tell(linkToken(MAP, common.mapId, x + 6, y));
  await clickLink(player, `${x + 6},${y}`);
  // Beside the place, where somebody stands.
  await expect.poll(() => sceneOf(inRealm).travellerOf(inRealm)!.tile.x).toBe(x + 3);
  tell(linkToken(MAP, '1002', 11, 12));
  await clickLink(player, '11,12');
  await player.seeText('该位置不在当前地图');
  tell(linkToken(ITEM, 'I0100002'));
  await clickLink(player, '随机传送符');
  await player.see('ItemTipMediator');
});

test('who reads older lines is told of new ones, and is not moved', async () => {
  const { player, inRealm } = await playAs(realm);
  const tell = (count: number) =>
    inRealm.game.turn.run(() => systemLineTo(inRealm, gainTemplates.gloryGained, count));
  await player.click('ChatBriefMediator', tab('系统'));
  // Twenty-five numbered lines give the list something to scroll, and the last number tells when
  // all have arrived.
  for (let count = 101; count <= 125; count++) tell(count);
  await player.see('ChatPanel > "125"');
  // The window may still be sliding in, and the wheel may be heard after a line.
  await expect
    .poll(async () => {
      const { x, y } = await player.see('ChatPanel');
      await player.page.mouse.move(x, y);
      await player.page.mouse.wheel(0, -400);
      // Each round scrolls up first and then adds a line. Only a line that comes while he is away
      // from the end brings up the hint.
      tell(777);
      return player.find('box_new_tip');
    })
    .toBeTruthy();
  await player.shot('chat-unseen');
  await player.click('box_new_tip');
  await player.seeGone('box_new_tip');

  inRealm.game.turn.run(() => announce(inRealm.game, Notice.OPERATOR, '今夜维护'));
  await player.see('ChatPanel > "今夜维护"');
});
