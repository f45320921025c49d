/*
 * Lays out the welcome letter as one picture with fixed sentences and four labels for the player,
 * the guild, its leader and the date. Those four are empty here and get their texts from
 * `FamilyWelcomeMediator`.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';

const written = { ...text.ink, fontSize: fontSize.heading } as const;
/**
 * Spread order matters: the later `color` replaces the one from `written`, and `lb_familyName` in
 * turn replaces the size after spreading this.
 */
const named = { ...written, color: color.inkRed, bold: true } as const;

export const FamilyWelcomeUI = dialog(
  'ui.modules.Family.FamilyWelcomeUI',
  box({ width: 560, height: 440 }, [
    image({ skin: 'Family/welcome.png' }),
    label({ name: 'lb_name', ...named, x: 64, y: 112 }),
    label({ ...written, text: '阁下侠名远播，今日拜入', centerX: 0, y: 152 }),
    label({ name: 'lb_familyName', ...named, fontSize: fontSize.huge, centerX: 0, y: 186 }),
    label({ ...written, text: '自此同门同心，祸福与共。', centerX: 0, y: 242 }),
    label({ ...text.ink, text: '宗主', x: 290, y: 292 }),
    label({ name: 'lb_ownerName', ...text.ink, color: color.inkRed, x: 340, y: 292 }),
    label({ name: 'lb_time', ...text.ink, x: 290, y: 320 }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, bottom: 0 }),
  ]),
);
