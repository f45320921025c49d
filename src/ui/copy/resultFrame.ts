// Pieces of the result windows' layouts. Their pictures are files of their own, so they need no atlas.
import { box, image, label } from '../../kit/display/layout';
import { color, gap, text } from '../theme';

export const resultSize = { width: 720, height: 480 } as const;
/** What a result tells stands between the frame's title and its buttons, which stand `buttons` above the lower edge. */
export const resultInset = { top: 176, side: 48, buttons: 58 } as const;

export const resultLooks = {
  won: { ground: 'bigImage/CopySettle/wonGround.png', title: 'bigImage/CopySettle/won.png' },
  lost: { ground: 'bigImage/CopySettle/lostGround.png', title: 'bigImage/CopySettle/lost.png' },
} as const;

/** The ground (`img_bg`), the title (`img_title`), and at the foot the seconds left (`lb_CountDown`). */
export const resultFrame = (look: keyof typeof resultLooks) =>
  box({ ...resultSize }, [
    image({ name: 'img_bg', skin: resultLooks[look].ground, ...resultSize }),
    image({ name: 'img_title', skin: resultLooks[look].title, centerX: 0, y: 0, width: 520, height: 180 }),
    label({
      name: 'lb_closing',
      ...text.caption,
      text: '自动退出倒计时：',
      right: resultSize.width / 2 - 44,
      bottom: gap.wide,
    }),
    label({
      name: 'lb_CountDown',
      ...text.body,
      color: color.urgent,
      x: resultSize.width / 2 + 52,
      bottom: gap.wide,
    }),
  ]);

/** A heading between two lines: "获得奖励". */
export const resultHeading = (words: string, y: number = resultInset.top) =>
  box({ y, width: resultSize.width, height: 32 }, [
    image({ skin: 'Common/band.png', centerX: 0, width: 420, height: 32 }),
    label({ ...text.heading, text: words, y: 5, width: resultSize.width, align: 'center' }),
  ]);
