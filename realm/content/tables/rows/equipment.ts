import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import type { EquipVo } from '../../../../src/core/tables/EquipVo';
import type { Row } from '../../../../src/core/tables/record';
import { propsTables } from '../../../../src/modules/bag/tables';
import { dropEffectOf } from '../../effects/dropEffectOf';
import { equipmentIcon, type EquipmentKind } from '../../pictures/icons';
import { gearTiers as tiers, type Tier } from '../gearTiers';
import { equipmentCategory } from '../marketCategories';
import { rows } from '../rows';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;

/** Suits are made only without a rebirth. */
const suitTiers = tiers.filter(({ rct }) => !rct);

/** A piece's `phase` tells which is higher: its tier's place among all, from 1. */
export const TOP_PHASE = tiers.length;
export const rebornPhase = (rct: number) => suitTiers.length + rct;

export const tierOf = (id: number) => tiers.find((tier) => tier.id === id)!;
/** The highest tier that a level allows. */
export const tierAt = (level: number) => (tiers.findLast((tier) => tier.level <= level) ?? tiers[0]).id;

/** What each of the ten places gives per point of a tier's worth. */
interface Place {
  kind: EquipmentKind;
  /** One name for all jobs, or one for each. */
  names: string[];
  gives: Partial<Record<string, number>>;
}

const attack = { [MIN_ATK]: 1, [MAX_ATK]: 1.6 };
const places: Place[] = [
  { kind: 'weapon', names: ['法杖', '刀', '剑'], gives: { [MIN_ATK]: 2.2, [MAX_ATK]: 3.4 } },
  { kind: 'helmet', names: ['头盔'], gives: { [MIN_DEF]: 0.6, [MAX_DEF]: 0.9, [HP]: 8 } },
  { kind: 'armour', names: ['法袍', '战甲', '道袍'], gives: { [MIN_DEF]: 1.4, [MAX_DEF]: 2.2, [HP]: 24 } },
  { kind: 'necklace', names: ['项链'], gives: attack },
  { kind: 'bracer', names: ['护腕'], gives: attack },
  { kind: 'cloak', names: ['披风'], gives: { [MIN_DEF]: 0.5, [MAX_DEF]: 0.8, [HP]: 12 } },
  { kind: 'legs', names: ['护腿'], gives: { [MIN_DEF]: 0.8, [MAX_DEF]: 1.2, [HP]: 10 } },
  { kind: 'ring', names: ['戒指'], gives: attack },
  { kind: 'belt', names: ['腰带'], gives: { [MIN_DEF]: 0.5, [MAX_DEF]: 0.8, [HP]: 10 } },
  { kind: 'boots', names: ['靴子'], gives: { [MIN_DEF]: 0.5, [MAX_DEF]: 0.8, [HP]: 10 } },
];

const JOBS = [1, 2, 3];
/** Each job's weapon has pictures of its own. */
const weaponLooks: EquipmentKind[] = ['staff', 'sabre', 'weapon'];
const { WUQI: WEAPON, YIFU: ARMOUR } = EquipPosEnum;

/** "E", job (0 for any), place and the tier's id: "E1010002" is the blade of 玄银. */
export function equipId(job: number, position: number, tier: number): string {
  return `E${job}${String(position).padStart(2, '0')}${String(tier).padStart(4, '0')}`;
}

function piece(job: number, position: number, tier: Tier): Row<typeof EquipVo> {
  const { kind, names, gives } = places[position - 1];
  const { id, name, level, quality, rct } = tier;
  const phase = tiers.indexOf(tier) + 1;
  const worth = 3 + level * 0.9;
  const look = position === WEAPON ? weaponLooks[job - 1] : kind;
  const icon = `${equipmentIcon(look, phase)}.png`;
  return {
    id: equipId(job, position, id),
    name: name + names[Math.max(job - 1, 0)],
    quality,
    rct,
    lv: level,
    jobs: job,
    posStr: String(position),
    canEquip: 1,
    attributeNames: Object.keys(gives),
    attributeValues: Object.values(gives).map((rate) => String(Math.round(rate! * worth))),
    subType: '0',
    autoUseTip: 1,
    phase,
    marketInfo: equipmentCategory(position),
    auctionDefaultPrice: 800 * phase ** 2,
    avatarStr: lookOf(job, position, level),
    suitIdStr: job || rct ? '' : String(suitId(id)),
    icon,
    dropicon: icon,
    dropEffect: dropEffectOf(quality),
    des: `${name}系列的装备。`,
  };
}

/** The model that a weapon or an armour gives its wearer: weapons by job, and a second look for the high tiers. */
function lookOf(job: number, position: number, level: number): string {
  const isHigh = level >= 30;
  return { [WEAPON]: String(isHigh ? job + 10 : job), [ARMOUR]: isHigh ? '1' : '0' }[position] ?? '';
}

const suitId = (tier: number) => 101 + tier;

/** A tier's suit is made of the pieces that all jobs share: any piece as high counts, so a suit for each job would count thrice. */
const membersOf = (tier: number) =>
  places.flatMap(({ names }, i) => (names.length > 1 ? [] : equipId(0, i + 1, tier)));

export default [
  rows(
    propsTables.equipVos,
    places.flatMap(({ names }, i) =>
      (names.length > 1 ? JOBS : [0]).flatMap((job) => tiers.map((tier) => piece(job, i + 1, tier))),
    ),
  ),
  rows(
    propsTables.suitVos,
    suitTiers.map(({ id, name, level }, i) => ({
      id: suitId(id),
      name: `${name}套装`,
      suitInfo: `${name}套装已激活`,
      count: membersOf(id).length,
      attributeNames: [HP, MIN_ATK, MAX_ATK],
      attributeValues: [60 + level * 12, 4 + level, 6 + level].map(String),
      equipId: membersOf(id).join(';'),
      canCheckHigh: '1',
      coverID: i ? String(suitId(suitTiers[i - 1].id)) : '',
      specialDescs: [''],
      Mcount: 3,
    })),
  ),
];
