/*
 * Lets a player raise two ladders, cutting and bone, and turns them into attributes and heavier
 * blows on monsters. Each ladder draws steps, costs and attributes from its own table, and a
 * request to raise is answered here only when it succeeds. Two gift packs add to this: one opens
 * the rows of `weaponCutSkill`, the other marks the bone as active and gives life. In combat
 * `softens` works from the player's properties and not from the ladders themselves.
 */
import { AttackResultEnum } from '#proto/common';
import { PropertyType } from '#proto/property';
import {
  CS2340_GetWeaponCutInfoSchema,
  CS2341_GetWeaponCutUpSchema,
  CS2350_RemoveBoneInfoSchema,
  CS2351_RemoveBoneUpSchema,
  SC2340_GetWeaponCutInfoSchema,
  SC2341_GetWeaponCutUpSchema,
  SC2350_RemoveBoneInfoSchema,
  SC2351_RemoveBoneUpSchema,
} from '#proto/shenbing';
import { type Attribute, AttInfoVo } from '../../../src/core/attributes/AttributeModel';
import { PropertyType as Attributes } from '../../../src/core/attributes/PropertyType';
import { readEntries } from '../../../src/core/helpers/goods';
import { skillsGiftBagTables } from '../../../src/modules/skillsGiftBag/tables';
import { giftPacks, weaponCutSystems, weaponCutTables } from '../../../src/modules/weaponCut/tables';
import { WEAPONCUT } from '../../../src/modules/weaponCut/terms';
import { propertyOf } from '../amounts';
import type { Hit } from '../combat/hooks';
import { Monster } from '../combat/Monster';
import { ownBlowOf } from '../combat/ownBlowOf';
import { on } from '../feature';
import type { Player } from '../Player';
import { chance } from '../rules/draws';
import { giftBagKeys } from '../rules/giftBags';
import { Ladder } from '../rules/Ladder';
import { rowsOf, table } from '../tables';

export const cutting = new Ladder({
  name: 'weaponCut',
  system: weaponCutSystems.cutting,
  steps: () => Object.values(rowsOf(weaponCutTables.weaponcutvos)),
  // This table names a single cost per row, so it is wrapped in a list for `readEntries`; the
  // bone's rows are passed on as they are.
  cost: (row) => readEntries(row.costmagic, [row.costitem]),
  attributes: (row) => row.allPropertys,
});

export const bone = new Ladder({
  name: 'bone',
  system: weaponCutSystems.bone,
  steps: () => Object.values(rowsOf(weaponCutTables.bonevos)),
  cost: (row) => readEntries(row.magiccost, row.costvalue),
  attributes: (row) => row.magicvalue,
});

/**
 * The keys are compared as strings, so a number passed without the conversion would match none of
 * them.
 */
const hasPack = (player: Player, pack: number) => giftBagKeys(player).includes(String(pack));

const activeSkills = (player: Player) =>
  hasPack(player, giftPacks.weaponSkills) ? Object.values(rowsOf(weaponCutTables.weaponCutSkill)) : [];

/** A player has one role with one weapon: which of them a request names makes no difference. */
function positionOn(ladder: typeof cutting | typeof bone, player: Player) {
  // If the ladder has no row for the player, level and star stay undefined.
  const row = ladder.at(player);
  return { orderBy: 1, type: 0, level: row?.lv, star: row?.start };
}

const boneOf = (player: Player) => ({
  ...positionOn(bone, player),
  isActivate: Number(hasPack(player, giftPacks.bone)),
});

export const messages = [
  on(CS2340_GetWeaponCutInfoSchema, (player) =>
    player.send(SC2340_GetWeaponCutInfoSchema, {
      shenBingData: [positionOn(cutting, player)],
      cutHurtAddRatio: propertyOf(player, PropertyType.cutJiaCheng),
      giftId: activeSkills(player).map(({ id }) => id),
    }),
  ),
  on(CS2341_GetWeaponCutUpSchema, (player) => {
    if (cutting.raise(player))
      player.send(SC2341_GetWeaponCutUpSchema, { shenBingData: positionOn(cutting, player) });
  }),
  on(CS2350_RemoveBoneInfoSchema, (player) =>
    player.send(SC2350_RemoveBoneInfoSchema, { shenBingData: [boneOf(player)] }),
  ),
  on(CS2351_RemoveBoneUpSchema, (player) => {
    if (bone.raise(player)) player.send(SC2351_RemoveBoneUpSchema, { shenBingData: boneOf(player) });
  }),
];

/** The power that the bone's pack promises, as life. */
function ofBonePack(player: Player): Attribute[] {
  if (!hasPack(player, giftPacks.bone)) return [];
  // A pack without a row, or a row without a power, counts as 0 and so gives 0 life.
  const { power = 0 } = rowsOf(skillsGiftBagTables.tbPetSkillsGiftBagBuyData)[giftPacks.bone] ?? {};
  const { powerRate } = table('unlike_serverConfig_3', AttInfoVo)[Attributes.HP];
  // `powerRate` is the power that one point of life is worth, so the division turns power back
  // into life: 1000 at a rate of 0.5 makes 2000.
  return [{ key: Attributes.HP, value: Math.round(power / powerRate) }];
}

export const attributes = (player: Player) => [
  ...cutting.attributes(player),
  ...bone.attributes(player),
  ...ofBonePack(player),
  ...activeSkills(player).flatMap((skill) => skill.propertys),
];

export const redDots = (player: Player) => ({
  [`${WEAPONCUT}_0`]: cutting.canRaise(player),
  [`${WEAPONCUT}_1`]: bone.canRaise(player),
});

/** Now and then a blow on a monster is a cut, and counts several times. Its resistance lessens what that adds. */
export function softens(hit: Hit) {
  const player = ownBlowOf(hit);
  if (!player || !(hit.target instanceof Monster)) return;
  const of = (type: PropertyType) => propertyOf(player, type);
  const multiple = of(PropertyType.cuttingMultiple);
  // Without a multiple the blow stays as it is, and no chance is drawn for it.
  if (!multiple || chance(player.game) >= of(PropertyType.cutChance)) return;
  // The 1 taken off is the ordinary blow, which resistance must not touch. A multiple of 3 with a
  // bonus of 0.2 adds 3 × 1.2 − 1 = 2.6; at a resistance of 50 half of that remains, and the blow
  // counts 2.3 times.
  const added = multiple * (1 + of(PropertyType.cutJiaCheng)) - 1;
  // From a resistance of 100 upwards nothing is added. The floor of 0 keeps a higher one from
  // turning the addition into a loss.
  hit.amount *= 1 + added * Math.max(0, 1 - hit.target.template.inciseResisit / 100);
  hit.kind = AttackResultEnum.CUTHURT;
}
