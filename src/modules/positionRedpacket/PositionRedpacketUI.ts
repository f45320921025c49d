import { box, button, dialog, image, label } from '../../kit/display/layout';
import { closeButton } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { lineup } from '../../ui/widgets/Lineup';
import { amountClip, grabList } from './packetParts';
import { packetSize } from './tables';

const centred = { width: packetSize.width, align: 'center' } as const;
const foot = { ...text.value, y: 514 } as const;

export const PositionRedpacketUI = dialog(
  'ui.modules.Daily.PositionRedpacketUI',
  box(packetSize, [
    image({ skin: 'PositionRedpacket/envelope.png', ...packetSize }),
    image({ name: 'img_head', centerX: 0, y: 26, width: 88, height: 88 }),
    label({ name: 'lb_name', ...text.heading, ...centred, y: 120 }),
    lineup({ name: 'box_poition', centerX: 0, y: 152 }, [
      label({ name: 'lb_title_position', ...text.body, text: '官职：' }),
      label({ name: 'lb_position', ...text.value }),
    ]),
    box({ name: 'box_robredpacket', ...packetSize, mouseThrough: true }, [
      label({ name: 'lb_text', ...text.title, ...centred, y: 248 }),
      button(
        { name: 'btn_rob', skin: 'PositionRedpacket/disc.png', centerX: 0, y: 320, width: 140, height: 140 },
        [image({ skin: 'PositionRedpacket/grab.png', centerX: 0, centerY: 0 })],
      ),
    ]),
    box({ name: 'box_record', ...packetSize, mouseThrough: true }, [
      box({ name: 'box_money', width: packetSize.width }, [amountClip(216)]),
      label({ name: 'lb_text3', ...text.title, ...centred, y: 228, text: '手慢了，红包已被抢光' }),
      image({ skin: 'Common/panel.png', left: 24, right: 24, y: 286, height: 216 }),
      grabList(294, 200),
    ]),
    label({ ...foot, ...text.body, text: '剩余红包：', x: 36 }),
    label({ name: 'lb_num', ...foot, x: 135 }),
    label({ ...foot, ...text.body, text: '今日次数：', x: 268 }),
    label({ name: 'lb_now', ...foot, x: 367 }),
    closeButton('btn_close'),
  ]),
);
