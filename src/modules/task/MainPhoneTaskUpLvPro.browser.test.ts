import { expect, test } from 'vitest';
import type { Node } from '../../kit/display/Node';
import { pointer, testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { MainPhoneTaskUpLvPro } from './MainPhoneTaskUpLvPro';

test('the ways to a higher level stay while the pointer goes from one to the next, and go with it', async () => {
  const mouse = pointer(await testStage());
  await fakeContent();
  addLayers();
  const ways = new MainPhoneTaskUpLvPro();
  ways.show('one,1;other,2');
  const [one, other] = ways.getView()!.list.children;
  const over = (node: Node) => mouse.hover(node.localToGlobal(node.width / 2, node.height / 2));
  over(one);
  over(other);
  const stays = ways.isShow;
  mouse.hover({ x: 1200, y: 700 });
  expect([stays, ways.isShow]).toEqual([true, false]);
});
