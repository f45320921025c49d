import { PropertyType } from '#proto/property';
import { AttInfoVo, powerOf, type ShownAttribute } from '../../../src/core/attributes/AttributeModel';
import { PropertyType as A } from '../../../src/core/attributes/PropertyType';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { levelTable } from '../../../src/modules/user/LevelVo';
import { runSpeed } from '../../content/models/catalogue';
import type { Properties } from '../amounts';
import type { Player } from '../Player';
import { rowsOf, table } from '../tables';

/** Sums by the keys that the tables have for attributes, such as "hp_zl_a". Shares are fractions: 0.1 is 10%. */
export type Sums = Record<string, number | undefined>;

declare module '../feature' {
  interface Feature {
    /** What the feature adds to the player, as the rows' `propertys` list it. Asked after every change of his. */
    attributes?(player: Player): Iterable<ShownAttribute>;
    /** The same for what passes, such as a buff: it adds nothing to his power. */
    boosts?(player: Player): Iterable<ShownAttribute>;
  }
}

/** Attributes whose sum is a property as it stands. */
const plain: Record<string, PropertyType> = {
  [A.HURT_RATIO]: PropertyType.addHurtRatio,
  [A.RHURT_RATIO]: PropertyType.reduceHurtRatio,
  [A.APPEND_DAM]: PropertyType.appendDamage,
  [A.CRIT_DAM]: PropertyType.critDamage,
  [A.CRIT_DEF]: PropertyType.critDefense,
  [A.EFFECT_DROP_RATE]: PropertyType.dropRate,
  [A.EXP_RATE]: PropertyType.expRate,
  [A.MB_LEVEL]: PropertyType.mbLevel,
  [A.ADD_RHAND_ATTRPER]: PropertyType.addRhandAttrPer,
  [A.IGNORE_DEFENSE]: PropertyType.wuShiFangYu,
  [A.CUT_CHANCE]: PropertyType.cutChance,
  [A.CUT_MULTIPLE]: PropertyType.cuttingMultiple,
  [A.CUT_BONUS]: PropertyType.cutJiaCheng,
  [A.SK_PkZengshang]: PropertyType.pkZengShang,
};

function add(sums: Sums, player: Player, name: 'attributes' | 'boosts') {
  player.game.look(() => {
    for (const attributes of player.game.hooks(name)) {
      for (const { key, value } of attributes(player)) {
        // A value such as "hp_zl_a,120" counts as that attribute.
        const [name, amount] = isNaN(Number(value)) ? String(value).split(',') : [key, value];
        sums[name] = (sums[name] ?? 0) + (Number(amount) || 0);
      }
    }
  });
  return sums;
}

/** Level and all features together, but for what passes. */
export function lastingAttributesOf(player: Player): Sums {
  const level = rowsOf(levelTable)[player.common.lv];
  const sums: Sums = {
    [A.HP]: level.hp,
    [A.MIN_ATK]: level.minAttack,
    [A.MAX_ATK]: level.maxAttack,
    [A.MIN_DEF]: level.minDefense,
    [A.MAX_DEF]: level.maxDefense,
  };
  return add(sums, player, 'attributes');
}

/** With what passes. Attributes that are no property, such as those against bosses, are read here. */
export const attributesOf = (player: Player, lasting = lastingAttributesOf(player)): Sums =>
  add({ ...lasting }, player, 'boosts');

const powerOfList = (list: readonly ShownAttribute[]) =>
  powerOf(list, table('unlike_serverConfig_3', AttInfoVo));

/** Valued as the client values a piece of equipment. */
export const powerOfSums = (sums: Sums) =>
  powerOfList(Object.entries(sums).map(([key, value = 0]) => ({ key, value })));

const powers = new WeakMap<EquipVo, number>();

/** As the client shows it. */
export function powerOfPiece(piece: EquipVo | undefined): number {
  if (!piece) return 0;
  const lists = [piece.propertys, piece.highMagicPropertys, piece.specialMagicPropertys];
  const power = powers.get(piece) ?? lists.reduce((sum, list) => sum + powerOfList(list), 0);
  powers.set(piece, power);
  return power;
}

export function propertiesOf(lv: number, sums: Sums): Properties {
  const sum = (...keys: string[]) => keys.reduce((all, key) => all + (sums[key] ?? 0), 0);
  const hp = sum(A.HP_RATIO, A.HP_ZL_P, A.ATTRIBUTEALL);
  const attack = sum(A.ATK_RATIO, A.ATTACK_ZL_P, A.ATTRIBUTEALL);
  const defense = sum(A.DEF_RATIO, A.DEFENSE_ZL_P, A.ATTRIBUTEALL);
  const raised = (key: string, share: number) => Math.max(0, Math.round(sum(key) * (1 + share)));
  return {
    ...Object.fromEntries(Object.entries(plain).map(([key, type]) => [type, sum(key)])),
    [PropertyType.maxHp]: Math.max(1, raised(A.HP, hp)),
    [PropertyType.maxMp]: rowsOf(levelTable)[lv].mp,
    [PropertyType.minAttack]: raised(A.MIN_ATK, attack),
    [PropertyType.maxAttack]: raised(A.MAX_ATK, attack),
    [PropertyType.minDefense]: raised(A.MIN_DEF, defense),
    [PropertyType.maxDefense]: raised(A.MAX_DEF, defense),
    [PropertyType.hpnozlp]: hp,
    [PropertyType.attacknozlp]: attack,
    [PropertyType.defensenozlp]: defense,
    [PropertyType.pkJianShang]: sum(A.PKDEL, A.SK_PkMianshang),
    [PropertyType.attackSpeed]: 1 + sum(A.ATTACKSPEED_ZL_P),
    // Map pixels per second.
    [PropertyType.moveSpeed]: Math.max(0, runSpeed + sum(A.MOVESPEED)),
  };
}
