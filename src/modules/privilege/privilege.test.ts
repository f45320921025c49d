/*
 * Tests which privileges are granted and which cards count as expired, by setting the server time
 * against the end of each card. Both tests work on the same `privilege` model: the first fills its
 * cards directly, the second through a server message.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PrivilegeCardDataSchema, SC3059_PrivilegeCardSchema } from '#proto/activity';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { fakeServer } from '../../net/testMessages';
import { PrivilegeModel } from './PrivilegeModel';
import { PrivilegeProxy } from './PrivilegeProxy';
import { RewardCardModel } from './RewardCardModel';

const [privilege, rewardCard] = [new PrivilegeModel(), new RewardCardModel()];
giveModels({ privilege, user: { id: 'me' } });

test('only a card that runs grants anything, and only one that was held has run out', () => {
  // At hour 10 card 1 still has an hour, card 2 ended an hour ago and card 3 was never active.
  Global.serverTime = 10 * HOUR;
  privilege.cards = [
    { id: 1, isActive: true, endTime: 11 * HOUR },
    { id: 2, isActive: true, endTime: 9 * HOUR },
    { id: 3 },
  ].map((card) => create(PrivilegeCardDataSchema, card));
  // 8 belongs to card 1, which runs; 9 to the ended card 2; 16 to card 3; 99 to no card.
  expect([8, 9, 16, 99].filter((id) => rewardCard.isPrevilegeValid(id))).toEqual([8]);
  expect(rewardCard.getPrevilegeExpireList()).toEqual([{ cardBagId: 2, cardId: 1 }]);

  // The next one to end comes first, and each end is told once.
  Global.serverTime = 12 * HOUR;
  // At hour 12 both cards have ended. Card 1 ended at 11 and card 2 at 9, so 1 is told first, and
  // the third round finds nothing.
  const told = [0, 1, 2].map(() => {
    const [card] = rewardCard.getPrevilegeExpireList();
    if (card) rewardCard.noteExpiry(card.cardBagId);
    return card?.cardBagId;
  });
  expect(told).toEqual([1, 2, undefined]);
});

test('a card runs also where the server tells only the days that are left', () => {
  const hear = fakeServer();
  new PrivilegeProxy().init();
  // Card 2 is active but has neither an end nor days left, which is not enough to grant anything.
  const privilegeCardData = [
    { id: 1, isActive: true, lessDay: 3 },
    { id: 2, isActive: true },
  ];
  hear(SC3059_PrivilegeCardSchema, { privilegeCardData });
  expect([1, 2, 3].filter((id) => privilege.getPrivilegeInfo(id))).toEqual([1]);
});
