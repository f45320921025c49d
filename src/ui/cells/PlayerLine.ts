/*
 * Draws a player as a line of a list, for rows that supply a `LinePlayer`. The nodes are built
 * once with the instance, and `show` overwrites them on every call, so one line can serve
 * different players in turn. Whatever a former player left behind, such as platform icons,
 * greyness or the dot, is therefore reset there too. `playerLine` makes the class usable inside
 * layouts.
 */
import type { PlatformInfo } from '#proto/platform';
import { Global } from '../../core/Global';
import { formatOfflineDate } from '../../core/helpers/formatOfflineDate';
import { getPlatformIcon } from '../../core/helpers/shortcuts';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import { box, build, control, image, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { HongdianManager } from '../hongdian/HongdianManager';
import { color, fontSize, gap, text } from '../theme';

const TEXT_ONLINE = 3126;
const HEAD = 64;
const TEXT_X = HEAD + 12;
export interface LinePlayer {
  readonly name: string;
  readonly sex: number;
  readonly lv: number;
  readonly familyname?: string;
  /** Absent: the line says nothing of it. */
  readonly online?: boolean;
  /**
   * On the same clock as `Global.serverTime`, from which it is subtracted to get how long he has
   * been away.
   */
  readonly offlineTime?: number;
  readonly platformInfo?: PlatformInfo;
}

/** A player in a row of a list: head and name, below it level and guild, and on the right whether he is there. */
export class PlayerLine extends Node {
  private readonly _ui = this.addChild(
    build(
      box({ name: 'box_info', left: 0, right: 0, height: HEAD }, [
        box({ name: 'box_head', width: HEAD, height: HEAD }, [
          image({ name: 'img_head', x: 4, y: 4, width: HEAD - 8, height: HEAD - 8 }),
          image({ skin: 'Common/headRing.png' }),
        ]),
        box({ name: 'box_platform', x: TEXT_X, y: 17 }),
        label({ name: 'lb_name', ...text.value, fontSize: fontSize.heading, y: 5 }),
        label({ name: 'lb_lv', ...text.body, x: TEXT_X, y: 38 }),
        label({ name: 'lb_family', ...text.caption, y: 38 }),
        label({ name: 'lb_online', ...text.hint, right: 0, y: 9 }),
      ]),
    ),
  );

  constructor() {
    super();
    this.height = HEAD;
  }

  /** `hasNews` puts a dot on the head. */
  show(
    { name, sex, lv, familyname = '', online, offlineTime = 0, platformInfo }: LinePlayer,
    hasNews = false,
  ) {
    const { user } = Global.model;
    const { _ui: ui } = this;
    ui.img_head.skin = user.getroleicon(sex);
    // Without this, the icons of the player shown before would pile up under the new ones.
    ui.box_platform.removeChildren();
    // The name begins at 76, shifted by what `addPlatformIcons` returns for the icons before it.
    ui.lb_name.x = TEXT_X + ViewTools.addPlatformIcons(ui.box_platform, getPlatformIcon(platformInfo));
    ui.lb_name.text = name;
    ui.lb_lv.text = user.getRoleLvStrByLv(lv);
    // Reads the width of the level's label, so the level text has to be set first.
    ui.lb_family.x = TEXT_X + ui.lb_lv.width + gap.edge;
    ui.lb_family.text = familyname;
    // Compared with false on purpose: when `online` is absent the line stays in colour and the
    // label on the right is hidden.
    ui.gray = online === false;
    ui.lb_online.visible = online !== undefined;
    ui.lb_online.color = online ? color.enough : color.caption;
    // With `online` absent neither branch runs; the old text remains, but its label is invisible.
    if (online) ui.lb_online.text = Lang.get(TEXT_ONLINE);
    else if (ui.gray) ui.lb_online.text = formatOfflineDate(Global.serverTime - offlineTime);
    // Not on the head itself, which is gray while he is away.
    if (hasNews) HongdianManager.instance.showHongdian(this, 'GameMain/RedPoint02.png', 46, -2);
    else HongdianManager.instance.removeHongdian(this);
  }
}

export const playerLine = control<PlayerLine, NodeProps & { width: number }>(PlayerLine);
