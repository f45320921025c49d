import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';

const line = { left: dialogInset.side, right: dialogInset.side, align: 'center', valign: 'middle' } as const;

export const ZemloqunUI = dialog(
  'ui.modules.Zemloqun.ZemloqunUI',
  box({ width: 380, height: 449 }, [
    dialogFrame('ZemloQun/title.png'),
    label({ ...text.heading, ...line, text: '加群结识江湖同道', y: dialogInset.top, height: 36 }),
    image({ skin: 'ZemloQun/code.png', centerX: 0, y: 96 }),
    label({ ...text.caption, ...line, text: '扫一扫二维码，加入群聊', y: 348, height: 28 }),
    label({
      name: 'lb_enter',
      ...text.heading,
      ...line,
      text: '点击加入Zemlo群',
      color: color.enough,
      underline: true,
      y: 376,
      height: gap.thumb,
    }),
  ]),
);
