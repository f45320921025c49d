/*
 * Makes a client and its realm run into things they lack, and checks that each gap turns up once
 * in the player's error list. Most gaps are provoked inside the page, where the source modules are
 * loaded by path; an unknown packet goes out to the realm and another comes back from it. The last
 * steps check how the player's own helpers fail when a name is unknown, is absent from the named
 * window, or is known elsewhere.
 */
import { expect, test } from 'vitest';
import { SC14_DoubleLoginTipsSchema } from '#proto/login';
import type * as lang from '../src/core/Lang';
import type * as display from '../src/kit/display/Image';
import type * as socket from '../src/net/ClientSocket';
import type * as packet from '../src/net/PacketBase';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('what the client or the realm misses reaches the story', async () => {
  const { player, inRealm } = await playAs(realm);
  await player.ask(({ tips }) => tips.showTip(65_001));
  await player.page.evaluate(async () => {
    const { Lang } = await eyes.load<typeof lang>('/src/core/Lang.ts');
    const { Image } = await eyes.load<typeof display>('/src/kit/display/Image.ts');
    const { ClientSocket } = await eyes.load<typeof socket>('/src/net/ClientSocket.ts');
    const { PacketBase } = await eyes.load<typeof packet>('/src/net/PacketBase.ts');
    Lang.get(65_002);
    new Image().skin = ['Common', 'nothing.png'].join('/');
    new PacketBase(32_001, new Uint8Array()).send(ClientSocket.websocket);
    const schema = ClientSocket.SCPROTOLIST.get(14)!;
    // Two separate caller objects listen under the number 32002, so the second registration is the
    // one reported as "Twice".
    for (const caller of [{}, {}]) ClientSocket.listen(schema, caller, () => {}, 32_002);
  });
  inRealm.send(SC14_DoubleLoginTipsSchema, {}, 32_003);

  // Complaints arrive in no fixed order, hence the sorted copy.
  await expect
    .poll(() => player.errors.toSorted())
    .toEqual([
      'In the realm: Missing: answer 32001',
      'Missing: handler 32003',
      'Missing: picture Common/nothing.png',
      'Missing: text 65002',
      'Missing: tip 65001',
      'Twice: handler 32002',
    ]);
  player.errors.length = 0;
  await expect(player.seeGone('Shop > btn_bye')).rejects.toThrow('Nothing is called btn_bye');
  await expect(player.see('Shop > btn_cangku')).rejects.toThrow('Shop has no btn_cangku');
  await expect(player.click('btn_cangku')).rejects.toThrow('btn_cangku is known to: bag');
});
