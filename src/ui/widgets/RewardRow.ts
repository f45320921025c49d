import type { ItemInfo } from '#proto/item';
import {
  type Goods,
  type Kinds,
  mergeGoods,
  type Params,
  readItems,
  readRewards,
  standsFor,
} from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { build, control, image, list } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { PropsView } from '../cells/PropsView';
import { playCommonEffect } from '../effects/commonEffects';
import { gap } from '../theme';

const CELL = 62;
const NAMED_CELL = 78;
/** A row shrinks by so much before it scrolls: a count that is cut at the edge reads as a smaller one. */
const LEAST_SCALE = 0.75;
/** Names are wider than their cells. */
const NAMED_GAP = 22;

export interface RewardRowProps extends NodeProps {
  /** "center" when absent. */
  align?: 'left' | 'center' | 'right';
  /** Shows each item's name below it. */
  names?: boolean;
  /** Begins a new line after so many; what a `height` has no room for scrolls. */
  columns?: number;
  /** An effect that plays on every cell. */
  effect?: string;
}

/** An item: a record, or an id and a count. */
type Item = Pick<ItemInfo, 'id' | 'count' | 'bind'> | readonly (string | number)[];

/** Items, or a text of pairs: "I0300001,2;_E1001,1". */
export type RewardItems = string | readonly Item[];

class RewardCell extends PropsView {
  private readonly _tick = this.addChild(
    build(image({ skin: 'Common/duigou.png', x: 9, y: 9, width: 44, height: 44 })),
  );

  constructor() {
    super();
    // What will be given is not marked as too high for the player.
    this.showNotSp = false;
  }

  set received(value: boolean) {
    this._tick.visible = value;
    this.img_icon.alpha = value ? 0.4 : 1;
    this.hasEffect = !value;
  }
}

/**
 * Rewards as item cells, one for each template, in the middle of its width. More than there is room for scroll
 * sideways. Without a width it is as wide as its cells.
 */
export class RewardRow extends Node {
  align: NonNullable<RewardRowProps['align']> = 'center';
  names = false;
  columns = 0;
  effect = '';
  private readonly _list = this.addChild(build(list({ cell: RewardCell, selectEnable: false })));
  private _items: readonly ItemInfo[] = [];
  private _received = false;

  constructor() {
    super();
    this._list.size(0, CELL);
    this._list.renderHandler = (cell) => {
      cell.hasName = this.names;
      cell.received = this._received;
      if (this.effect) playCommonEffect(cell, this.effect, CELL / 2, CELL / 2, { blend: 'add' });
    };
  }

  /** What it shows, merged. */
  get items(): readonly ItemInfo[] {
    return this._items;
  }

  /** Ticks them off. */
  get received(): boolean {
    return this._received;
  }
  set received(value: boolean) {
    this._received = value;
    this._list.refresh();
  }

  /** From a table's reward kinds and their parameters. */
  show(kinds: Kinds, params: Params, times = 1) {
    this.showGoods(mergeGoods(readRewards(kinds, params), times));
  }

  showItems(items: RewardItems) {
    const given = typeof items === 'string' ? items.split(';').map((pair) => pair.split(',')) : items;
    const read = given.map((item) =>
      'id' in item
        ? { ...readItems(item.id, item.count), bind: item.bind }
        : readItems(String(item[0] ?? ''), item[1] ?? 1),
    );
    this.showGoods(mergeGoods(read.filter(({ id }) => id)));
  }

  private showGoods(goods: readonly Goods[]) {
    const before = this._items;
    this._items = goods.map(goodsInfo);
    // Only real items can be bound.
    for (const item of this._items) item.bind &&= !standsFor(item.id);
    this._list.array = this._items;
    // Pages redraw their rewards with each piece of news.
    if (this._items.some(({ id }, i) => id !== before[i]?.id)) this._list.scrollTo(0);
    this.arrange();
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.arrange();
  }

  private arrange() {
    const { _list: cells, _items: items, columns, names } = this;
    const across = Math.min(items.length, columns || Infinity);
    const lines = Math.ceil(items.length / across) || 1;
    const [spaceX, high] = names ? [NAMED_GAP, NAMED_CELL] : [gap.item, CELL];
    const wide = Math.max(across * (CELL + spaceX) - spaceX, 0);
    // A cell is always as high as with its name.
    const spaceY = gap.item + high - NAMED_CELL;
    const tall = lines * (high + gap.item) - gap.item;
    Object.assign(cells, { sideways: !columns, repeatX: columns, repeatY: columns ? 0 : 1, spaceX, spaceY });
    const fit = columns || !this._width ? 1 : this._width / wide;
    cells.scale = fit < LEAST_SCALE ? 1 : Math.min(fit, 1);
    cells.size(
      Math.min(wide, (this._width || Infinity) / cells.scale),
      Math.min(tall, this._height || Infinity),
    );
    const spare = (this._width || wide) - cells.width * cells.scale;
    cells.x = { left: 0, center: Math.round(spare / 2), right: spare }[this.align];
  }
}

export const rewardRow = control<RewardRow, RewardRowProps>(RewardRow);
