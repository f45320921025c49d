import type { PropsView } from './cells/PropsView';

type CellsBySlot = Record<number, PropsView | undefined>;

/** Where pieces that are put on fly to: pages enter their cells here, by their names. */
const commonEquipPropsView: Record<string, CellsBySlot | undefined> = {};

export const getCommonEquipPropsViews = (page: string): CellsBySlot => (commonEquipPropsView[page] ??= {});

export const getTargetPropViewByPos = (slot: number, page: string): PropsView | undefined =>
  commonEquipPropsView[page]?.[slot];
