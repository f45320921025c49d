import { expect, test, vi } from 'vitest';
import { ActivityRewardStatusEnum } from '#proto/activity';
import { contributions, type Contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { GiftPack, MainId } from '../../ui/activity/terms';
import { PetLimitModel } from './PetLimitModel';

const update = vi.hoisted(() => vi.fn<(list: { key: string }[]) => void>());
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  ONCE_HONGDIAN: 1,
  HongdianManager: { instance: { updateHongdianList: update } },
}));

const rows = { [GiftPack.SKILLS]: { buyID: 10 }, [GiftPack.WEAPON]: { buyID: 70 } };
const tabBase = {
  tbPetSkillsGiftBagBaseData: rows,
  tbPetSkillsGiftBagBuyData: { 10: { id: 10 }, 70: { id: 70 } },
};

test.each([
  { bought: 'the skills', keys: ['10'], lit: [3, 2, 1] },
  { bought: 'all that the skills bring', useless: ['10'], lit: [3, 2, 1] },
  { bought: 'the weapon', keys: ['70'], lit: [0, 2, 1] },
  { bought: "the elves' gift", status: ActivityRewardStatusEnum.RECEIVE, lit: [3, 0, 1] },
  { bought: 'the leased pet', leases: 1, lit: [3, 0, 2] },
  { bought: 'nothing, and has neither pet nor elves,', hasPets: false, lit: [3, 0] },
])(
  'who has bought $bought finds a dot on the other offers, once',
  ({ keys = [], useless = [], status, leases = 0, hasPets = true, lit }) => {
    update.mockClear();
    giveModels({
      tabBase,
      pet: { curElves: { isActivation: hasPets }, checkHasActivePet: () => hasPets },
      user: { skillGiftBagKeys: keys, uselessGiftBags: useless },
      systemPrem: { checkSysOpen: () => true },
    });
    contributions.timedEvents = {
      getActivityPanelInfoByMainId: (id: string) =>
        id === MainId.PET_LEASE ? { count: leases } : { subActivityInfo: [{ status }] },
    } as unknown as Contributions['timedEvents'];
    const model = new PetLimitModel();
    for (let i = 0; i < 2; i++) model.checkPetLimitHongdian();
    const dots = update.mock.calls.map(([list]) => list.map(({ key }) => key));
    expect(dots).toEqual([lit.map((tab) => `PetLimit_${tab}`)]);
  },
);
