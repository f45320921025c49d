/*
 * Lays out the hall's page of material dungeons: a sideways list of cards, arrows at both edges
 * and a bar below with the sweep button. The cards draw themselves, while MaterialCopyMediator
 * fills the list and handles the arrows, the link and the button.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { MaterialDifficSelectItemRender } from './MaterialDifficSelectItemRender';
import { card } from './MaterialDifficSelectItemUI';

/**
 * Sets the list's width, 4 * 262 = 1048, and also the mediator's limit for the arrows, so the two
 * stay in step.
 */
export const CARDS_IN_VIEW = 4;
/**
 * The cards are 512 high, so a bar at 520 leaves 8 between them.
 */
const foot = { y: 520, width: pageSize.width, height: 60 } as const;
const arrow = { y: 96, width: 46, height: 56 } as const;

export const MaterialCopyUI = view(
  'ui.modules.CopyHall.MaterialCopyUI',
  box(pageSize, [
    list({
      name: 'list_copy',
      cell: MaterialDifficSelectItemRender,
      width: card.width * CARDS_IN_VIEW,
      height: card.height,
      sideways: true,
      repeatY: 1,
      elastic: 80,
      selectEnable: false,
    }),
    button({ name: 'btn_left', skin: 'Common/btn_left.png', ...arrow, x: -4 }),
    button({ name: 'btn_right', skin: 'Common/btn_right.png', ...arrow, right: -4 }),
    box(foot, [
      image({ skin: 'Common/row.png', width: foot.width, height: foot.height }),
      label({ ...text.caption, text: '挑战次数每日恢复。', x: gap.wide, centerY: 0 }),
      label({
        name: 'lal_go',
        ...text.body,
        color: color.link,
        underline: true,
        text: '开通特权即可扫荡',
        right: 196,
        height: foot.height,
        valign: 'middle',
        mouseEnabled: true,
      }),
      mainButton({ name: 'btn_sweep', label: '扫 荡', right: gap.edge, centerY: 0, height: 48 }),
    ]),
  ]),
);
