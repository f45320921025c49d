import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';

const TEXT_OPENS_AT = 3433;
const DOT_FROM_RIGHT = 20;
const size = { width: 206, height: 104 } as const;

const ShenqiItemUI = view(
  'ui.modules.Shenqi.ShenqiItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size, visible: false }),
    image({ name: 'img_3', x: 8, y: 8, width: 88, height: 88 }),
    image({ name: 'img_name', x: 98, y: 16 }),
    label({
      name: 'img_has_active',
      text: '已激活',
      ...text.body,
      color: color.enough,
      x: 98,
      y: 62,
      visible: false,
    }),
    label({
      name: 'lb_viplevels',
      ...text.body,
      fontSize: fontSize.small,
      color: color.short,
      x: 98,
      y: 64,
    }),
  ]),
);

/** Its row is an artefact's id. */
export class ShenqiItemRender extends ShenqiItemUI {
  set dataSource(id: number | undefined) {
    const { shenqi } = Global.model;
    const artefact = id ? shenqi.getShenqiByID(id) : undefined;
    if (!artefact) return;
    const isOwned = shenqi.isActivate(artefact.id);
    const isMet = shenqi.meetsTerms(artefact);
    this.img_3.skin = `Shenqi/icon_${artefact.res_url}.png`;
    this.img_name.skin = `Shenqi/name2_${artefact.res_url}.png`;
    this.img_has_active.visible = isOwned;
    this.lb_viplevels.visible = !isOwned && !isMet;
    this.lb_viplevels.text = Lang.get(TEXT_OPENS_AT, artefact.activate_param);
    UIHelper.showBtnRedPoint(
      this,
      isMet && (!isOwned || shenqi.isClaimable(artefact.id)),
      this.width - DOT_FROM_RIGHT,
    );
  }
}
