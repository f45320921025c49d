import { box, image, label, list, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, text } from '../../ui/theme';

const { width, height } = mainPlaces.fightBack;

const MOST_HEADS = 5;
const cellWidth = width / MOST_HEADS;

const words = { ...text.overlay, width: cellWidth, align: 'center' } as const;

export const FightBackAlertUI = view(
  'ui.main.FightBackAlertUI',
  box({ width, height, mouseThrough: true }, [
    list({
      name: 'list',
      repeatX: MOST_HEADS,
      repeatY: 1,
      mouseThrough: true,
      cell: box({ width: cellWidth, height }, [
        image({ name: 'img_head', x: 5, y: 8, width: 48, height: 48 }),
        image({ skin: 'NewGameMain/foeRing.png', x: -3 }),
        image({ skin: 'NewGameMain/foeMark.png', x: 5 }),
        label({ name: 'lb_lv', ...words, y: 46, color: color.bright }),
        label({ name: 'lb_name', ...words, centerX: 0, color: color.short }),
      ]),
    }),
  ]),
);
