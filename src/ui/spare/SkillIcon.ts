/*
 * Shows the picture of a skill at a fixed 56 by 56 and remembers which skill it was given.
 */
import { Image } from '../../kit/display/Image';
import { Node } from '../../kit/display/Node';
import { skillPicture, skillTemplate } from '../cells/SkillIcon';

/** The picture of a skill. */
export class SkillIcon extends Node {
  readonly icon = this.addChild(new Image());
  private _skillID: string | number = '';

  constructor() {
    super();
    this.icon.size(56, 56);
  }

  get skillID() {
    return this._skillID;
  }

  /**
   * The id is kept even when no skill is found for it; the picture is then empty.
   */
  setContent(skillID: string | number) {
    this._skillID = skillID;
    this.icon.skin = skillPicture(skillTemplate(skillID));
  }
}
