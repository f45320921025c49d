/*
 * Lays out the small opening dialog: rays at the back, then either `box_one` with a single picture
 * or `list_all` with several, and below them a band with a sentence made of three labels.
 * `SysOpenIconMediator` fills and places the named parts, and takes its scale from `SEEN`.
 */
import { box, dialog, image, label, list } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';
import { OpenedIcon } from './OpenedIcon';

const WIDTH = 424;
/** From its title to its band. */
export const SEEN = { top: -14, bottom: 324 } as const;
/**
 * The anchor of one half puts the centre of a picture at (212, 172) whatever its size; a `y` given
 * after the spread moves it up or down only.
 */
export const middle = { x: WIDTH / 2, y: 172, anchorX: 0.5, anchorY: 0.5 };
/**
 * It has no x: the middle label varies in width, so the three are lined up when the text is known.
 */
const line = { ...text.overlay, fontSize: fontSize.title, color: color.text, y: 285 };

export const SysOpen1UI = dialog(
  'ui.modules.sysopen.SysOpen1UI',
  box({ width: WIDTH, height: 375, mouseThrough: true }, [
    image({ name: 'img_rays', skin: 'SysOpen/rays.png', ...middle }),
    box({ name: 'box_one', width: WIDTH }, [
      image({ skin: 'SysOpen/setting.png', ...middle }),
      image({ name: 'mcImage', ...middle, y: middle.y + 4 }),
      image({ name: 'mcName', ...middle, y: 244 }),
    ]),
    image({ skin: 'SysOpen/biaoti01.png', centerX: 0, y: SEEN.top }),
    list({
      name: 'list_all',
      cell: OpenedIcon,
      mouseEnabled: false,
    }),
    image({ skin: 'SysOpen/band.png', centerX: 0, y: 278, width: WIDTH }),
    label({ name: 'lb_before', ...line, text: '恭喜您开启 ' }),
    label({ name: 'lb_name', ...line, color: color.gold, bold: true }),
    label({ name: 'lb_after', ...line, text: ' 功能' }),
    box({ name: 'hint', width: WIDTH, y: 342 }, [
      image({ skin: 'Common/line.png', x: 20, y: 4, width: 90 }),
      label({ ...text.overlay, text: '点击界面以外区域关闭', centerX: 0 }),
      image({ skin: 'Common/line.png', right: 20, y: 4, width: 90 }),
    ]),
  ]),
);
