import { Global } from '../../core/Global';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { color, text } from '../theme';
import { PropsView } from './PropsView';

const WIDTH = 150;

const ShowpieceUI = view(
  'ui.ShowpieceUI',
  box({ width: WIDTH, height: 150 }, [
    image({ name: 'img_halo', skin: 'Common/halo.png', y: -12, blend: 'add', alpha: 0.55 }),
    embed(PropsView, { name: 'prop', x: 33, y: 21, scale: 1.36 }),
    label({ name: 'lb_name', ...text.value, bold: true, y: 118, width: WIDTH, align: 'center' }),
  ]),
);

/** The one item that a card or a dialog is about: large, in the light of its quality, with its name below. */
export class Showpiece extends ShowpieceUI {
  constructor() {
    super();
    this.prop.hasName = false;
  }

  show(itemId: string, count = 0) {
    const template = Global.model.props.getPropVoByID(itemId);
    const tone = template?.color ?? color.text;
    this.prop.dataSource = template;
    this.prop.num = count;
    this.lb_name.text = template?.name ?? '';
    this.lb_name.color = tone;
    this.img_halo.tint = parseInt(tone.slice(1), 16);
  }
}
