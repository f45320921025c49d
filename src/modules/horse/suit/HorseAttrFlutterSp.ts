/*
 * Shows the level and the attribute gains of a suit node as lines that rise one after another and
 * then fade together. Each opening stops the running tweens, puts the nodes back to their starting
 * places and plans the whole course at once with delays. The last tween hides the window. Line
 * nodes are kept in _lines and reused, so an opening builds only those still lacking.
 */
import type { SC1179_HorseSuitAttrInfo } from '#proto/horse';
import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { Global } from '../../../core/Global';
import { box, build, fontClip, image, label, view } from '../../../kit/display/layout';
import { Tween } from '../../../kit/time/Tween';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { lineup } from '../../../ui/widgets/Lineup';
import { suitBuffs } from '../terms';

const PLACE = { fromRight: 248, y: 590 };
/**
 * Used for two ways: the heading and the lines rise by it within the view, and at the end the view
 * itself does.
 */
const RISE = 200;
const LINE = 40;
// Milliseconds
const STEP = 100;
const STAY = 1000;
const FADE = 800;

const HorseAttrFlutterUI = view(
  'ui.modules.Horse.HorseAttrFlutterUI',
  box({ width: 255, height: 35, mouseEnabled: false }, [
    lineup({ name: 'sp' }, [
      fontClip({ name: 'lv', skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 1 }),
      image({ name: 'suffix', skin: 'CombatText/horseSuit.png' }),
    ]),
  ]),
);

const gain = { ...text.title, fontSize: fontSize.heading, color: color.enough } as const;
/** The band keeps it legible over the dialog's own texts. */
const line = box({ width: 220, height: 29 }, [
  image({ skin: 'Common/band.png', x: -gap.wide, y: -4, width: 256, height: LINE - 4 }),
  label({ name: 'attrName', ...gain }),
  label({ name: 'attrNum', ...gain, x: 100 }),
]);
const makeLine = () => build(line);

/** What a new suit node gives, rising line by line. A newer one starts it over. */
export class HorseAttrFlutterSp extends UIBase<
  InstanceType<typeof HorseAttrFlutterUI>,
  Pick<SC1179_HorseSuitAttrInfo, 'level' | 'params'>
> {
  /**
   * The atlas of the heading's suffix image.
   */
  protected override _loadAssets = [`${UiModel.UI_PATH}CombatText.atlas`];
  private readonly _lines: ReturnType<typeof makeLine>[] = [];

  /** Above the suit's dialog, which is still open. */
  constructor() {
    super(layers.layTipContainer);
  }

  override get mdrName() {
    return 'HorseAttrFlutter';
  }

  protected override initMdr() {
    this._view = new HorseAttrFlutterUI();
    // When the view leaves the display early, its tweens must end too, or the last one would still
    // call hide.
    this._view.on('undisplay', this, this.stop);
  }

  protected override opened({ level, params }: this['takes']) {
    const { _view: ui, _lines: lines } = this;
    const model = AttributeModel.instance;
    const buff = Global.model.buffConfig.getBufferPropertyProxy(suitBuffs.attributes);
    // Names beyond the number of values are cut off. If the buff is unknown there are no lines,
    // and the heading rises alone.
    const keys = buff?.effectFirstMagicParam.split(';').slice(0, params.length) ?? [];
    // Must come before the new values are set: a tween left from the previous showing would
    // overwrite them, and its end would hide the new one.
    this.stop();
    LayoutManager.add(ui, 2, 0, -PLACE.fromRight, PLACE.y);
    ui.alpha = 1;
    ui.lv.value = level;
    ui.sp.y = 0;
    Tween.to(ui.sp, { y: -RISE }, STEP);
    while (lines.length < keys.length) lines.push(ui.addChild(makeLine()));
    // An earlier showing may have had more lines; those not used this time stay invisible.
    for (const one of lines) one.alpha = 0;
    keys.forEach((key, i) => {
      // The first line starts at y 40 after 100 ms and rises to -160, the second at 80 after 200
      // ms and rises to -120, so the spacing of 40 is kept.
      const one = lines[i].pos(0, (i + 1) * LINE);
      one.attrName.text = model.getAttName(key);
      one.attrNum.text = `+${model.getAttValueByType(key, params[i])}`;
      Tween.to(one, { y: one.y - RISE, alpha: 1 }, STEP, { delay: (i + 1) * STEP });
    });
    // The last line arrives after (keys + 1) steps, and the stay counts from there. With three
    // keys the fade begins at 400 + 1000 = 1400 ms and ends at 2200.
    const delay = (keys.length + 1) * STEP + STAY;
    Tween.to(ui, { y: PLACE.y - RISE, alpha: 0 }, FADE, { delay, onComplete: () => this.hide() });
  }

  private stop() {
    // The view, the heading and the lines carry tweens of their own, so each node has to be
    // stopped by itself.
    for (const node of [this._view, this._view.sp, ...this._lines]) Tween.stopAll(node);
  }
}
