/*
 * Lays out a row: background, player, job and the button for the menu.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { playerLine } from '../../ui/cells/PlayerLine';
import { text } from '../../ui/theme';

/**
 * Box and background share it, so the picture fills the whole row.
 */
const size = { width: 535, height: 86 } as const;

export const PeopleItemUI = view(
  'ui.modules.Friend.PeopleItemUI',
  box(size, [
    image({ name: 'img_row', skin: 'Common/row.png', ...size }),
    playerLine({ name: 'player', x: 12, y: 11, width: 440 }),
    label({ name: 'lb_profession', ...text.hint, right: 74, y: 50 }),
    button({ name: 'btn_chat', skin: 'Friend/btn_options.png', right: 14, centerY: 0 }),
  ]),
);
