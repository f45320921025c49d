import { box, dialog, image, label } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';

const middle = { x: 212, y: 172, anchorX: 0.5, anchorY: 0.5 };
const line = { ...text.overlay, fontSize: fontSize.heading, color: color.text, y: 288 };

export const SysOpen1UI = dialog(
  'ui.modules.sysopen.SysOpen1UI',
  box({ width: 424, height: 375, mouseThrough: true }, [
    image({ name: 'img_rays', skin: 'SysOpen/rays.png', ...middle }),
    image({ skin: 'SysOpen/setting.png', ...middle }),
    image({ skin: 'SysOpen/biaoti01.png', centerX: 0, y: -14 }),
    image({ name: 'mcImage', ...middle, y: middle.y + 4 }),
    image({ name: 'mcName', ...middle, y: 244 }),
    image({ skin: 'SysOpen/band.png', centerX: 0, y: 278 }),
    label({ name: 'lb_before', ...line, text: '恭喜您开启 ' }),
    label({ name: 'lb_name', ...line, color: color.gold, bold: true }),
    label({ name: 'lb_after', ...line, text: ' 功能' }),
    box({ name: 'hint', width: 424, y: 342 }, [
      image({ skin: 'Common/line.png', x: 20, y: 4, width: 90 }),
      label({ ...text.overlay, text: '点击界面以外区域关闭', centerX: 0 }),
      image({ skin: 'Common/line.png', right: 20, y: 4, width: 90 }),
    ]),
  ]),
);
