/*
 * Shows faces and the player's things on tabs and hands the token of whatever is clicked to the
 * `pick` callback. The tab decides the source: refresh() looks up its shelf, keeps the result in
 * `_items` and fills the list from it. Both handlers of the item list go back to `_items` by
 * index, so the two must change together. The page that owns the picker appends the token to its
 * input and may move the picker after it has opened.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import { type ItemSource, templateOf } from '../../../ui/cells/itemSource';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { UIBase } from '../../../ui/UIBase';
import { ChatEnum } from '../ChatEnum';
import { faceUrl } from '../chatMarkup';
import { FACE_COUNT, faceToken, linkToken } from '../tokens';
import { ChatFaceUI } from './ChatFaceUI';

const OWN_PLACE = 400;
/** The input line's part of the page: the picker reaches down to it from wherever it stands. */
const FOOT = 74;

/**
 * Drops empty cells and unwraps the others in one pass.
 */
const filled = (cells: readonly { data?: ItemSource | null }[]) => cells.flatMap(({ data }) => data ?? []);

/** What the tabs behind that of the faces list. */
const shelves: (() => ItemSource[])[] = [
  () => filled(Global.model.props.allBag),
  () => {
    const { props } = Global.model;
    // What is worn is nested two deep and its slots may be empty; it comes before the equipment in
    // the bag.
    const worn = Object.values(props.allEquips).flatMap((slots) => Object.values(slots));
    return [...worn.flatMap((piece) => piece ?? []), ...filled(props.allBagEquipment())];
  },
  () => Global.model.props.getItems(),
  () => filled(Global.model.props.allWarehouse),
];

/** Lets the player pick faces and items for a line. */
export class ChatFaceMediator extends UIBase<InstanceType<typeof ChatFaceUI>> {
  private _items: ItemSource[] = [];

  constructor(
    parent: Node,
    private readonly pick: (token: string) => void,
  ) {
    super(parent);
  }

  override get mdrName() {
    return 'ChatFaceMediator';
  }

  moveTo(y: number) {
    // The lower edge stays fixed while the top moves: on a page of 720, y = 170 gives a height of
    // 476 and y = 400 one of 246.
    this._view.pos(0, y).height = this.parent!.height - FOOT - y;
  }

  protected override initMdr() {
    const { tab_kind, list_face, list_item } = (this._view = new ChatFaceUI());
    // Faces count from 1 and cells from 0; a face 0 would not be read as a token.
    list_face.renderHandler = (cell, index) => (cell.img_face.skin = faceUrl(index + 1));
    list_face.clickHandler = (_, index) => this.pick(faceToken(index + 1));
    list_face.array = Array.from({ length: FACE_COUNT }, (_, index) => index + 1);
    list_item.renderHandler = ({ item }, index) => {
      item.hasName = false;
      item.dataSource = this._items[index];
    };
    list_item.clickHandler = (_, index) => {
      const template = templateOf(this._items[index]);
      if (template) this.pick(linkToken(ChatEnum.PARAM_TYPE.ITEM, template.id));
    };
    // Set before the handler is attached, so that this first choice cannot run it.
    tab_kind.selectedIndex = 0;
    tab_kind.selectHandler = () => {
      this.refresh();
      list_item.scrollTo(0);
    };
  }

  protected override registerN() {
    // It also comes behind every change of what is worn.
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
  }

  protected override opened() {
    // Holds only for pages without a pickerY; the others move the picker right after it is shown.
    this.moveTo(OWN_PLACE);
    MediatorDisPlayManager.addsuspensionMdr(this._view, this);
    this.refresh();
    this._view.list_item.scrollTo(0);
  }

  private refresh() {
    const { tab_kind, list_face, list_item, note } = this._view;
    // Tab 0 gives index -1 and so no shelf, which means the faces; tab 3 gives shelves[2].
    const shelf = shelves[tab_kind.selectedIndex - 1];
    list_face.visible = !shelf;
    list_item.visible = !!shelf;
    // `_items` is assigned before the list gets its array, so a cell drawn at once already finds
    // its item.
    list_item.array = this._items = shelf?.() ?? [];
    note.showIf(!!shelf && !this._items.length);
  }
}
