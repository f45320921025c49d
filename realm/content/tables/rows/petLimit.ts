/*
 * Sets up the window of pet offers, two events for its purchases, the top-up rows that carry them
 * out, and the look and attributes of the leased pet. The events sit in a panel of their own and
 * their rewards have the condition `never`, so they hold the contents and texts while the top-up
 * rows name the action that follows a payment.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { petLinks } from '../../../../src/modules/pet/terms';
import {
  GENIUS_LEASE,
  ID_SKILLS_GIFT_BAG,
  PET_LEASE,
  PET_LIMIT,
} from '../../../../src/modules/petLimit/terms';
import { LEASED_PET_ROW } from '../../../../src/modules/petLimit/terms';
import { LEASED_PET } from '../../../../src/modules/petLimit/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { MainId } from '../../../../src/ui/activity/terms';
import { activity } from '../activities';
import { coins, gold, luckStones, petFood } from '../eventGifts';
import { rows } from '../rows';
import { links, system } from '../systems';

/**
 * Only the window's own system is numbered here; its four tabs are systems with ids taken from
 * elsewhere.
 */
const PET_OFFERS = 28_120;
/** A panel for events that no window lists. */
const UNLISTED = 12;

/**
 * Feeds both the event's text and the pet's row, so the promise and the effect stay equal. Only
 * the maximum attack is raised, hence "0-40" in the text.
 */
const LEASE_GAINS = { hp: 500, attack: 40 };
/**
 * Used twice in one event: as the reward itself and, joined as "id,count" pairs with ";", as the
 * string for the client.
 */
const leaseGifts = [petFood(30), luckStones(2), coins(100_000)];

/**
 * The second top-up row names the reward `lwzl01_2`, the explicit id in the gift event above;
 * change both together. The pet's attribute names and values must keep the same order, since they
 * are matched by position.
 */
export default [
  ...system({
    id: PET_OFFERS,
    name: '灵宠特惠',
    level: 36,
    icon: 'petOffers',
    window: PET_LIMIT,
    menu: { place: 'top', lines: 2, sort: 926 },
    popup: 'none',
    tabs: [
      { id: ID_SKILLS_GIFT_BAG, name: '灵宠礼包' },
      { id: PET_LEASE, name: '灵宠租借' },
      { id: GENIUS_LEASE, name: '精灵礼包' },
      { id: GameEnum.ID_ShenbingGiftBag, name: '破军礼包', level: 38 },
    ],
  }),
  links({
    [ID_SKILLS_GIFT_BAG]: {
      name: '灵宠礼包',
      icon: 'petOffers',
      system: ID_SKILLS_GIFT_BAG,
      opens: [PET_LIMIT, 1],
    },
  }),
  ...activity({
    id: MainId.PET_LEASE,
    title: '灵宠租借',
    about: `能歌善舞的蓝尾灵狐前来长住，出战灵宠永久化作它的模样，并为主人增添生命 ${LEASE_GAINS.hp}、攻击 0-${LEASE_GAINS.attack}。`,
    panel: UNLISTED,
    tab: 1,
    kind: 'petLease',
    subs: [{ needs: { never: 0 }, gives: leaseGifts, clientParam: leaseGifts.join(';') }],
  }),
  ...activity({
    id: MainId.GENIUS_LEASE,
    title: '精灵礼包',
    about: '献给精灵主人的一份心意：备足招财灵符，打怪掉宝更多。',
    panel: UNLISTED,
    tab: 2,
    kind: 'elvesGift',
    subs: [
      {
        id: 'lwzl01_2',
        needs: { never: 0 },
        gives: [gold(680), ['I2310006', 6], coins(300_000)],
        linkID: petLinks.ownElves,
      },
    ],
  }),
  rows(userTables.topUpVo, [
    { index: 28_101, id: 30, doSomethingMagicName: 'e_PetLease', doSomethingMagicParam: '1' },
    {
      index: 28_102,
      id: 68,
      doSomethingMagicName: 'e_ActivityDraw',
      doSomethingMagicParam: 'lwzl02,lwzl01_2',
    },
  ]),
  // It is of no kind, and has a star so that it is no kind's first row.
  rows(sharedTables.tbPetBaseData, [
    {
      id: LEASED_PET_ROW,
      star: 1,
      name: '蓝尾灵狐',
      act: LEASED_PET,
      scale: 0.72,
      magicName1: `${P.HP};${P.MAX_ATK};`,
      magicPar1: `${LEASE_GAINS.hp};${LEASE_GAINS.attack};`,
    },
  ]),
];
