import type { Node, PointerInput } from '../../kit/display/Node';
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
    SkillIconView.describe(this, () => this._skill?.id);
  }

  get dataSource(): Skill {
    return this._skill;
  }
  set dataSource(skill: Skill) {
    this._skill = skill;
    this.img_icon.skin = skillPicture(skill);
  }

  /** Makes any node show a skill's description while the pointer rests on it. */
  static describe(node: Node, skillId: () => string | number | undefined) {
    const hide = () => this.tipType && AppModule.getInstance().hideView(this.tipType);
    const show = ({ stageX, stageY }: PointerInput) => {
      const id = skillId();
      if (this.tipType && id) AppModule.getInstance().showView(this.tipType, [stageX, stageY, id]);
    };
    node.on('move', this, show);
    // A finger that rests still has not moved.
    node.on('down', this, show);
    node.on('out', this, hide);
    node.on('undisplay', this, hide);
  }
}
