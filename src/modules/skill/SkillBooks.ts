import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { initialSkills, skillLevels } from '../../core/tables/SkillLvVo';
import { SkillSecretVo } from './SkillSecretVo';
import type { TbSecretItem } from './tables';
import { BookGrade, placeForBook, type PlaceForBook } from './terms';

/** The half of `SkillModel` that knows the skill books: those worn and those collected. */
export class SkillBooks extends readLater({ skillLvs: skillLevels, userInitialSkills: initialSkills }) {
  /** Nothing until the server has told. */
  secretPosPropIDS: string[] | undefined;
  isSecretPosAllSenior = false;
  secretItemActivateIDS: readonly string[] = [];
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
      (place) => !place.isOpen || (!!place.propID && place.book?.grade !== BookGrade.middle),
    );
  }

  /** All that he has, the strongest first. One that is put on keeps its place: nothing else may come under the finger. */
  get ownBooks(): TbSecretItem[] {
    const { props, tabBase } = Global.model;
    return Object.values(tabBase.tbSecretItemData)
      .filter((book) => props.getPropCount(book.id) || this.isWorn(book))
      .sort((a, b) => b.grade - a.grade || a.type - b.type);
  }

  isWorn({ id }: TbSecretItem): boolean {
    return this.secretPosArr.some(({ propID }) => propID === id);
  }

  /** Where a book would go; `given` names the place whose book the player gives up for it. */
  placeFor(book: TbSecretItem, given?: SkillSecretVo): PlaceForBook<SkillSecretVo> {
    const open = this.secretPosArr.filter((place) => place.book || place.isOpen);
    return placeForBook(book, open, given);
  }

  /** 0 for an item that is no book. */
  getSecretPower(itemId: string): number {
    const book = Global.model.tabBase.tbSecretItemData[itemId];
    return book ? AttributeModel.instance.getPowerByAttarr(book.propertys) + book.fight : 0;
  }
}
