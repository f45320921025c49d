// The bag of the skill books as cells in full rows, and the boxes that they come out of.
import { create } from '@bufbuild/protobuf';
import { ItemInfoSchema } from '#proto/item';
import { Global } from '../../../core/Global';
import type { PropGridVo } from '../../../ui/cells/PropGridVo';
import { BookGrade } from '../terms';

/** The books' bag grows by rows of so many cells, which are of this kind. */
const BAG_ROW = 10;
const BOOK_CELL = 3;

const setting = (key: string) => Global.model.tabBase.tbSecretConfigData[key]?.value ?? '';
const gradeOf = (itemId: string): number | undefined => Global.model.tabBase.tbSecretItemData[itemId]?.grade;
const booksOf = (grade: number) =>
  Object.values(Global.model.tabBase.tbSecretItemData).flatMap((book) =>
    book.grade === grade ? book.id : [],
  );
const grades: readonly (number | undefined)[] = [BookGrade.middle, BookGrade.senior];
const booksInBag = () => Global.model.props.allBags.values.filter(({ id }) => grades.includes(gradeOf(id)));

export const middleItem = () => booksOf(BookGrade.middle);
export const seniorItem = () => booksOf(BookGrade.senior);

/** Where books can be had. */
export const linkIDS = () => setting('LinkID').split(';');

/** The box that a book comes out of. */
export function getBoxID(itemId: string): string {
  const grade = gradeOf(itemId);
  if (grade === BookGrade.middle) return setting('middleItem').split('#')[0];
  return grade === BookGrade.senior ? setting('seniorItem').split('#')[0] : '';
}

/** Whether the bag holds a book that is not worn. */
export function isHasCanUseSecretItem(): boolean {
  const worn = Global.model.skill.secretPosPropIDS;
  return !!worn && booksInBag().some(({ id }) => !worn.includes(id));
}

/** The books of the bag, as cells in full rows. */
export function secretBagItem(): PropGridVo[] {
  const books = booksInBag();
  const length = Math.max(1, Math.ceil(books.length / BAG_ROW)) * BAG_ROW;
  return Array.from({ length }, (_, i) => {
    const { realId, id, count, type, position } = books[i] ?? {};
    const data = books[i] && create(ItemInfoSchema, { realId, id, count, type, position });
    return { data, propType: BOOK_CELL, lock: false, tip: false };
  });
}
