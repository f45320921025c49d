// The parts of the equipment tooltip's text.

import type { ItemInfo } from '#proto/item';
import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { PropertyType } from '../../../core/attributes/PropertyType';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { color } from '../../../ui/theme';
import { attributeText, nameText, SPACE, valueText } from './attributeText';
import { suitSections } from './suitText';
import type { SectionText } from './TipSection';

const TEXT = {
  attributes: 2100,
  reward: 2101,
  notRecycled: 3048,
  ways: 3284,
  strengthening: 3781,
  slotTitle: 3801,
  slot: 3802,
  ofPiece: 3803,
};
const RANGES: readonly string[] = [PropertyType.MIN_ATK, PropertyType.MIN_DEF];

/** What the tooltip is about. */
export interface Piece {
  readonly template: EquipVo;
  readonly record?: ItemInfo;
  /** Somebody else wears it: nothing of the player's own counts for it. */
  readonly isOther: boolean;
  /** The level of its slot, while the player wears it. */
  readonly strengthened: number;
}

/** Marked as the viewed player's, or of a container that is worn while the player doesn't have it there. */
export function isOnAnother(record: ItemInfo & { isOther?: boolean }): boolean {
  if (record.isOther) return true;
  const { itemContainerType, position, realId } = record;
  const worn = Global.model.props.allEquips[itemContainerType];
  return !!worn && worn[position]?.realId !== realId;
}

export function pieceOf(template: EquipVo, record?: ItemInfo): Piece {
  const { equipStrengThen, props } = Global.model;
  const isOther = !!record && isOnAnother(record);
  const isWorn = !!record && !isOther && props.checkIsNormalEquipCont(record.itemContainerType);
  const level = isWorn ? equipStrengThen.getStrengthenPosLvByZslv(template.rct, template.poss[0]) : 0;
  return { template, record, isOther, strengthened: level };
}

/** With the runes of its slot, wherever it lies, and the slot's strengthening while it is worn. */
export function powerOf({ template: { fight, rct, poss }, isOther, strengthened }: Piece): number {
  const forge = Global.model.equipStrengThen;
  if (isOther) return fight;
  return (
    fight + forge.getRunePowByLv(rct, poss[0]) + (strengthened ? forge.getStrengthenPowByLv(rct, poss[0]) : 0)
  );
}

export function equipSections(piece: Piece): (SectionText | undefined)[] {
  const { template } = piece;
  return [slot(template), attributes(piece), ways(template), ...suitSections(piece), recycling(template)];
}

function slot({ subType, rct, poss, jobName, lvStr, needLv, lvColor }: EquipVo): SectionText | undefined {
  if (subType !== GameEnum.NOMAL_EQUIP) return undefined;
  const { props, user } = Global.model;
  const place = (user.getZhuanshengVo(rct)?.title ?? '') + (props.equipPosName[poss[0]] ?? '');
  const line = [Lang.get(TEXT.slot, place), jobName, StringUtils.color(lvStr + needLv, lvColor)];
  return { title: Lang.get(TEXT.slotTitle), lines: [line.join(SPACE)] };
}

/** Each bonus of the strengthening stands behind its attribute, or else in a line of its own. */
function attributes({ template: { propertys, poss }, strengthened }: Piece): SectionText | undefined {
  const rows = strengthened ? Global.model.equipStrengThen.roleEquipstrengthenVos : undefined;
  const bonuses = [...(rows?.[`${poss[0]}_${strengthened}`]?.mergePropertys0 ?? [])];
  const lines = AttributeModel.instance.mergeMaxMinPropertys(propertys).map((one) => {
    const place = bonuses.findIndex(({ key }) => key === one.key);
    return attributeText(one) + (place < 0 ? '' : bonusText(bonuses.splice(place, 1)[0]));
  });
  // An appearance has its own where it is worn.
  if (!lines.length && !bonuses.length) return undefined;
  const more = StringUtils.color(`&nbsp;+${Lang.get(TEXT.strengthening)}`, color.enough);
  return {
    title: Lang.get(TEXT.attributes) + (strengthened ? `（${Lang.get(TEXT.ofPiece)}${more}）` : ''),
    lines: [...lines, ...bonuses.map((one) => nameText(one.key) + bonusText(one))],
  };
}

function bonusText(bonus: ShownAttribute): string {
  const value = valueText(bonus);
  return StringUtils.color(`${SPACE}+${RANGES.includes(bonus.key) ? `(${value})` : value}`, color.enough);
}

function ways({ way }: EquipVo): SectionText | undefined {
  const lines = way.map((id) => Global.model.user.linkVos[id]?.name ?? '');
  return way.length ? { title: Lang.get(TEXT.ways), lines } : undefined;
}

function recycling(template: EquipVo): SectionText | undefined {
  const row = Global.model.props.getRecycleVo(template);
  if (row)
    return { lines: [`[${row.rewardname.map((kind, i) => rewardText(kind, row.reward[i])).join('')}]`] };
  return template.phase
    ? { lines: [StringUtils.color(`[${Lang.get(TEXT.notRecycled)}]`, color.short)] }
    : undefined;
}

/** Of money, and of equipment given as "id,count". */
function rewardText(kind: string, value = ''): string {
  const { props } = Global.model;
  if (kind === 'e_AddMoney')
    return Lang.get(TEXT.reward, value, props.getPropVoByID(props.coin_id)?.name ?? '');
  const [id, count = 1] = value.split(',');
  const piece = kind === 'e_AddItem' && props.getEquipVoById(id);
  return piece ? Lang.get(TEXT.reward, count, piece.name) : '';
}
