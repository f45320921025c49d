// What the panel says of the player himself, and of another.
import { PropertyType as Property } from '#proto/property';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { PropertyType as A } from '../../core/attributes/PropertyType';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';

/**
 * Both texts are ready to be shown; the list formats nothing.
 */
export interface Line {
  readonly name: string;
  readonly value: string;
}

/** Health or mana; `share` fills its bar. */
export interface Pool {
  readonly text: string;
  /**
   * From 0 for empty to 1 for full.
   */
  readonly share: number;
}

/**
 * Both sheets have this shape, so that one page can show either player.
 */
export interface Sheet {
  readonly health: Pool;
  readonly mana: Pool;
  readonly lines: readonly Line[];
}

/**
 * The language entry that names the level line in both sheets.
 */
const TEXT_LEVEL = 3086;

/** The server's property behind each attribute of the tables. */
const properties: Record<string, Property | undefined> = {
  [A.ATTACKSPEED_ZL_P]: Property.attackSpeed,
  [A.MOVESPEED]: Property.moveSpeed,
  [A.HURT_RATIO]: Property.addHurtRatio,
  [A.RHURT_RATIO]: Property.reduceHurtRatio,
  [A.APPEND_DAM]: Property.appendDamage,
  [A.CRIT_DAM]: Property.critDamage,
  [A.CRIT_DEF]: Property.critDefense,
  [A.PKDEL]: Property.pkJianShang,
  [A.EFFECT_DROP_RATE]: Property.dropRate,
  [A.EXP_RATE]: Property.expRate,
  [A.MB_LEVEL]: Property.mbLevel,
  [A.HP_RATIO]: Property.hpnozlp,
  [A.ATK_RATIO]: Property.attacknozlp,
  [A.DEF_RATIO]: Property.defensenozlp,
  [A.ADD_RHAND_ATTRPER]: Property.addRhandAttrPer,
  [A.SK_PkZengshang]: Property.pkZengShang,
};

/**
 * A key without a property arrives here as undefined and is read as `Property.none`. A missing
 * value counts as 0, so that the callers can reckon with it.
 */
const own = (property = Property.none) => AttributeModel.instance.getValueStr(property) ?? 0;

function line(key: string): Line {
  const model = AttributeModel.instance;
  // The model turns the raw value into text by the kind of attribute, which is why it needs the
  // key as well.
  return { name: model.getAttName(key), value: model.getAttValueByType(key, own(properties[key])) };
}

/**
 * The name comes from the key alone, and both ends are read by their own properties: 120 and 180
 * become "120-180".
 */
function range(key: string, least: Property, most: Property): Line {
  return { name: AttributeModel.instance.getAttName(key), value: `${own(least)}-${own(most)}` };
}

/**
 * The text rounds down but the share does not: 750.6 of 1000 gives "750/1000" and 0.7506. With
 * 1200 of 1000 the share stops at 1. A maximum of 0, as before any data has come, gives an empty
 * bar instead of a division by zero.
 */
function pool(now: Property, most: Property): Pool {
  return {
    text: `${Math.floor(own(now))}/${own(most)}`,
    share: own(most) ? Math.min(own(now) / own(most), 1) : 0,
  };
}

/**
 * The level and the two ranges come first, then the model's other attributes in its own order.
 * Nothing is kept between calls.
 */
export function ownSheet(): Sheet {
  return {
    health: pool(Property.nowHp, Property.maxHp),
    mana: pool(Property.nowMp, Property.maxMp),
    lines: [
      { name: Lang.get(TEXT_LEVEL), value: Global.model.user.roleLvStr },
      range(A.MIN_ATK, Property.minAttack, Property.maxAttack),
      range(A.MIN_DEF, Property.minDefense, Property.maxDefense),
      ...AttributeModel.instance.otherAttribute.map(({ id }) => line(id)),
    ],
  };
}

/** What the first page leaves out. */
export function otherLines(): Line[] {
  const { attInfo } = AttributeModel.instance;
  // Only attributes with a property above can appear. Those the tables don't know are dropped, and
  // so are those marked 1 in `showRoleView`.
  return Object.keys(properties)
    .filter((key) => attInfo[key] && attInfo[key].showRoleView !== 1)
    .map(line);
}

/** Only his level is told. */
export function viewedSheet(): Sheet {
  // `user` only turns a level into text here; the level itself is that of the other player, or 0
  // while his record is missing.
  const { user, viewPlayer } = Global.model;
  // A full bar, since the share is unknown as well. Both pools can use the one object because its
  // fields are read-only.
  const unknown = { text: '??/??', share: 1 };
  return {
    health: unknown,
    mana: unknown,
    lines: [
      { name: Lang.get(TEXT_LEVEL), value: user.getRoleLvStrByLv(viewPlayer.sourceData?.lv ?? 0) },
      ...AttributeModel.instance.otherAttribute.map(({ attName }) => ({ name: attName, value: '???' })),
    ],
  };
}
