import { AttributeModel, type ShownAttribute } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { BuffType } from '../../core/BuffType';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import type { BuffVo } from '../../world/combat/buff/BuffVo';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { bonusOf } from './buffSources';
import { TbBuffDisplayType, worldLevelTables } from './tables';
import { ID_WORLDLEVEL } from './terms';

const { pet_add_damage, INSPIRE_EFFECT } = BuffType.PLAYER_BUFF;
const { INCISE_RESIST } = BuffType.MONSTER_BUFF;
const TEXT_ATTACK = 3372;
const TEXT_MORE_ATTACK = 3013;

/** Stands for the world's level in the player's list. */
export const WorldLvBuff = 'WorldLvBuff';
/** The `exType` of a line whose id is that of a buff. */
export const OF_A_BUFF = 'buff';

export type PlayerBuff = TbBuffDisplayType | typeof WorldLvBuff | BuffVo;

/** A trait of a kind of monster: a row of the buff base table, and its strength if it has one. */
export interface BuffDisplayData {
  readonly buffKey: string;
  readonly buffValue: string;
}

/** A name, and what stands behind it. */
export interface DescriptionRow {
  readonly key: string;
  readonly value: string;
}

/** What the buff window lists: lasting bonuses beside the server's buffs. */
export class BuffDisplayModel extends readLater(worldLevelTables) {
  static get instance(): BuffDisplayModel {
    return single(BuffDisplayModel);
  }

  // The player's list

  getAllPlayerBuff(): PlayerBuff[] {
    const carried = Global.model.entityMgr.getMainChar()?.getComponent(ComponentConst.BUFF)?.getShowPos();
    const lines: PlayerBuff[] = [...this.getPlayerBuffData(), ...this.getPlayerBuffEx()];
    const world = this.getPlayerWorldBuff();
    return lines.concat(world ?? [], carried ?? []);
  }

  /** The lasting bonuses that hold. One without a row is left out. */
  getPlayerBuffData(): TbBuffDisplayType[] {
    const rows = Global.model.tabBase.tbBuffDisplayTypeData;
    return Object.values(BuffType.PLAYER_BUFF)
      .filter((id) => (rows[id]?.buffVisible || id === pet_add_damage) && rows[id] && bonusOf(id)?.holds())
      .map((id) => rows[id])
      .sort((a, b) => a.index - b.index);
  }

  /** Those of the dungeon that the player is in. */
  getPlayerBuffEx(): TbBuffDisplayType[] {
    const id = contributions.copyBuffs?.[Global.model.scene.currentMap?.copyType ?? 0]?.();
    return id ? [Object.assign(new TbBuffDisplayType(), { id, exType: OF_A_BUFF })] : [];
  }

  getPlayerWorldBuff(): typeof WorldLvBuff | undefined {
    const isOpen = Global.model.systemPrem.checkSysOpen(ID_WORLDLEVEL);
    return isOpen && Global.model.user.lv < this.worldLv ? WorldLvBuff : undefined;
  }

  get worldLv(): number {
    return Global.model.user.userData?.worldLv ?? 0;
  }

  // What a line says

  getPlayerBuffDesData(properties: readonly ShownAttribute[]): DescriptionRow[] {
    return properties
      .filter(({ key }) => key !== PropertyType.RESURGENCE_BOSS)
      .map((property) => {
        if (property.key === INSPIRE_EFFECT) return inspiration();
        const isAttack = property.key === PropertyType.MIN_ATK || property.key === PropertyType.MAX_ATK;
        const name = isAttack ? Lang.get(TEXT_ATTACK) : AttributeModel.instance.getAttName(property.key);
        return { key: name, value: this.getAttributeValue(property) };
      });
  }

  getAttributeValue({ key, value }: ShownAttribute): string {
    const attributes = AttributeModel.instance;
    return attributes.getAttValue(attributes.attInfo[key], value);
  }

  /** Of a buff's first effect: more attack, or attributes. */
  getBuffDesc2(magic: string, value: string | number): DescriptionRow[] {
    if (magic === 'minMaxAttack_nozl_p')
      return [{ key: Lang.get(TEXT_MORE_ATTACK), value: `${Math.round(Number(value) * 10000) / 100}%` }];
    const attributes = AttributeModel.instance;
    const properties = attributes.formatPropertyStringArr(magic.split(';'), String(value).split(';'));
    return this.getPlayerBuffDesData(properties.filter(({ key }) => attributes.attInfo[key]));
  }

  // Monsters

  getMonsterBuffData(templateId: string): BuffDisplayData[] {
    const template = Global.model.scene.monsterTemps[templateId];
    if (!template) return [];
    const { inciseResisit, buffKey, buffVisible } = template;
    const traits = buffKey ? buffKey.split(';').map((key) => ({ buffKey: key, buffValue: '' })) : [];
    if (inciseResisit > 0) traits.unshift({ buffKey: INCISE_RESIST, buffValue: `${inciseResisit}%` });
    return traits.filter((trait) => buffVisible.includes(trait.buffKey));
  }
}

function inspiration(): DescriptionRow {
  const text = Global.model.tabBase.tbBuffBaseData[INSPIRE_EFFECT]?.buffDes ?? '';
  return {
    key: text.slice(0, text.indexOf(':') + 1).replace(':', '：'),
    value: contributions.buffFigures?.[INSPIRE_EFFECT]?.() ?? '',
  };
}
