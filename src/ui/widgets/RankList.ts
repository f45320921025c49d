import { box, build, control, image, label, list } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { emptyNote } from './EmptyNote';
import { PLACE_WIDTH, type RankColumn, type RankEntry, RankRow } from './RankRow';
import type { RewardItems } from './RewardRow';

const HEAD = 36;
const ROW = 52;
const ROW_WITH_REWARDS = 66;
const BAR = 16;
/** Room for three cells. */
const REWARDS = 206;

export interface RankListProps extends NodeProps {
  width: number;
  height: number;
  /** The titles of the columns behind the place, which share the width; without any, rewards have it all. */
  columns: readonly string[];
}

export interface Ranking<E extends RankEntry = RankEntry> {
  readonly entries: readonly E[];
  /** The player's own line, below the list. */
  readonly own?: RankEntry;
  /** The places up to this one show even when nobody holds them. */
  readonly places?: number;
  /** Adds a column with what each place wins. */
  readonly rewards?: (place: number) => RewardItems | undefined;
  /** Runs on a click on somebody's line. */
  onPick?(entry: E): void;
}

/** A ranking under the titles of its columns: medals for the first three, vacancies, and the player's own line. */
export class RankList extends Node {
  columns: readonly string[] = [];
  private readonly _ui = this.addChild(
    build(
      box({ left: 0, right: 0, top: 0, bottom: 0 }, [
        image({ skin: 'Common/band.png', left: 0, right: 0, height: HEAD - gap.tight }),
        box({ name: 'box_titles' }),
        list({
          name: 'list_rank',
          y: HEAD,
          spaceY: gap.tight,
          selectEnable: false,
          scrollBarSkin: 'Common/vscroll.png',
        }),
        emptyNote({ name: 'note', text: '暂时无人上榜，榜首正虚位以待' }),
      ]),
    ),
  );
  private _own: RankRow | undefined;
  private _ranking: Ranking = { entries: [] };
  private _lines: readonly RankEntry[] = [];
  /** What the rows were made for. */
  private _shape = '';

  constructor() {
    super();
    this._ui.list_rank.renderHandler = (row, index) => {
      const line = this._lines[index];
      if (row instanceof RankRow)
        row.show(line, line.place === this._ranking.own?.place, this._ranking.rewards?.(line.place));
    };
    this._ui.list_rank.clickHandler = (_row, index) => {
      if (this._lines[index].texts.length) this._ranking.onPick?.(this._lines[index]);
    };
    this.on('undisplay', this, this.scrollToTop);
  }

  /** The list stays where it is scrolled to, until it leaves the stage. */
  show<E extends RankEntry>(ranking: Ranking<E>) {
    const { entries, own, places = 0, rewards } = ranking;
    const { list_rank: rows, note } = this._ui;
    const taken = new Set(entries.map(({ place }) => place));
    const vacancies = Array.from({ length: places }, (_, i) => ({ place: i + 1, texts: [] }));
    this._ranking = ranking;
    this._lines = [...entries, ...vacancies.filter(({ place }) => !taken.has(place))].sort(
      (a, b) => a.place - b.place,
    );
    if (this._lines.length < rows.length) rows.array = this._lines;
    const ownRow = this.makeRows(!!rewards);
    ownRow.visible = !!own;
    if (own) ownRow.show(own, true, own.place > 0 ? rewards?.(own.place) : undefined);
    rows.size(this.width, (own ? ownRow.y - gap.item : this.height) - HEAD);
    rows.array = this._lines;
    note.showIf(!this._lines.length);
  }

  scrollToTop() {
    this._ui.list_rank.scrollTo(0);
  }

  /** Answers the row of the own line. */
  private makeRows(hasRewards: boolean): RankRow {
    const shape = [this.width, this.height, hasRewards, ...this.columns].join();
    if (this._own && shape === this._shape) return this._own;
    this._shape = shape;
    const width = this.width - BAR;
    const height = hasRewards ? ROW_WITH_REWARDS : ROW;
    const rewardWidth = this.columns.length ? REWARDS : width - PLACE_WIDTH;
    const rewards = hasRewards ? { title: '奖励', x: width - rewardWidth, width: rewardWidth } : undefined;
    const each = Math.floor(((rewards?.x ?? width) - PLACE_WIDTH) / this.columns.length);
    const columns = this.columns.map((title, i) => ({ title, x: PLACE_WIDTH + i * each, width: each }));
    this.showTitles([{ title: '排名', x: 0, width: PLACE_WIDTH }, ...columns, ...(rewards ? [rewards] : [])]);
    const makeRow = () => new RankRow(columns, rewards).size(width, height);
    this._ui.list_rank.makeCells(makeRow);
    this._own?.destroy();
    this._own = this.addChild(makeRow()).pos(0, this.height - height);
    this._own.name = 'row_own';
    return this._own;
  }

  private showTitles(columns: readonly RankColumn[]) {
    const { box_titles: titles } = this._ui;
    const look = {
      ...text.caption,
      color: color.bright,
      height: HEAD - gap.tight,
      align: 'center',
      valign: 'middle',
    } as const;
    titles.destroyChildren();
    for (const { title, x, width } of columns)
      titles.addChild(build(label({ ...look, text: title, x, width })));
  }
}

export const rankList = control<RankList, RankListProps>(RankList);
