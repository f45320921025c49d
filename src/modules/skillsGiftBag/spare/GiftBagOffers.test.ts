/*
 * Walks one `GiftBagOffers` through purchases by changing the mocked user between reads. The model
 * keeps its sorted packs but reads the bought keys each time, so the later steps depend on the
 * earlier ones.
 */
import { expect, test, vi } from 'vitest';
import { LinkVo } from '../../../core/tables/LinkVo';
import { giveModels, tableOf } from '../../../core/testModels';
import { GiftBagOffers } from './GiftBagOffers';

test('the first skill gift pack not yet bought is offered, once its link is open', () => {
  const model = new GiftBagOffers();
  const user = {
    skillGiftBagKeys: [] as string[],
    linkVos: tableOf(LinkVo, 'id', [{ id: 5, openType: 'checkSys', openPar: '44' }]),
  };
  const checkSysOpen = vi.fn().mockReturnValue(false);
  const pack = (id: number, sysSort: number, link = 0) => ({
    id,
    sysKey: `k${id}`,
    sysIcon: 'i',
    sysSort,
    link,
  });
  giveModels({
    user,
    systemPrem: { checkSysOpen },
    tabBase: {
      tbPetSkillsGiftBagBaseData: { 1: pack(1, 2, 5), 2: pack(2, 1), 3: { ...pack(3, 0), noticeID: 0 } },
    },
  });
  // Pack 2 has the lower `sysSort` and no link, so it comes first; no pack has a `noticeID` above
  // 0, hence 0.
  expect([model.curSkillGiftBagSysID, model.curSkillGiftBagNoticeID]).toEqual([2, 0]);
  user.skillGiftBagKeys = ['k2'];
  // Reading the first getter is what records system 44, so it must stand before
  // `showIconNeedSysIDS` in the array.
  expect([model.curSkillGiftBagSysID, model.showIconNeedSysIDS]).toEqual([0, [44]]);
  checkSysOpen.mockReturnValue(true);
  expect(model.curSkillGiftBagSysID).toBe(1);
  user.skillGiftBagKeys = ['k1', 'k2'];
  // Pack 3 is still unbought, but its `sysSort` of 0 keeps it out.
  expect(model.curSkillGiftBagSysID).toBe(0);
});
