// The parts of the equipment tooltip's text.

import type { ItemInfo } from '#proto/item';
import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { PropertyType } from '../../../core/attributes/PropertyType';
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { idOf, readRewards } from '../../../core/helpers/goods';
import { removeFrom } from '../../../core/helpers/lists';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { suitsJob } from '../../../core/helpers/wearing';
import type { PieceFacts } from '../../../core/items';
import { Lang } from '../../../core/Lang';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { meetsLevel } from '../../../core/tables/ItemVo';
import { color } from '../../../ui/theme';
import { attributeText, nameText, SPACE, valueText } from './attributeText';
import { suitSections } from './suitText';
import type { SectionText } from './TipSection';

const TEXT = {
  attributes: 2100,
  recycling: 2101,
  notRecycled: 3048,
  ways: 3284,
  description: 3732,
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
  /** Where it is worn, or would be first. */
  readonly slot: number;
  /** The level of its slot, while the player wears it. */
  readonly strengthened: number;
  /** Of a piece that is used, not worn: what it gives. */
  readonly facts?: PieceFacts;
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
  const slot = isWorn ? record.position : template.poss[0];
  const level = isWorn ? equipStrengThen.getStrengthenPosLvByZslv(template.rct, slot) : 0;
  const facts = contributions.pieceFacts?.[template.subType]?.(template);
  return { template, record, isOther, slot, strengthened: level, facts };
}

/** Its own. */
export const basePowerOf = ({ template, facts }: Piece) => facts?.power ?? template.fight;

/** With the runes of its slot, wherever it lies, and the slot's strengthening while it is worn. */
export function powerOf(piece: Piece): number {
  const { isOther, slot, strengthened, facts } = piece;
  const { rct } = piece.template;
  const fight = basePowerOf(piece);
  const forge = Global.model.equipStrengThen;
  if (isOther || facts) return fight;
  return fight + forge.getRunePowByLv(rct, slot) + (strengthened ? forge.getStrengthenPowByLv(rct, slot) : 0);
}

export function equipSections(piece: Piece): (SectionText | undefined)[] {
  const { template, facts } = piece;
  return [
    slot(piece) ?? lack(template),
    attributes(piece),
    facts && { title: Lang.get(TEXT.description), lines: template.des.split('\n') },
    ways(template),
    ...suitSections(piece),
    recycling(piece),
  ];
}

function slot(piece: Piece): SectionText | undefined {
  const { template } = piece;
  const { subType, rct, poss, jobName: job } = template;
  if (subType !== GameEnum.NOMAL_EQUIP) return undefined;
  const { props, user } = Global.model;
  const place = (user.getZhuanshengVo(rct)?.title ?? '') + (props.equipPosName[poss[0]] ?? '');
  const isForHim = suitsJob(template, user.data.vocation);
  const jobText = isForHim ? job : StringUtils.color(job, color.short);
  const line = [Lang.get(TEXT.slot, place), jobText, levelText(template)];
  const rival = rivalOf(piece);
  return { title: Lang.get(TEXT.slotTitle), lines: [line.join(SPACE), ...(rival ? [rival] : [])] };
}

/** Whose place it would take: the weakest that he wears there. */
function rivalOf({ template, record, isOther }: Piece): string | undefined {
  const { props } = Global.model;
  if (isOther || (record && props.checkIsNormalEquipCont(record.itemContainerType))) return undefined;
  const worn = props.wornFor(template);
  const other = worn && props.equipVos[worn.id];
  return other && `身上：${other.colorName}${SPACE}战力${other.starFight(worn.star)}`;
}

const levelText = ({ lvStr, needLv, lvColor }: EquipVo) => StringUtils.color(lvStr + needLv, lvColor);

/** Other kinds have no line for their slot. But who can't wear one yet wants to know until when. */
const lack = (template: EquipVo): SectionText | undefined =>
  meetsLevel(template) ? undefined : { lines: [levelText(template)] };

/** Each bonus of the strengthening stands behind its attribute, or else in a line of its own. */
function attributes({ template, slot, strengthened, facts }: Piece): SectionText | undefined {
  const { propertys } = template;
  const rows = strengthened ? Global.model.equipStrengThen.roleEquipstrengthenVos : undefined;
  const bonuses = [...(rows?.[`${slot}_${strengthened}`]?.mergePropertys0 ?? [])];
  const lines = AttributeModel.instance.mergeMaxMinPropertys(facts?.attributes ?? propertys).map((one) => {
    const bonus = bonuses.find(({ key }) => key === one.key);
    return attributeText(one) + (bonus && removeFrom(bonuses, bonus) ? bonusText(bonus) : '');
  });
  if (!lines.length && !bonuses.length) return undefined;
  const more = StringUtils.color(`&nbsp;+${Lang.get(TEXT.strengthening)}`, color.enough);
  return {
    title: Lang.get(TEXT.attributes) + (strengthened ? `（${Lang.get(TEXT.ofPiece)}${more}）` : ''),
    lines: [...lines, ...bonuses.map((one) => nameText(one.key) + bonusText(one)), ...(facts?.effects ?? [])],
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

function recycling({ template: { phase, poss } }: Piece): SectionText | undefined {
  const { equipRecycle, props } = Global.model;
  const row = equipRecycle.recycle.find(({ lv, pos }) => lv === phase && pos.includes(String(poss[0])));
  if (row) {
    const gains = readRewards(row.rewardname, row.reward).map((goods) =>
      Lang.get(TEXT.recycling, goods.count, props.getPropVoByID(idOf(goods))?.name),
    );
    return { lines: [`[${gains.join(SPACE)}]`] };
  }
  return phase ? { lines: [StringUtils.color(`[${Lang.get(TEXT.notRecycled)}]`, color.short)] } : undefined;
}
