/*
 * Lays out a dungeon's card: picture and name on top, then level, next condition, rewards, entries
 * left and the button. MaterialDifficSelectItemRender extends it and fills it in.
 */
import { box, image, label, richText, view } from '../../kit/display/layout';
import { entriesLeft } from '../../ui/copy/EntriesLeft';
import { color, fontSize, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * Also used by the hall page to size its list. The background is 256 wide at x 3, so neighbouring
 * cards show a gap of 6.
 */
export const card = { width: 262, height: 512 } as const;
/**
 * Later keys win: the small size replaces that of text.body, and html_index puts the body size
 * back after the spread. box_go and html_grade overlap, so the renderer shows one at a time.
 */
const line = { ...text.body, fontSize: fontSize.small, width: card.width, align: 'center' } as const;

export const MaterialDifficSelectItemUI = view(
  'ui.modules.MaterialCopyTrack.MaterialDifficSelectItemUI',
  box(card, [
    image({ name: 'img_bg', skin: 'Common/panel.png', x: 3, width: 256, height: card.height }),
    image({ name: 'img_type', x: 9, y: 6, width: 244, height: 244 }),
    image({ name: 'img_name', centerX: 0, y: 192, width: 200, height: 52 }),
    richText({ name: 'html_index', ...line, fontSize: fontSize.body, y: 258 }),
    richText({ name: 'html_condition', ...line, color: color.faint, y: 282 }),
    image({ skin: 'CopyHall/RewardFont.png', centerX: 0, y: 304 }),
    rewardRow({ name: 'list_award', y: 334, width: card.width, columns: 3, height: 62 }),
    entriesLeft({ name: 'txtInfo', y: 400, width: card.width }),
    box({ name: 'box_go', y: 446, width: card.width, height: 52 }, [
      mainButton({ name: 'btn_go', label: '挑 战', centerX: 0 }),
    ]),
    label({
      name: 'html_grade',
      ...text.heading,
      color: color.short,
      y: 460,
      width: card.width,
      align: 'center',
    }),
  ]),
);
