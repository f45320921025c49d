/*
 * Fills one row of the buff window from the models each time `show` runs, then sizes the row to
 * its text.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { gap } from '../../ui/theme';
import { BuffWorldLvItemUI, LINE_HEIGHT } from './BuffUI';
import { worldBonus } from './tables';

const TEXT_WORLD_LEVEL = 3832;

/** How far the player lags behind the world's level, and what that brings him. */
export class BuffWorldLvItem extends BuffWorldLvItemUI {
  show(): this {
    const { buffDisplay, user } = Global.model;
    const { worldLv, worldLvVos } = buffDisplay;
    const lag = worldLv - user.lv;
    // A `bfb` of 1250 reads "12.50%"; a lag outside the table gives "0.00%".
    const bonus = `${(worldBonus(worldLvVos, lag) / 100).toFixed(2)}%`;
    this.html.html = Lang.get(TEXT_WORLD_LEVEL, worldLv, lag, bonus);
    // Needs the text set first, since its height decides the row's.
    this.height = this.img_line.height = Math.max(LINE_HEIGHT, this.html.y + this.html.height + gap.item);
    return this;
  }
}
