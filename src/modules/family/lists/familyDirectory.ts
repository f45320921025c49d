// The list of all guilds and the details of the chosen one, for members and for those without a guild.
import type { FamilyInfo } from '#proto/family';
import { Global } from '../../../core/Global';
import type { Label } from '../../../kit/display/Label';
import { box, image, label, list } from '../../../kit/display/layout';
import { fontSize, gap, text } from '../../../ui/theme';
import { fitText } from '../../../ui/widgets/fitText';
import { columnTitles, fact, heading, noticeSheet, whole } from '../look';
import { conditionText } from '../terms';
import { familyColumns, familyRow } from './FamilyListItem1UI';
import { FamilyListRender } from './FamilyListRender';

/**
 * Width of the left part. The details start `gap.item` to the right of it, so changing it moves
 * them too.
 */
export const DIRECTORY_WIDTH = 708;
/**
 * `FamilyNoInUI` also gives this width to the box of its apply button, which keeps the button
 * centred under the details.
 */
export const DETAILS_WIDTH = 335;
/**
 * Height of the pennant with the guild's name. The notice begins below it and takes what remains:
 * at a height of 534 the sheet is 534 - 124 - 140 = 270 high, or 202 with a `foot` of 68. The
 * conditions are measured from the bottom instead, so their heading moves from 418 to 350.
 */
const CREST = 124;

/**
 * `rows` is the number of rows visible at once, not a limit on the guilds. Seven rows take 7 * 54
 * plus six gaps. The titles use the same `familyColumns` as the cells, and the extra 18 in width
 * is for the scroll bar.
 */
export const familyList = (rows: number) =>
  box({ x: gap.edge, y: 12 }, [
    columnTitles(familyColumns, { width: familyRow.width }),
    list({
      name: 'list_1',
      cell: FamilyListRender,
      rowKey: 'familyId',
      y: 38,
      width: familyRow.width + 18,
      height: rows * (familyRow.height + gap.tight) - gap.tight,
      repeatX: 1,
      spaceY: gap.tight,
      scrollBarSkin: 'Common/vscroll.png',
    }),
  ]);

/** `foot` stays free below the conditions. */
export const familyDetails = (height: number, foot: number) =>
  box({ name: 'box_familyInfo', x: DIRECTORY_WIDTH + gap.item, width: DETAILS_WIDTH, height }, [
    image({ skin: 'Common/panel.png', ...whole }),
    image({
      skin: 'Family/pennant.png',
      x: gap.item,
      y: gap.item,
      width: DETAILS_WIDTH - 2 * gap.item,
      height: CREST,
    }),
    label({
      name: 'lb_fmName',
      ...text.title,
      x: 124,
      y: gap.item,
      width: 192,
      height: CREST,
      align: 'center',
      valign: 'middle',
    }),
    noticeSheet('text_notice', CREST + gap.edge, DETAILS_WIDTH - 2 * gap.edge, height - foot - CREST - 140),
    heading('加入条件', height - foot - 116),
    fact('等级', 'lb_lv', height - foot - 78),
    fact('战力', 'lb_power', height - foot - 44),
  ]);

/**
 * Takes the four labels instead of a certain view, so any layout that contains `familyDetails` can
 * be passed. It doesn't move a scrolled notice back to its start; `FamilyListMediator` does that
 * afterwards.
 */
export function showDetails(
  ui: Record<'lb_fmName' | 'text_notice' | 'lb_lv' | 'lb_power', Label>,
  guild: FamilyInfo,
) {
  const { family, user } = Global.model;
  fitText(ui.lb_fmName, guild.familyname, fontSize.title);
  ui.text_notice.text = family.getFamilyNotice(guild.notice);
  // `conditionText` gets the raw demand and a way to format it, so level and power share its rule
  // and differ only in how a value is written.
  ui.lb_lv.text = conditionText(guild.applyLevel, (level) => user.getRoleLvStrByLv(level));
  ui.lb_power.text = conditionText(guild.applyZhandouli, (power) => family.convertPower(power));
}
