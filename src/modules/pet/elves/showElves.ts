// What all views of the elves draw alike.
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import type { Image } from '../../../kit/display/Image';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import type { FigureBox } from '../../../ui/widgets/FigureBox';
import type { TbElvesSkill } from '../tables';

/** Without the second that has begun. */
export const trialClock = (seconds: number) => DateUtils.secondsFormat('h:m:s', Math.max(seconds - 1, 0));

/** They dance whenever they come anew: with each showing, and in a new look. */
export function showElves(box: FigureBox, name?: Image) {
  const { act } = Global.model.pet.curElves.baseData;
  const before = box.figure;
  box.showRole(act);
  if (box.figure !== before) box.playOnce('dance');
  if (name) name.skin = `${Global.petUIPath}${act}.png`;
}

/** Their skills' rows, each flagged as active or not. */
export function elvesSkills(): TbElvesSkill[] {
  const { pet, tabBase } = Global.model;
  const skills = pet.elvesSkillIDS.map((id) => tabBase.tbElvesSkillData[id]);
  for (const skill of skills) skill.isActivation = !!pet.curElves.skillData[skill.skillID];
  return skills;
}

export const showSkillTip = (index: number) => UIManager.show(UIEnum.PET_SKILL_TIP, elvesSkills()[index]);
