/*
 * Lays out the main page as three sections of equal height, each with a list of switches that
 * MainSetMediator fills by name.
 */
import { box, image, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { CommonSetItem } from '../cells/CommonSetItem';
import { foot, section, switchGrid, within } from './pageParts';

const HEIGHT = 168;
/**
 * Each top is the one before plus HEIGHT and a gap of 6: 168 + 6 = 174, then 348.
 */
const [INTERACTION, AUTO_FIGHT, SOUND] = [0, 174, 348];
/** A line of switches, in the middle of its section. */
const line = (y: number) => ({ cell: CommonSetItem, ...switchGrid, ...within(y + 32) });

export const SetMainUI = view(
  'ui.modules.Set.SetMainUI',
  box(pageSize, [
    image({ skin: 'Set/bannerMain.png' }),
    section('Set/title2.png', '开启后，他人发来的请求将被直接回绝', INTERACTION, HEIGHT),
    list({ name: 'list_interaction', ...line(INTERACTION) }),
    section('Set/title5.png', '拾取哪些物品，可在战斗设置中细选', AUTO_FIGHT, HEIGHT),
    list({ name: 'list_auto_fight', ...line(AUTO_FIGHT) }),
    section('Set/title1.png', '游戏切到后台时自动静音', SOUND, HEIGHT),
    list({ name: 'list_sound', ...line(SOUND) }),
    foot,
  ]),
);
