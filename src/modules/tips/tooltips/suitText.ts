// The suits of a piece, as its tooltip tells of them.

import { ItemContainerTypeEnum } from '#proto/item';
import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { color } from '../../../ui/theme';
import { attributeText, inLines } from './attributeText';
import type { Piece } from './equipText';
import type { SectionText } from './TipSection';

const TEXT_SUIT = 2083;
const TEXT_TIER = 3046;

/** Kinds of equipment that count as worn in the container of any rebirth level. */
const WORN_ANYWHERE: readonly string[] = [
  '',
  GameEnum.NOMAL_EQUIP,
  GameEnum.SHEJI_EQUIP,
  GameEnum.TEJIE_EQUIP,
  GameEnum.DRAGON_EQUIP,
  GameEnum.ZHUXIAN_EQUIP,
  GameEnum.WING_EQUIP,
  GameEnum.SWORD_EQUIP,
];

/** One section for each list of members. Suits that share a list are its tiers. */
export function suitSections(piece: Piece): SectionText[] {
  const { suitId } = piece.template;
  if (!(Number(suitId[0]) > 0)) return [];
  const suits = suitId.flatMap((id) => Global.model.props.getSuitvoById(id) ?? []);
  const lists = new Set(suits.map(({ equipId }) => equipId));
  return [...lists].map((members) =>
    section(
      suits.filter(({ equipId }) => equipId === members),
      piece,
    ),
  );
}

function section(tiers: readonly SuitVo[], piece: Piece): SectionText {
  const { props } = Global.model;
  const [first] = tiers;
  const { record, isOther } = piece;
  const states =
    record && (isOther || isWorn(piece)) ? props.getSuitInfoByPos(first.id, record.position, isOther) : [];
  const members = first.equipIds.flatMap((id, i) => {
    const member = props.getEquipVoById(id);
    return member ? StringUtils.color(member.name, states[i] ? color.enough : color.faint) : [];
  });
  const worn = states.filter(Boolean).length;
  const tierTitle = ({ count }: SuitVo) =>
    tiers.length > 1
      ? [StringUtils.color(`${Lang.get(TEXT_TIER, count)}(${worn}/${count})`, color.gold)]
      : [];
  return {
    title: Lang.get(TEXT_SUIT) + (tiers.length > 1 ? '' : first.name),
    lines: [
      ...inLines(members, first.Mcount),
      ...tiers.flatMap((tier) => [...tierTitle(tier), ...bonuses(tier)]),
    ],
  };
}

function isWorn({ template: { subType }, record }: Piece): boolean {
  const container = record?.itemContainerType ?? 0;
  if (subType === GameEnum.SHENGXIAO_EQUIP) return container === ItemContainerTypeEnum.HeroEquip1;
  return WORN_ANYWHERE.includes(subType) && Global.model.props.checkIsNormalEquipCont(container);
}

function bonuses({ propertys, specialDescs }: SuitVo): string[] {
  const specials = specialDescs[0] ? specialDescs : [];
  return [
    ...AttributeModel.instance.mergeMaxMinPropertys(propertys).map(attributeText),
    ...specials.map((words) => words.replaceAll(/\\n|\n/g, `<br>${'&nbsp;'.repeat(4)}`)),
  ];
}
