import { box, image, label } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';

const small = { ...text.body, fontSize: fontSize.small, centerX: 0 } as const;

/** A hint of two lines at a button: what is up, and what to do. */
export const bubble = (news: string, advice: string) =>
  box({ width: 133, height: 65, mouseEnabled: false }, [
    image({ skin: 'bigImage/Buff/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ ...small, text: news, y: gap.item + 2 }),
    label({ ...small, text: advice, color: color.enough, bottom: gap.item + 2 }),
  ]);
