/*
 * Lists the places for books above and the player's books below, each with the place it would go
 * to. A click on a place marks its book as the one to give up, or takes the mark away, and refresh
 * then works out all the places again. The same refresh answers changes of books, bag and level.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { SkillBooksUI } from './SkillBooksUI';

/** The skill books that are worn, and all that the player has. */
export class SkillBooksMediator extends UIBase<InstanceType<typeof SkillBooksUI>> {
  /** The worn book that the player gives up for another. Once that is done he has to choose anew. */
  private _givenId: string | undefined;

  override get mdrName() {
    return 'SkillBooksMediator';
  }

  protected override initMdr() {
    const { list_places, note_none } = (this._view = new SkillBooksUI());
    // Of several ways, as in '7;8', the first is taken; without the row the link becomes NaN.
    const [way] = Global.model.tabBase.tbSecretConfigData.LinkID?.value.split(';') ?? [];
    note_none.link = Number(way);
    list_places.renderHandler = (cell) => {
      const worn = cell.dataSource?.propID;
      // An empty place must not count as chosen while nothing is given up: both ids are undefined
      // then.
      cell.chosen = !!worn && worn === this._givenId;
    };
    list_places.clickHandler = ({ dataSource: place }) => {
      this._givenId = place?.propID === this._givenId ? undefined : place?.propID;
      this.refresh();
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.SKILL_SECRET_UPDATE, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
  }

  protected override opened() {
    this.refresh();
  }

  private refresh() {
    const { skill } = Global.model;
    const { list_places, list_held, note_none } = this._view;
    // A copy, since the model keeps its array and hands it out as readonly.
    list_places.array = [...skill.secretPosArr];
    // Once the given book is no longer worn nothing is found, and placeFor is asked without a
    // place to give up.
    const given = this._givenId && skill.secretPosArr.find(({ propID }) => propID === this._givenId);
    const held = skill.ownBooks.map((book) => ({ book, ...skill.placeFor(book, given || undefined) }));
    list_held.array = held;
    note_none.showIf(!held.length);
  }
}
