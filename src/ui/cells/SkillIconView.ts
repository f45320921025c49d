import type { PointerInput } from '../../kit/display/Node';
import { AppModule } from '../AppModule';
import type { UIBase, WindowClass } from '../UIBase';
import { PropsBaseUI } from './PropsBaseUI';
import { skillPicture, type skillTemplate } from './SkillIcon';

type Skill = ReturnType<typeof skillTemplate>;
type TipClass = WindowClass<UIBase> &
  WindowClass<{ show(place: readonly [x: number, y: number, skill: string | number]): void } & UIBase>;

/** A skill in an item's cell. While the pointer rests on it, the skill's description shows there. */
export class SkillIconView extends PropsBaseUI {
  /** The window with the description; the combat code sets it. It shows with [x, y, skill id]. */
  static tipType: TipClass | undefined;
  private _skill: Skill;

  constructor() {
    super();
    this.lb_name.visible = false;
    this.on('move', this, this.showTip);
    this.on('out', this, this.hideTip);
    this.on('undisplay', this, this.hideTip);
  }

  get dataSource(): Skill {
    return this._skill;
  }
  set dataSource(skill: Skill) {
    this._skill = skill;
    this.img_icon.skin = skillPicture(skill);
  }

  private showTip({ stageX, stageY }: PointerInput) {
    const { tipType } = SkillIconView;
    if (tipType && this._skill) AppModule.getInstance().showView(tipType, [stageX, stageY, this._skill.id]);
  }

  private hideTip() {
    if (SkillIconView.tipType) AppModule.getInstance().hideView(SkillIconView.tipType);
  }
}
