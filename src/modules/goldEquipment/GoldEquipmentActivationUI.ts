/*
 * Lays out the greeting dialog: a stage with a seal and a name picture, three lines of text on
 * bands, and a button above the leaving note. The page fills the lines and swaps the pictures by
 * type; those numbered 0 are what stands there before.
 */
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { leavingNote } from '../../ui/widgets/leavingNote';

const art = 'bigImage/GoldEquipmentActivation';

/**
 * The type parameter keeps the literal name, so the view has a typed field for each line. Rows are
 * 42 apart and 36 high, which leaves 6 between bands: row 2 starts at 366 + 84 = 450.
 */
const line = <const N extends string>(name: N, row: number) =>
  box({ centerX: 0, y: 366 + row * 42, width: 480, height: 36 }, [
    image({ skin: 'Common/band.png', width: 480, height: 36 }),
    label({ name, ...text.value, centerX: 0, centerY: 0 }),
  ]);

export const GoldEquipmentActivationUI = dialog(
  'ui.modules.GoldEquipmentActivation.GoldEquipmentActivationUI',
  box({ width: 582, height: 616 }, [
    dialogFrame(`${art}/Title2.png`),
    image({ skin: `${art}/stage.png`, centerX: 0, y: 50 }),
    image({ skin: 'GoldEquipment/seal.png', centerX: 0, y: 106, width: 210, height: 210 }),
    image({ name: 'img_gold', skin: `${art}/Font0.png`, centerX: 0, y: 60 }),
    box({ centerX: 0, y: 308, width: 110, height: 42, mouseEnabled: false }, [
      button({ name: 'btn_gold', skin: 'GameMain/GoldBodyBtn0.png', selected: true }),
    ]),
    line('lb_text01', 0),
    line('lb_text02', 1),
    line('lb_text03', 2),
    mainButton({ name: 'btn_go', label: '前往查看', centerX: 0, bottom: dialogInset.bottom + 26 }),
    leavingNote({ width: 582, bottom: dialogInset.bottom }),
  ]),
);
