/*
 * Lays out the trial page, the dialog for a reached VIP level and the badge box of the main
 * screen. There is no behaviour here: the mediators find the parts by their `name`, so renaming
 * one means changing its mediator too. Shared builders supply the common frames, and this code
 * adds the parts that belong to the trials.
 */
import { box, dialog, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { progressBox, taskHead, taskPage } from '../../ui/frame/taskPage';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { targetBoxLayout } from '../../ui/main/TargetBox';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { leavingNote } from '../../ui/widgets/leavingNote';

/**
 * The attribute table is centred in its panel: (240 - 200) / 2 = 20, and 12 + 20 = 32. The
 * progress box keeps `gap.wide` free on both sides of the task head, hence the doubled gap in its
 * width.
 */
export const LilianUI = view(
  'ui.modules.lilian.LilianUI',
  box(pageSize, [
    taskPage(),
    image({ skin: 'Common/panel.png', x: 12, y: 424, width: 240, height: 144 }),
    label({ name: 'lb_gives', ...text.value, color: color.gold, x: 12, y: 436, width: 240, align: 'center' }),
    attributeTable({ name: 'attributes', x: 32, y: 466, width: 200 }),
    label({ name: 'lb_hint', ...text.caption, right: gap.wide, y: 22, width: 480, align: 'right' }),
    progressBox({
      name: 'box_progress',
      x: taskHead.x + gap.wide,
      y: 58,
      width: taskHead.width - 2 * gap.wide,
    }),
  ]),
);

const { top, side, bottom } = dialogInset;

/**
 * The right-hand column begins at 220 and is 290 wide; the table of 220 is centred in it by (290 -
 * 220) / 2 = 35, which gives x 255.
 */
export const LilianTipUI = dialog(
  'ui.modules.lilian.LilianTipUI',
  box({ width: 560, height: 366 }, [
    dialogFrame('VipLiLian/tipTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 192 }),
    image({ skin: 'VipLiLian/crown.png', x: side + 6, y: top + 6 }),
    label({ name: 'lb_level', ...text.title, x: 220, y: top + 14, width: 290, align: 'center' }),
    image({ skin: 'Common/line.png', x: 220, y: top + 52, width: 290 }),
    attributeTable({ name: 'attributes', x: 255, y: top + 72, width: 220 }),
    label({
      name: 'lb_recycle',
      ...text.body,
      color: color.enough,
      x: 220,
      y: top + 152,
      width: 290,
      align: 'center',
    }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, bottom: bottom + 26 }),
    leavingNote({ width: 560, bottom }),
  ]),
);

export const MainVipTargetUI = view(
  'ui.main.MainOnPhone.MainVipTargetUI',
  targetBoxLayout(mainPlaces.vipTarget, 'assets/ui/sysIconMobile/lilian.png'),
);
