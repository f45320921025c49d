import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import type { EquipVo } from '../../../../src/core/tables/EquipVo';
import type { Row } from '../../../../src/core/tables/record';
import { propsTables } from '../../../../src/modules/bag/tables';
import { dropEffectOf } from '../../effects/dropEffectOf';
import { equipmentIcon, type EquipmentKind } from '../../pictures/icons';
import { equipmentCategory } from '../marketCategories';
import { rows } from '../rows';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;

/** Each tier with the level that it needs. Its number is also its quality, from 0. */
const tiers = [
  { name: '布衣', level: 1 },
  { name: '青锋', level: 10 },
  { name: '玄银', level: 20 },
  { name: '碧玉', level: 30 },
  { name: '沧海', level: 40 },
  { name: '紫霄', level: 50 },
  { name: '赤炎', level: 60 },
];

/** The tiers behind those, which are worn on the pages of the first rebirths. Suits are made only without one. */
const rebornTiers = [
  { name: '九霄', level: 100 },
  { name: '太虚', level: 145 },
];
const allTiers = [...tiers, ...rebornTiers];
const BEST_QUALITY = tiers.length - 1;

/** The highest tier that a level allows. */
export const tierAt = (level: number) =>
  Math.max(
    allTiers.findLastIndex((tier) => tier.level <= level),
    0,
  );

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

/** "E", job (0 for any), place and tier: "E1010002" is the third blade; tiers 7 and 8 need a rebirth and two. */
export function equipId(job: number, position: number, tier: number): string {
  return `E${job}${String(position).padStart(2, '0')}${String(tier).padStart(4, '0')}`;
}

function piece(job: number, position: number, tier: number): Row<typeof EquipVo> {
  const { kind, names, gives } = places[position - 1];
  const { name, level } = allTiers[tier];
  const quality = Math.min(tier, BEST_QUALITY);
  const rct = tier - quality;
  const worth = 3 + level * 0.9;
  const look = position === WEAPON ? weaponLooks[job - 1] : kind;
  const icon = `${equipmentIcon(look, tier + 1)}.png`;
  return {
    id: equipId(job, position, tier),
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
    phase: tier + 1,
    marketInfo: equipmentCategory(position),
    auctionDefaultPrice: 800 * (tier + 1) ** 2,
    avatarStr: lookOf(job, position, tier),
    suitIdStr: job || rct ? '' : String(suitId(tier)),
    icon,
    dropicon: icon,
    dropEffect: dropEffectOf(quality),
    des: `${name}系列的装备。`,
  };
}

/** The model that a weapon or an armour gives its wearer: weapons by job, and a second look for the high tiers. */
function lookOf(job: number, position: number, tier: number): string {
  const isHigh = tier >= 3;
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
      (names.length > 1 ? JOBS : [0]).flatMap((job) => allTiers.map((_, tier) => piece(job, i + 1, tier))),
    ),
  ),
  rows(
    propsTables.suitVos,
    tiers.map(({ name, level }, tier) => ({
      id: suitId(tier),
      name: `${name}套装`,
      suitInfo: `${name}套装已激活`,
      count: membersOf(tier).length,
      attributeNames: [HP, MIN_ATK, MAX_ATK],
      attributeValues: [60 + level * 12, 4 + level, 6 + level].map(String),
      equipId: membersOf(tier).join(';'),
      canCheckHigh: '1',
      coverID: tier ? String(suitId(tier - 1)) : '',
      specialDescs: [''],
      Mcount: 3,
    })),
  ),
];
