import type { SandCityPlayerData } from '#proto/sandcity';
import { TEXT_VACANT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, view } from '../../kit/display/layout';
import { fontSize, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';

const WIDTH = 200;
/** Of a holder whose vocation isn't told. */
const VOCATION = 1;

const OfficeSlotUI = view(
  'ui.modules.ShobakShow.OfficeSlotUI',
  box({ width: WIDTH, height: 330 }, [
    figureBox({ name: 'box_player', y: 40, width: WIDTH, height: 260 }),
    image({ name: 'img_none', skin: 'ShobakShow/vacant.png', centerX: 0, y: 96 }),
    image({ name: 'img_office', centerX: 0 }),
    label({
      name: 'lb_name',
      ...text.overlay,
      fontSize: fontSize.body,
      y: 302,
      width: WIDTH,
      align: 'center',
    }),
  ]),
);

/** An office of the guild that holds the castle. */
export class OfficeSlot extends OfficeSlotUI {
  show(holder: SandCityPlayerData | undefined) {
    this.img_none.visible = !holder;
    this.img_office.visible = !!holder;
    this.lb_name.text = holder?.name ?? Lang.get(TEXT_VACANT);
    if (holder) this.img_office.skin = `ShobakShow/title0${holder.pos}.png`;
    this.box_player.show(
      holder && Global.model.figures.ofPlayer({ ...holder, vocation: holder.vocation || VOCATION }),
    );
  }
}
