/*
 * Lays out the map corner: a map plate with two centred lines of text, three buttons in a row
 * beneath it and a fourth under the first. MainMapPhoneMediator reaches the nodes by the names
 * given here.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { color, fontSize, text } from '../../../ui/theme';

const words = { ...text.overlay, x: 46, width: 128, align: 'center' } as const;
/** As far apart as the box allows: between them a thumb is divided. */
const round = (column: number, y = 60) => ({ x: 1 + column * 64, y, width: 54, height: 54 });

/**
 * The columns begin at x 1, 65 and 129, which leaves 10 between buttons 54 wide. The row ends at y
 * 114, so the fourth button at 122 stands 8 below it.
 */
export const MainMapUI = view(
  'ui.main.MainOnPhone.MainMapUI',
  box({ ...mainPlaces.map, mouseThrough: true }, [
    image({ name: 'img_map', skin: 'NewGameMain/dituxinxi.png', x: 2, y: 2, width: 180, height: 56 }),
    image({ skin: 'NewGameMain/biao_ditu.png', x: 10, y: 10 }),
    label({ name: 'label_name', ...words, y: 8, fontSize: fontSize.body, color: color.bright }),
    label({ name: 'lb_pos', ...words, y: 32, fontSize: fontSize.small, color: color.caption }),
    box({ name: 'box_buttons', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }, [
      button({ name: 'btn_rank', skin: 'NewGameMain/bang.png', ...round(0) }),
      button({ name: 'btn_friend', skin: 'NewGameMain/haoyou.png', ...round(1) }),
      button({ name: 'btn_set', skin: 'NewGameMain/sz.png', ...round(2) }),
      image({ name: 'btn_goldRecovery', skin: 'NewGameMain/zuanshi.png', ...round(0, 122) }),
    ]),
  ]),
);
