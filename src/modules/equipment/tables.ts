import type { EquipmentCollectData } from '#proto/item';
import { attributeMap, attributes, merged } from '../../core/tables/derived';
import { i32, list, names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** The tabs of the equipment window, from 0. */
export const EquipmentPage = { PANEL: 0, SKILLS: 1, LEGEND: 2, GEMS: 3, TITLES: 4, ZODIAC: 5 } as const;

export const equipmentSystems = {
  window: 15100,
  panel: 15101,
  skills: 15102,
  legend: 15103,
  gems: 15104,
  titles: 15105,
  zodiac: 15106,
  collection: 15110,
} as const;

export const equipmentDots = {
  baihu: 'Equipment_Baihu',
  legend: 'Equipment_Legend',
  gems: 'Equipment_Gems',
  titles: 'Equipment_Fenghao',
  zodiac: 'Equipment_Zodiac',
  collection: 'EquipmentCollection_active',
} as const;

export interface NamedValue {
  readonly name: string;
  readonly value: string | undefined;
}

function pairs(names: string, values: string): NamedValue[] {
  const all = values.split(';');
  return names.split(';').map((name, i) => ({ name, value: all[i] }));
}

/** A level of the titles, with the condition and the costs of the raise to the next. */
export class FenghaoLvVo extends record(
  {
    lv: u32,
    _conditions: str,
    _conditionPars: str,
    _consumes: str,
    _consumePars: str,
    attributeNames: str,
    attributeValues: str,
    /** Its picture, for each job. */
    titleStr: list(';'),
    name: str,
  },
  {
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
    mergePropertys: (row) => merged(attributes(row.attributeNames, row.attributeValues)),
    conditionArr: (row) => pairs(row._conditions, row._conditionPars),
    consumeArr: (row) => pairs(row._consumes, row._consumePars),
  },
) {
  getTitleUrlByJob(job: number): string {
    return this.titleStr[job - 1] ?? '';
  }

  /** The level that the raise needs; only the first condition counts. */
  get neededLv(): number | undefined {
    const [{ name, value }] = this.conditionArr;
    return name === 'checkLevel' ? Number(value) : undefined;
  }
}

/** A stage of the collection: ten pieces, and what four, eight and all of them give. */
export class EquipmentCollectionVo extends record(
  {
    /** Its group times 100, and its number there from 1. */
    id: u32,
    jieName: str,
    /** It is listed from this level on. */
    lv: i32,
    requiredItems: names('item', list(';')),
    /** Where each piece is found. */
    links: names('link', list(';')),
    attributeName0: str,
    attributeValue0: str,
    attributeName1: str,
    attributeValue1: str,
    attributeName2: str,
    attributeValue2: str,
    rewardType: str,
    /** "item,count" */
    rewardPar: str,
    /** Its showpiece, as `PanelModelView` takes it. */
    res: str,
    resType: str,
    adurl: str,
  },
  {
    propertys0: (row) => attributes(row.attributeName0, row.attributeValue0),
    propertys1: (row) => attributes(row.attributeName1, row.attributeValue1),
    propertys2: (row) => attributes(row.attributeName2, row.attributeValue2),
    mergePropertys0: (row) => merged(attributes(row.attributeName0, row.attributeValue0)),
    mergePropertys1: (row) => merged(attributes(row.attributeName1, row.attributeValue1)),
    mergePropertys2: (row) => merged(attributes(row.attributeName2, row.attributeValue2)),
  },
) {
  get group(): number {
    return Math.floor(this.id / STAGES_PER_GROUP);
  }

  isListedAt(playerLv: number) {
    return playerLv >= this.lv;
  }

  /** What it gives with that progress. */
  propertysAt(progress: number) {
    const tiers = [this.propertys0, this.propertys1, this.propertys2];
    return tiers.filter((_, tier) => progress > (COLLECTION_STEPS[tier - 1] ?? 0)).flat();
  }
}

export const equipmentTables = {
  fenghaoLvs: byKey('fenghao_1', FenghaoLvVo, 'lv'),
  equipmentCollectVos: inOrder('equipmentCollection_1', EquipmentCollectionVo),
};

const STAGES_PER_GROUP = 100;
/** The pieces at which a stage's tiers are activated; the last completes it. */
export const COLLECTION_STEPS = [4, 8, 10] as const;
export const COLLECTED = COLLECTION_STEPS[2];

/** The progress that an activation would bring; nothing while there are too few pieces for it. */
export function nextStep({ progress, equipIds }: Pick<EquipmentCollectData, 'progress' | 'equipIds'>) {
  if (progress && progress < COLLECTION_STEPS[0]) return undefined;
  const step = COLLECTION_STEPS.find((pieces) => pieces > progress);
  return step && equipIds.length >= step ? step : undefined;
}
