/*
 * Looks up a skill's template by its id and builds the path of its picture.
 */
import { Global } from '../../core/Global';

interface SkillTemplate {
  readonly id: string | number;
  readonly icon: string | number;
}

export const skillTemplate = (id: string | number) => Global.model.skillConfig.getSkillTemplate(id);

export const skillPicture = (skill?: SkillTemplate) =>
  skill ? `${Global.skillIconPath}${skill.icon}.png` : '';
