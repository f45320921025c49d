/*
 * Sends one request at a time through planOrders() and picturesFor(), to see which names give a
 * picture and which are refused.
 */
import { expect, test } from 'vitest';
import { planOrders } from './orders';
import { picturesFor } from './painter';
import type { PictureRequest } from './requests';

async function draw(path: string, rest: Partial<PictureRequest> = {}) {
  const orders = await planOrders({ pictures: [{ path, control: 'image', ...rest }], atlases: [] }, []);
  // Finding the request by its own path relies on planOrders() not prefixing it, as it may do for
  // lower-case module folders.
  const order = orders.find(({ requests }) => requests.some((request) => request.path === path))!;
  return (await picturesFor(order))[path];
}

test.each([
  ['Test/btn_go.png', { control: 'button', w: 130, h: 46 }],
  ['Test/listBg.png', { w: 300, h: 60 }],
  ['bigImage/Test/jihuo.png', { w: 120, h: 40 }],
  ['Common/jiahaoyou.png', { w: 80, h: 30 }],
])('%s is drawn from its name, in the size of its place', async (path, rest) => {
  expect(await draw(path, rest)).toMatchObject({ w: rest.w, h: rest.h });
});

// The last one has a plate's size and is refused for lying in Common.
test.each([
  ['Test/LevelFont01.png', { w: 200, h: 30 }],
  ['Test/icon_sword.png', {}],
  ['Test/btn_round.png', { control: 'button', w: 60, h: 60 }],
  ['Common/btn_clsoe.png', { control: 'button', w: 130, h: 46 }],
])('%s is not guessed', async (path, rest) => {
  await expect(draw(path, rest)).rejects.toThrow(path);
});
