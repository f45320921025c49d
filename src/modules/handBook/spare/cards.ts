import type { Attribute } from '../../../core/attributes/AttributeModel';
import { Global } from '../../../core/Global';
import { AppModule } from '../../../ui/AppModule';
import { HandBookTipsMediator } from './HandBookTipsMediator';

// Cards of the handbook at any level, for a tooltip that no page opens.
export interface HandBookCard {
  readonly itemId: string;
  readonly propertys: readonly Attribute[];
}

/** A card at a level, for its tooltip. */
export function getCard(id: number, level: number): HandBookCard | undefined {
  const { handBook } = Global.model;
  const itemId = handBook.HandBookListVos2[id]?.typeitemid;
  const row = handBook.rowOf(id, Math.max(level, 1));
  return itemId && row ? { itemId, propertys: row.propertys } : undefined;
}

/** Shows a card's tooltip; at level 0 that of the first. */
export function handBookTips(id: number, level: number) {
  const card = getCard(id, level);
  if (card) AppModule.getInstance().showView(HandBookTipsMediator, card);
}

/** The items of all handbook entries, chapter by chapter. */
export const getHandBookAllList = () => Global.model.handBook.entries.map(({ typeitemid }) => typeitemid);
