/*
 * Shows three bowls of fire, what it takes to light each, and the way to the map behind them.
 * Opening turns both buttons off and asks the server how many fires burn; the answer reaches
 * refresh through FIRE_BOSS_INFO, and pictures, flames and buttons all follow from that one count.
 * Lighting a fire ends in the same event, with true as its argument, so that the newest fire can
 * flare up.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, button, dialog, image, label, list, richText } from '../../kit/display/layout';
import { reachedColor } from '../../ui/activity/SubRow';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { fontSize, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { currencyOf } from '../../ui/widgets/currency';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FIRES } from './tables';
import { FIRE_BOSS } from './terms';

const TEXT_FIRE = 3423;
const TIP_TOO_FEW_SEEDS = 543;
const TIP_RULES = 547;

const { top, side, bottom } = dialogInset;
/**
 * Width between the side insets; the scenery, the columns of terms and the dialog itself follow
 * from it. The columns' width takes off two gaps, as many as lie between three columns, so another
 * number of fires would need another factor there.
 */
const INNER = 696;
const scenery = { x: side, y: top, width: INNER, height: 320 } as const;
const bowl = { width: 190, height: 210 } as const;
/** The middle of a flame within its bowl's picture. */
const flame = { x: 95, y: 62 } as const;
/** Each fire's terms stand below its bowl. */
const terms = { width: (INNER - 2 * gap.item) / FIRES, height: 104 } as const;

/**
 * Places a bowl in the middle of its column: place * (width + gap) finds the column's left edge,
 * and half the difference of the widths centres the picture in it. The const type parameter keeps
 * the name as a literal type for the view.
 */
const fire = <const N extends string>(name: N, place: number) =>
  image({
    name,
    skin: 'FireBoss/Flame01.png',
    x: side + place * (terms.width + gap.item) + (terms.width - bowl.width) / 2,
    y: top + 56,
    ...bowl,
  });

/**
 * The scenery comes before the texts and bowls that lie over it. The list below uses the same cell
 * width and gap as fire(), which keeps each text under its bowl; change them together.
 */
export const FireBossUI = dialog(
  'ui.modules.FireBoss.FireBossUI',
  box({ width: INNER + 2 * side, height: 590 }, [
    dialogFrame('FireBoss/title.png'),
    image({ skin: 'bigImage/FireBoss/Bg1.jpg', ...scenery }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: side + gap.edge, y: top + gap.edge }),
    label({
      name: 'lb_text',
      ...text.overlay,
      fontSize: fontSize.body,
      text: '圣火禁地魔王凶残无比，击杀必定掉落稀有道具攻击骰子，勇士加油',
      x: side,
      y: top + scenery.height - 42,
      width: INNER,
      align: 'center',
    }),
    label({
      name: 'lb_level',
      ...text.overlay,
      fontSize: fontSize.body,
      x: side,
      y: top + gap.edge,
      width: INNER - gap.edge,
      align: 'right',
    }),
    fire('img_fire0', 0),
    fire('img_fire1', 1),
    fire('img_fire2', 2),
    list({
      name: 'list_text',
      cell: box(terms, [
        image({ skin: 'Common/row.png', ...terms }),
        richText({ name: 'htm_text', ...text.body, ...terms, y: 10, align: 'center', leading: 6 }),
      ]),
      x: side,
      y: top + scenery.height + gap.item,
      width: INNER,
      height: terms.height,
      repeatX: FIRES,
      spaceX: gap.item,
      selectEnable: false,
    }),
    sideButton({ name: 'btn_fire', singleClick: true, label: '点亮圣火', centerX: -110, bottom }),
    mainButton({ name: 'btn_combat', label: '挑战禁地', centerX: 110, bottom }),
  ]),
);

/** Three fires are lit one after another; then the forbidden ground is open. */
export class FireBossModule extends UIBase<InstanceType<typeof FireBossUI>> {
  override get canBack() {
    return false;
  }

