import type { PropsView } from './cells/PropsView';

/** The slot that a piece is flying to: until it lands, the cells there keep the old one. */
export const flight: { targetAutoUsePos?: number } = {};

type CellsBySlot = Record<number, PropsView | undefined>;

/** Where pieces that are put on fly to: pages enter their cells here, by their names. */
const commonEquipPropsView: Record<string, CellsBySlot | undefined> = {};

export const getCommonEquipPropsViews = (page: string): CellsBySlot => (commonEquipPropsView[page] ??= {});

export const getTargetPropViewByPos = (slot: number, page: string): PropsView | undefined =>
  commonEquipPropsView[page]?.[slot];
