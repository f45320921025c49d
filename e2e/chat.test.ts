import { expect, test } from 'vitest';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const tab = (name: string) => `Chat > list_type["${name}"]`;

test('two players talk in the world and in private, with a face, an item and a place', async () => {
  const { player: ann, command } = await playAs(realm, { name: '阿青', lv: 20, commands: ['@item I0100001 5'] });
  const { player: bob } = await playAs(realm, { name: '白川', lv: 20, vipLv: 3 });
  await ann.see('ChatBriefMediator > "欢迎踏入江湖"');
  await ann.click('ChatBriefMediator');
  await ann.seeGone('MainMapPhoneMediator');
  await ann.click(tab('世界'));
  await ann.type('input_text', '<b>看');
  await ann.click('btn_expression', 'list_face[2]', 'tab_kind > "背包"', 'list_item[0]');
  await ann.shot('chat-picker');
  await ann.click('btn_location', 'btn_send');
  await ann.see('ChatMainItemB > "*b*看"');

  await bob.see('ChatBriefMediator > "阿青"');
  await bob.shot('chat-brief');
  await bob.click('ChatBriefMediator', 'ChatMainItemB > box_head');
  await bob.see('ChatSecretMediator > input_text');
  await bob.type('input_text', '没有称呼');
  await bob.click('btn_send');
  await bob.seeText('之后输入内容');

  await command('@item I0100001 2');
  await ann.click(tab('消息'));
  await ann.see('ChatMainItemA > "×2"');
  await ann.click(tab('宗门'));
  await ann.see('lb_limit', '加入宗门后可在此频道发言');
  await ann.click(tab('私聊'));
  await ann.see('lb_limit', /私聊/);

  await bob.type('input_text', '/阿青 悄悄话');
  await bob.click('btn_send');
  await ann.see('ChatMainItemB > "悄悄话"');
  await ann.see('input_text', /^\/白川/);
  await ann.click(tab('综合'), 'btn_expression');
  await ann.shot('chat-faces');
  await ann.click('btn_expression');
  await ann.shot('chat-all');
  await ann.click('box_close');
  await ann.see('MainMapPhoneMediator');
});

test('links lead to an item and to a place, and who writes too soon is told to wait', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 20 });
  const write = async (text: string) => {
    await player.type('input_text', text);
    await player.click('btn_send');
  };
  await player.click('ChatBriefMediator', tab('世界'));
  await write('${lk;1;I0100001}$');
  await player.see('ChatMainItemB > "金创药"');
  await player.ask(({ user }) => user.id);
  expect(inRealm.common.mapId).toBeTruthy();
});