  protected override initMdr() {
    const ui = (this._view = new FireBossUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    // Places count from 0 but the fires' ids from 1, so place 0 shows the terms of fire 1.
    ui.list_text.renderHandler = ({ htm_text }, index) => (htm_text.html = termsOf(index + 1));
    ui.btn_fire.on('click', this, light);
    ui.btn_combat.on('click', this, () =>
      SceneProxy.instance.sendSwitchMapFree(Global.model.npcEnter.fireBossConfig.transferId ?? '', FIRE_BOSS),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.FIRE_BOSS_INFO, this.refresh);
  }

  protected override opened() {
    const ui = this._view;
    // The list needs just the number of entries; the handler goes by the place and ignores the
    // values.
    ui.list_text.array = Array.from({ length: FIRES }, (_, i) => i);
    // Both stay off until the answer arrives, since the count in the model may be left from an
    // earlier opening.
    ui.btn_fire.disabled = ui.btn_combat.disabled = true;
    this.showLevel();
    this.inquire(() => Global.model.npcEnterProxy.fireBossInfoRqst());
  }

  /** Seeds are dear, and nobody is too young to buy them. */
  private showLevel() {
    const { lb_level } = this._view;
    const { npcEnter, scene, tabBase, user } = Global.model;
    // The limit is found in two steps: the configured id leads to a transfer, and its mapID to the
    // map's limitLevel. If either is missing the level is 0 and the label stays empty. This is a
    // notice and switches no button.
    const transfer = scene.transferData[npcEnter.fireBossConfig.transferId ?? ''];
    const level = tabBase.tbMapPublicData[transfer?.mapID]?.limitLevel ?? 0;
    lb_level.text = level ? `挑战需达到${user.getRoleLvStrByLv(level)}` : '';
    lb_level.color = reachedColor(user.lv >= level);
  }

  /**
   * Draws everything from the count. With lit = 2, places 0 and 1 get picture 2 and place 2 gets
   * picture 1. Below FIRES just the lighting button works, and from FIRES on just the challenge.
   */
  private refresh(isJustLit: boolean) {
    const ui = this._view;
    const lit = Global.model.npcEnter.fireBossFireCount;
    ui.btn_fire.disabled = lit >= FIRES;
    ui.btn_combat.disabled = lit < FIRES;
    [ui.img_fire0, ui.img_fire1, ui.img_fire2].forEach((fire, i) => {
      fire.skin = `FireBoss/Flame0${i < lit ? 2 : 1}.png`;
      // Removes a loop that may still run from an earlier drawing, in case the count has fallen.
      // The return ends this place's turn, not the whole loop.
      if (i >= lit) return this.removeEffect('fire_again', 0, fire);
      // Kept as a function because it serves twice: as the step after the flare, and directly for
      // fires that burn already.
      const burn = () => void this.playEffect(fire, 'fire_again', flame.x, flame.y, { loop: true });
      // Just the newest fire, at place lit - 1, flares up first and passes into the loop when that
      // effect completes. With lit = 3 that is place 2, while 0 and 1 go straight to the loop.
      if (isJustLit && i === lit - 1)
        this.playEffect(fire, 'fire_light', flame.x, flame.y, { loop: false, onComplete: burn });
      else burn();
    });
  }
}

/**
 * Words a fire's terms from its row: id, rate, and the count and name of the item it takes. An id
 * without a row gives an empty text, and an unknown item leaves its name blank.
 */
function termsOf(fireId: number): string {
  const { npcEnter, props } = Global.model;
  const row = npcEnter.fireBossVos[fireId];
  if (!row) return '';
  // Reads the first pair of the cost and ignores others. A row must have at least one pair, or the
  // destructuring throws.
  const [[itemId, count]] = row.consumeParam;
  return Lang.get(TEXT_FIRE, row.id, row.rate, count, props.getPropVoByID(itemId)?.name ?? '');
}

/**
 * Asks the server to light the next fire. Its id is the count plus one: with 1 burning, row 2
 * gives the price. When all burn there is no such row, and nothing happens.
 */
function light() {
  const { npcEnter, npcEnterProxy, tips } = Global.model;
  const row = npcEnter.fireBossVos[npcEnter.fireBossFireCount + 1];
  if (!row) return;
  const [[itemId, count]] = row.consumeParam;
  const seeds = currencyOf(itemId);
  // Having just enough suffices. Neither seeds nor count change here; the count rises when the
  // server confirms. With too few seeds no request goes out, and the player is told instead.
  if (seeds.held >= Number(count)) return npcEnterProxy.fireBossActiveRqst();
  tips.showTip(TIP_TOO_FEW_SEEDS);
  seeds.tellShort(Number(count));
}
