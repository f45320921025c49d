/*
 * Lays out the reward prompt: a title, striped grounds, a note for an empty list, and the
 * scrolling list above them. It is built at its full four rows; RewardPromptModule then lowers it
 * with promptHeight and hides the stripes that are not needed.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { PROMPT_ROW, RewardPromptRender } from './RewardPromptRender';

const HEAD = 50;
/**
 * With rows of 56, no entries and one both give 50 + 56 + gap.edge, and nine give 50 + 224 +
 * gap.edge.
 */
const ROWS = [0, 1, 2, 3];
const rows = { x: gap.item, y: HEAD, width: PROMPT_ROW.width, height: ROWS.length * PROMPT_ROW.height };

/** As high as so many rows need; the rest scroll, and the note of an empty list takes the room of one. */
export const promptHeight = (count: number) =>
  HEAD + Math.min(Math.max(count, 1), ROWS.length) * PROMPT_ROW.height + gap.edge;

/**
 * Rows 0 and 2 get listBg01, rows 1 and 3 listBg02.
 */
const stripe = (row: number) =>
  image({ skin: `rewardPrompt/listBg0${(row % 2) + 1}.png`, ...PROMPT_ROW, y: row * PROMPT_ROW.height });

export const RewardPromptUI = view(
  'ui.modules.rewardPrompt.RewardPromptUI',
  box({ width: rows.width + 2 * gap.item, height: promptHeight(ROWS.length), mouseEnabled: true }, [
    image({ skin: 'rewardPrompt/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: 'rewardPrompt/titleFont.png', centerX: 0, y: gap.item }),
    box({ name: 'box_stripes', ...rows }, ROWS.map(stripe)),
    label({ name: 'lb_empty', ...text.hint, text: '暂时没有待办之事', centerX: 0, y: HEAD + gap.edge }),
    list({ name: 'list', cell: RewardPromptRender, ...rows }),
  ]),
);
