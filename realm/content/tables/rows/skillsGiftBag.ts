/*
 * Spreads one list of gift packs over three tables: the page that shows a pack, what it contains,
 * and the payment that grants it. The pack's `id` ties them together, while `page` is only the key
 * of the first table.
 */
import { ID_SKILLS_GIFT_BAG } from '../../../../src/modules/petLimit/terms';
import { skillsGiftBagTables } from '../../../../src/modules/skillsGiftBag/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { GiftPack, SKILLS_GIFT_BAG_BUY } from '../../../../src/ui/activity/terms';
import { coins, iron, luckStones, petFood, starStones, stones } from '../eventGifts';
import { rows } from '../rows';

/**
 * Shown for the pack whose id is GiftPack.WEAPON; the others share the text below.
 */
const weaponSkill = '破军出鞘，万夫莫当。购买后立即激活神兵技能，另附大量养成材料。';
const petSkill = '灵宠习得群攻绝技，另附大量养成材料。\n每人限购一次。';

/** `shown` is a kind of pet; for the weapon's pack, a step of the cutting. `brings` are the keys that come with it. */
const packs = [
  {
    id: 1,
    page: 1,
    place: 1,
    price: 30,
    shown: 1,
    brings: [2],
    gifts: [petFood(100), luckStones(3), coins(300_000)],
  },
  { id: 2, page: 3, place: 2, price: 30, shown: 2, gifts: [petFood(100)] },
  { id: 6, page: 5, place: 4, price: 68, shown: 3, gifts: [petFood(250)] },
  { id: 3, page: 6, place: 3, price: 98, shown: 3, gifts: [petFood(400)] },
  { id: 5, page: 4, price: 30, shown: 1, power: 400, gifts: [iron(60)] },
  {
    id: 7,
    page: 7,
    price: 68,
    shown: 51,
    brings: [5],
    gifts: [starStones(5), stones(60), iron(60), coins(500_000)],
  },
];

/**
 * Pack 7 becomes payment 29017, whose `id` column holds the price, 68. Three packs cost 30, so
 * only the index tells their payments apart. Pack 1 gets the group "1;2". A pack without a place
 * gets no link either.
 */
export default [
  rows(
    skillsGiftBagTables.tbPetSkillsGiftBagBaseData,
    packs.map(({ id, page, place, brings = [] }) => ({
      id: page,
      sysKey: String(id),
      sysSort: place,
      link: place && ID_SKILLS_GIFT_BAG,
      buyInfo: id === GiftPack.WEAPON ? weaponSkill : petSkill,
      buyID: id,
      buyGroupInfo: [id, ...brings].join(';'),
    })),
  ),
  rows(
    skillsGiftBagTables.tbPetSkillsGiftBagBuyData,
    packs.map(({ id, shown, power, gifts }) => ({ id, petId: shown, power, addValue: gifts.join(';') })),
  ),
  rows(
    userTables.topUpVo,
    packs.map(({ id, price }) => ({
      index: 29_010 + id,
      id: price,
      doSomethingMagicName: SKILLS_GIFT_BAG_BUY,
      doSomethingMagicParam: String(id),
    })),
  ),
];
