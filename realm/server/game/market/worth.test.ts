/*
 * Checks the worth that the client's market model gives to things, using the real tables with a
 * few prices fixed by hand. The model reads other models and the joined equivalents of gems and
 * boss trophies, so these are set before its instance is asked for. Single worths are compared
 * first, then the dearest marketable item with the highest price allowed.
 */
import { expect, test, vi } from 'vitest';
import { contributions } from '../../../../src/core/contributions';
import { MoneyType, standIns } from '../../../../src/core/helpers/goods';
import { giveModels } from '../../../../src/core/testModels';
import { propsTables } from '../../../../src/modules/bag/tables';
import { equivalents as trophies } from '../../../../src/modules/battleBoss/feature';
import { battleBossTabBase } from '../../../../src/modules/battleBoss/tables';
import { equivalents as gems } from '../../../../src/modules/gem/feature';
import { gemTables } from '../../../../src/modules/gem/tables';
import { MarketModel } from '../../../../src/modules/market/MarketModel';
import { shopTables } from '../../../../src/modules/shop/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { rowsOf } from '../../tables';

// Vitest lifts these mocks above the imports, so the features load without the interface and the
// boss screens behind them.
vi.mock('../../../../src/ui/UIManager', () => ({}));
vi.mock('../../../../src/ui/widgets/UIComboBox', () => ({}));
vi.mock('../../../../src/modules/battleBoss/BattleBossModel', () => ({ BattleBossModel: null }));
vi.mock('../../../../src/modules/battleBoss/personal/PersonalBossCopy', () => ({ PersonalBossCopy: null }));

test('the market knows what a thing is worth, and takes as much for it', () => {
  const quick = Object.values(rowsOf(shopTables.fastShopVos));
  const items = Object.values(rowsOf(propsTables.itemVos));
  const idOf = (wanted: string) => items.find(({ name }) => name === wanted)!.id;
  const forGold = (price: number) => ({ price, count: 1, moneyType: MoneyType.GOLD });
  contributions.equivalents = { ...gems, ...trophies };
  // The fixed prices come after the table's own and replace them, so the expected worths do not
  // move when the shop is repriced.
  giveModels({
    shop: {
      fastShopVosByPropId: {
        ...Object.fromEntries(quick.map((good) => [good.itemId, good])),
        [idOf('黄金宝箱')]: forGold(88),
        [idOf('1级赤焰石')]: forGold(5),
      },
      shopVos: rowsOf(shopTables.mallVos),
    },
    props: { mixtureitem: rowsOf(propsTables.mixtureitem) },
    tabBase: {
      gemMixData: rowsOf(gemTables.gemMixData),
      tbBossDiamondData: {
        own: { counsumePars: [idOf('猪王獠牙'), '3'], awardPars: [standIns.gold, '5'] },
        ...rowsOf(battleBossTabBase.tbBossDiamondData),
      },
    },
    user: { getGameSetVo: (key: string) => rowsOf(userTables.gameSet)[key] },
  });
  // At 500 coins for a piece of gold, the chest is worth 88 × 500 = 44,000. The second gem is made
  // of three at 5, so 15 × 500 = 7500. Three trophies bring 5 gold, so one is worth 2500 / 3, cut
  // to 833.
  const market = MarketModel.instance;
  // In gold: 88, 3 × 5, and 5 for three.
  expect(['黄金宝箱', '2级赤焰石', '猪王獠牙'].map((name) => market.worthOf(idOf(name)))).toEqual([
    44_000, 7500, 833,
  ]);
  const worths = items.filter(({ marketInfo }) => marketInfo).map(({ id }) => market.worthOf(id));
  // If a worth went above the highest price, its owner could not ask for as much as the thing is
  // worth.
  expect(Math.max(...worths)).toBeLessThanOrEqual(market.terms.highestPrice);
});
