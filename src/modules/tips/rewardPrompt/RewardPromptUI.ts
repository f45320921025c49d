import { box, image, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { PROMPT_ROW, RewardPromptRender } from './RewardPromptRender';

const HEAD = 50;
const ROWS = [0, 1, 2, 3];
const rows = { x: gap.item, y: HEAD, width: PROMPT_ROW.width, height: ROWS.length * PROMPT_ROW.height };

const stripe = (row: number) =>
  image({ skin: `rewardPrompt/listBg0${(row % 2) + 1}.png`, ...PROMPT_ROW, y: row * PROMPT_ROW.height });

export const RewardPromptUI = view(
  'ui.modules.rewardPrompt.RewardPromptUI',
  box({ width: rows.width + 2 * gap.item, height: HEAD + rows.height + gap.edge, mouseEnabled: true }, [
    image({ skin: 'rewardPrompt/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: 'rewardPrompt/titleFont.png', centerX: 0, y: gap.item }),
    box(rows, ROWS.map(stripe)),
    label({ name: 'lb_empty', ...text.hint, text: '暂时没有待办之事', centerX: 0, y: HEAD + 76 }),
    list({ name: 'list', cell: RewardPromptRender, ...rows }),
  ]),
);
