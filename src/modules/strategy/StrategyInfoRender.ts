/*
 * Fills a list cell with one row of advice and follows its link when the button is clicked. The
 * list hands rows in through `dataSource`; the setter keeps the row, and the click reads it from
 * there, so a reused cell acts on what it shows now. The level needed comes from the strategy
 * model for both the hint and the click.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { color } from '../../ui/theme';
import { UIManager } from '../../ui/UIManager';
import { StrategyInfoUI, words } from './StrategyInfoUI';
import { StrategyVo } from './tables';
import { STRATEGY } from './terms';

const TIP_NO_LINK = 21;
const TIP_LEVEL_FOR_ADVICE = 52;
const PICTURES = 'assets/ui/module/Strategy/';

/** One piece of advice, with the way there. */
export class StrategyInfoRender extends StrategyInfoUI {
  private _row: StrategyVo | undefined;

  constructor() {
    super();
    this.btn_enter.on('click', this, () => this._row && go(this._row));
  }

  get dataSource(): StrategyVo | undefined {
    return this._row;
  }
  set dataSource(row: StrategyVo | undefined) {
    this._row = row;
    this.visible = !!row;
    // An empty cell is only hidden; its old words and picture stay until the next row overwrites
    // them.
    if (!row) return;
    const { strategy, user } = Global.model;
    const hasPicture = row.id === StrategyVo.WITH_PICTURE;
    this.img_icon.skin = hasPicture ? `${PICTURES}img_${row.imgsrc}.png` : '';
    this.box_words.x = hasPicture ? words.besidePicture : words.alone;
    // The text always ends at 560: beside a picture it is 560 - 129 = 431 wide, alone 560 - 30 =
    // 530.
    this.html_desc.width = words.end - this.box_words.x;
    this.html_title.color = row.termType ? color.enough : color.bright;
    this.html_title.html = row.name;
    this.html_desc.html = row.task_word;
    const needLv = strategy.getNeedLv(row);
    this.lb_need.text = user.lv < needLv ? `${user.getRoleLvStrByLv(needLv)}开启` : '';
  }
}

/**
 * The level is checked before the link, so a player who is too low hears of the level even where
 * there is no link. A kind of link other than the two known ones does nothing.
 */
function go(row: StrategyVo) {
  const { assist, strategy, tips, user } = Global.model;
  const needLv = strategy.getNeedLv(row);
  if (user.lv < needLv) return tips.showTip(TIP_LEVEL_FOR_ADVICE, null, row.name, needLv);
  if (!row.task_trace_param) return tips.showTip(TIP_NO_LINK);
  const kind = row.task_trace.toLowerCase();
  if (kind !== GameEnum.OPEN && kind !== GameEnum.TRANSFER) return;
  const isFollowed = assist.exeLink(kind, row.task_trace_param.split(','));
  // Only a transfer that was carried out closes the window; after an `OPEN` link it is left as it
  // is.
  if (isFollowed && kind === GameEnum.TRANSFER) UIManager.hide(STRATEGY);
}
