import type { Attribute, ShownAttribute } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { BuffType } from '../../core/BuffType';
import { Global } from '../../core/Global';
import { merged } from '../../core/tables/derived';

const { PLAYER_BUFF } = BuffType;

/** Something that gives the player a lasting bonus. */
interface BuffSource {
  holds(): boolean;
  /** For the placeholder of its title. */
  level?(): number;
  attributes(): ShownAttribute[];
}

const vip: BuffSource = {
  holds: () => Global.model.vip.vipLv > 0 && Global.model.vip.vipLv <= Global.model.vip.getMaxLv(),
  level: () => Global.model.vip.vipLv,
  attributes: () => merged(Global.model.vip.curVipVo?.propertys ?? []),
};

function card(kind: 'GOLD' | 'SILVER' | 'COPPER'): BuffSource {
  const type = () => Global.model.privilege.PRIVILEGE_TYPE[kind];
  return {
    holds: () => Global.model.privilege.getPrivilegeInfo(type()),
    attributes() {
      const row = Global.model.tabBase.tbPrivilegeList[type()];
      if (!row) return [];
      const experience = { key: PropertyType.EXP_RATE, value: row.addExp / 10000 };
      return kind === 'GOLD' ? [...row.mergePropertys, experience] : row.mergePropertys;
    },
  };
}

/** One that holds while it has attributes. */
function granting(list: () => readonly Attribute[] | undefined): BuffSource {
  return { holds: () => !!list()?.length, attributes: () => merged(list() ?? []) };
}

const nobility: BuffSource = {
  ...granting(() => {
    const { NobleLv, NobleConfigObj } = Global.model.noble;
    return NobleLv > 0 ? NobleConfigObj[NobleLv]?.propertys : undefined;
  }),
  level: () => Global.model.noble.NobleLv,
};

const petBuff = () => Global.model.buffSystem.getSelfPrivateBuffById(PLAYER_BUFF.pet_add_damage);
const petDamage: BuffSource = {
  holds: () => !!petBuff(),
  attributes() {
    const res = petBuff()?.res;
    return res ? [{ key: res.effectFirstMagic, value: res.effectFirstMagicParam }] : [];
  },
};

/** By the id of their display rows, in the order that holds among rows of one index. */
export const buffSources: ReadonlyMap<string, BuffSource> = new Map([
  [PLAYER_BUFF.VIP, vip],
  [PLAYER_BUFF.GOLD, card('GOLD')],
  [PLAYER_BUFF.SILVER, card('SILVER')],
  [PLAYER_BUFF.COPPER, card('COPPER')],
  [PLAYER_BUFF.DICE, granting(() => Global.model.useItem.buffProperty?.playPro)],
  [PLAYER_BUFF.PET_DICE, granting(() => Global.model.useItem.buffProperty?.petPro)],
  [PLAYER_BUFF.NOBLE, nobility],
  [PLAYER_BUFF.pet_add_damage, petDamage],
]);
