import { create } from '@bufbuild/protobuf';
import { ItemInfoSchema } from '#proto/item';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { initialSkills, skillLevels } from '../../core/tables/SkillLvVo';
import type { PropGridVo } from '../../ui/cells/PropGridVo';
import { SkillSecretVo } from './SkillSecretVo';
import { BookGrade } from './terms';

/** The books' bag grows by rows of so many cells, which are of this kind. */
const BAG_ROW = 10;
const BOOK_CELL = 3;

const setting = (key: string) => Global.model.tabBase.tbSecretConfigData[key]?.value ?? '';
const gradeOf = (itemId: string): number | undefined => Global.model.tabBase.tbSecretItemData[itemId]?.grade;
const booksOf = (grade: number) =>
  Object.values(Global.model.tabBase.tbSecretItemData).flatMap((book) =>
    book.grade === grade ? book.id : [],
  );

/** The half of `SkillModel` that knows the skill books: those worn, those collected and those in the bag. */
export class SkillBooks extends readLater({ skillLvs: skillLevels, userInitialSkills: initialSkills }) {
  /** Nothing until the server has told. */
  secretPosPropIDS: string[] | undefined;
  isSecretPosAllSenior = false;
  secretItemActivateIDS: readonly string[] = [];
  /** The bag holds a book that is not worn; as `secretBagItem` last found. */
  isHasCanUseSecretItem = false;
  private _places: SkillSecretVo[] | undefined;

  /** The messages' place n is entry n - 1. */
  get secretPosArr(): readonly SkillSecretVo[] {
    return (this._places ??= Object.values(Global.model.tabBase.tbSecretPosData)
      .map((row) => new SkillSecretVo(row))
      .sort((a, b) => a.pos - b.pos));
  }

  /** Places that are not named keep their book; those that the table lacks are passed over. */
  wearBooks(books: readonly { key: number; value: string }[]) {
    this.secretPosPropIDS = [];
    for (const { key, value } of books) {
      const place = this.secretPosArr[key - 1];
      if (!place) continue;
      place.propID = value || undefined;
      if (value) this.secretPosPropIDS.push(value);
    }
    this.isSecretPosAllSenior = this.secretPosArr.every(
      (place) => !place.isOpen || (!!place.propID && place.itemData?.grade !== BookGrade.middle),
    );
  }

  get middleItem(): string[] {
    return booksOf(BookGrade.middle);
  }

  get seniorItem(): string[] {
    return booksOf(BookGrade.senior);
  }

  get middleBoxItem(): string {
    return setting('middleItem').split('#')[0];
  }

  get seniorBoxItem(): string {
    return setting('seniorItem').split('#')[0];
  }

  get linkIDS(): string[] {
    return setting('LinkID').split(';');
  }

  /** The box that a book comes out of. */
  getBoxID(itemId: string): string {
    const grade = gradeOf(itemId);
    return grade === BookGrade.middle
      ? this.middleBoxItem
      : grade === BookGrade.senior
        ? this.seniorBoxItem
        : '';
  }

  /** The books of the bag, as cells in full rows. */
  get secretBagItem(): PropGridVo[] {
    const isBook = (id: string) => gradeOf(id) === BookGrade.middle || gradeOf(id) === BookGrade.senior;
    const kept = Global.model.props.allBags.values.filter(({ id }) => isBook(id));
    const worn = this.secretPosPropIDS;
    this.isHasCanUseSecretItem = !!worn && kept.some(({ id }) => !worn.includes(id));
    const books = kept
      .filter(({ count }) => count > 0)
      .map(({ realId, id, count, type, position }) =>
        create(ItemInfoSchema, { realId, id, count, type, position }),
      );
    const length = Math.max(1, Math.ceil(kept.length / BAG_ROW)) * BAG_ROW;
    return Array.from({ length }, (_, i) => ({
      data: books[i],
      propType: BOOK_CELL,
      lock: false,
      tip: false,
    }));
  }

  /** 0 for an item that is no book. */
  getSecretPower(itemId: string): number {
    const book = Global.model.tabBase.tbSecretItemData[itemId];
    return book ? AttributeModel.instance.getPowerByAttarr(book.propertys) + book.fight : 0;
  }
}
