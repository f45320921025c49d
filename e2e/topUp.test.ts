import { expect, test } from 'vitest';
import type * as tools from '../src/core/helpers/shortcuts';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const patience = { timeout: 30_000 };
/** Goods: 300 gold for 30 vouchers, 3280 for 328, and the copper card for 30. */
const [SMALL, LARGE, COPPER_CARD] = [2, 6, 21];
const SWEEPING = 10;

test('a top-up costs vouchers, brings gold and raises the nobility; another buys a privilege', async () => {
  const { player } = await playAs(realm, { gold: 0 });
  const pay = (good: number) =>
    player.use(
      '/src/core/helpers/shortcuts.ts',
      ({ doPay }: typeof tools, index: number) => doPay(index),
      good,
    );
  const standing = () =>
    player.ask(
      ({ props, user, noble, systemPrem }, firstCharge: number) => ({
        vouchers: props.getPropCount(props.TOPUP_ITEM),
        gold: user.gold,
        nobleLv: noble.NobleLv,
        isFirst: systemPrem.checkIsShowBtn(firstCharge),
      }),
      GameEnum.ID_FIRST_CHARGE,
    );
  await expect.poll(standing, patience).toEqual({ vouchers: 100, gold: '0', nobleLv: 0, isFirst: true });

  await pay(LARGE);
  await player.seeText('充值券不足');
  await pay(SMALL);
  await expect.poll(standing, patience).toEqual({ vouchers: 70, gold: '300', nobleLv: 2, isFirst: false });
  await player.shot('noble-after-top-up');

  const maySweep = () =>
    player.ask(({ rewardCard }, id: number) => rewardCard.isPrevilegeValid(id), SWEEPING);
  expect(await maySweep()).toBe(false);
  await pay(COPPER_CARD);
  await expect.poll(maySweep, patience).toBe(true);
});
