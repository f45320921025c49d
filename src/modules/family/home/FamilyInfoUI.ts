/*
 * Arranges the guild page in two parts: on the left the gate with the name and a row of five hall
 * buttons, on the right a panel with facts, notice and two buttons. Texts come from the mediator,
 * including the label of `btn_upgrade`, which has none here.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { fact, heading, noticeSheet, subPage, whole } from '../look';

/** The painted gate, with the guild's name on its board. */
const GATE = 640;
/**
 * What the gate and one gap leave of the page's width.
 */
const PANEL = subPage.width - GATE - gap.item;
const ROW = gap.line + gap.tight;

/**
 * Places count from 0, 120 apart with 16 free between them. Place 4 ends at 28 + 480 + 104 = 612,
 * just inside the gate's 640, so a sixth would not fit.
 */
const hall = <const N extends string>(name: N, skin: string, place: number) =>
  button({ name, skin, x: 28 + place * 120, y: 412, width: 104, height: 112 });

/**
 * The name goes into the type, so the mediator can reach each pen as a typed field.
 */
const pen = <const N extends string>(name: N, x: number, y: number) =>
  button({ name, skin: 'Family/btn_pen.png', x, y, width: gap.thumb, height: gap.thumb });

export const FamilyInfoUI = view(
  'ui.modules.Family.FamilyInfoUI',
  box(subPage, [
    label({
      name: 'lb_fmName',
      ...text.title,
      x: GATE / 2 - 116,
      y: 146,
      width: 214,
      height: 52,
      align: 'center',
      valign: 'middle',
    }),
    pen('btn_editName', GATE / 2 + 108, 150),
    hall('btn_salary', 'Family/hallSalary.png', 0),
    hall('btn_hongbao', 'Family/hallPackets.png', 1),
    hall('btn_share', 'Family/hallShare.png', 2),
    hall('btn_shop', 'Family/hallShop.png', 3),
    hall('btn_fmEvent', 'Family/hallEvents.png', 4),
    box({ x: GATE + gap.item, width: PANEL, height: subPage.height }, [
      image({ skin: 'Common/panel.png', ...whole }),
      heading('宗门信息', 12),
      fact('宗主', 'lb_name', 50),
      fact('等级', 'lb_lv', 50 + ROW),
      fact('成员', 'lb_count', 50 + 2 * ROW),
      fact('资金', 'lb_weiwang', 50 + 3 * ROW),
      fact('总战力', 'lb_power', 50 + 4 * ROW),
      heading('宗门公告', 230),
      noticeSheet('lb_notice', 270, PANEL - 2 * gap.edge, 184),
      pen('btn_editNotice', PANEL - gap.edge - gap.thumb, 224),
      sideButton({
        name: 'btn_applyList',
        label: '申请管理',
        x: gap.wide,
        bottom: gap.edge,
      }),
      mainButton({ name: 'btn_upgrade', right: gap.wide, bottom: gap.edge }),
    ]),
  ]),
);
