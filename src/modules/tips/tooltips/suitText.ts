// The suits of a piece, as its tooltip tells of them.

import { AttributeModel } from '../../../core/attributes/AttributeModel';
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
/** Three tiers below each other would leave a phone no room for letters that can be read. */
const BONUSES_PER_LINE = 2;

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
  const { record, isOther, template } = piece;
  // Of a piece that lies elsewhere, it tells what he has on already.
  const slot = record && (isOther || isWorn(piece)) ? record.position : template.poss[0];
  const states = props.getSuitInfoByPos(first.id, slot, isOther);
  const members = first.equipIds.flatMap((id, i) => {
    const member = props.getEquipVoById(id);
    return member ? StringUtils.color(member.name, states[i] ? color.enough : color.faint) : [];
  });
  const worn = states.filter(Boolean).length;
  // One of them, or a suit of finer pieces, may take the place of an active tier.
  const active = tiers.filter(({ count }) => worn >= count).map(({ id }) => Number(id));
  const others = props.getOutfit(isOther).activeSuits.map(({ id }) => Number(id));
  const giving = props.filtCoverSuitId([...active, ...others]);
  const shown = tiers.filter(({ id }) => !active.includes(Number(id)) || giving.includes(Number(id)));
  const tierTitle = ({ count }: SuitVo) =>
    tiers.length > 1
      ? [StringUtils.color(`${Lang.get(TEXT_TIER, count)}(${worn}/${count})`, color.gold)]
      : [];
  return {
    title: Lang.get(TEXT_SUIT) + (tiers.length > 1 ? '' : first.name),
    lines: [
      ...inLines(members, first.Mcount),
      ...shown.flatMap((tier) => [...tierTitle(tier), ...bonuses(tier)]),
    ],
  };
}

const isWorn = ({ record }: Piece) =>
  Global.model.props.checkIsNormalEquipCont(record?.itemContainerType ?? 0);

function bonuses({ propertys, specialDescs }: SuitVo): string[] {
  const specials = specialDescs[0] ? specialDescs : [];
  return [
    ...inLines(AttributeModel.instance.mergeMaxMinPropertys(propertys).map(attributeText), BONUSES_PER_LINE),
    ...specials.map((words) => words.replaceAll(/\\n|\n/g, `<br>${'&nbsp;'.repeat(4)}`)),
  ];
}
