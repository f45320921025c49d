/*
 * Lays out one row: a background, the player's line and two buttons at the right.
 */
import { box, image, view } from '../../kit/display/layout';
import { fontSize, gap } from '../theme';
import { mainButton, sideButton } from '../widgets/controls';
import { playerLine } from './PlayerLine';

const size = { width: 620, height: 86 } as const;
/**
 * Shared by both buttons: the right one takes up 14 + 96 = 110, so an offset of 118 leaves 8
 * between them.
 */
const answer = { width: 96, height: gap.thumb, labelSize: fontSize.body, centerY: 0 } as const;

/** Somebody who asks for something, and the two answers. */
export const RequestItemUI = view(
  'ui.modules.Team.RequestItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    playerLine({ name: 'player', x: 12, y: 11, width: 376 }),
    sideButton({ name: 'btn_refuse', label: '拒 绝', ...answer, right: 118 }),
    mainButton({ name: 'btn_agree', label: '同 意', ...answer, right: 14 }),
  ]),
);
