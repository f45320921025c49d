/*
 * Draws one row of the reward prompt: an icon, a description and a link that leads to where the
 * thing is done. The list hands each cell its table row through dataSource, which keeps the link's
 * id for a later click.
 */
import { Global } from '../../../core/Global';
import { box, image, label, richText, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import type { RewardPromptVo } from '../tables';

export const PROMPT_ROW = { width: 258, height: 56 } as const;
/**
 * The description ends at 58 + 140 = 198, just where the link begins: 258 - 60.
 */
const small = { ...text.body, fontSize: fontSize.small } as const;

const RewardPromptRenderUI = view(
  'ui.modules.rewardPrompt.RewardPromptRenderUI',
  box(PROMPT_ROW, [
    image({ name: 'icon', x: gap.tight, y: 3, width: 50, height: 50 }),
    richText({ name: 'des', ...small, x: 58, centerY: 0, width: 140, align: 'center' }),
    label({
      name: 'linkBtn',
      ...small,
      text: '前往',
      color: color.enough,
      underline: true,
      align: 'center',
      valign: 'middle',
      right: 0,
      width: 60,
      height: PROMPT_ROW.height,
    }),
  ]),
);

export class RewardPromptRender extends RewardPromptRenderUI {
  private _linkId = 0;

  constructor() {
    super();
    this.linkBtn.on('click', this, this.linkEvent);
  }

  set dataSource(row: RewardPromptVo | undefined) {
    // Without a row the cell keeps its former content and link.
    if (!row) return;
    this._linkId = row.linkID;
    this.icon.skin = `${Global.sysIcon}${row.icon}.png`;
    this.des.html = row.des;
  }

  linkEvent() {
    Global.model.assist.toLink(this._linkId);
  }
}
