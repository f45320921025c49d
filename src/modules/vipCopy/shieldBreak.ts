/*
 * Decides when the shield button and the hint at the pet appear in a trial, and what a press on
 * the button asks. Both rest on `isBeforeShield`, which reads the current map and the stage
 * parameter in the copy model. A press finds the boss of that stage and picks its question and
 * link by whether the pet is active.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { DungeonButton } from '../../ui/main/dungeonButtons';
import { UIManager } from '../../ui/UIManager';
import { LINK_SHIELD_PET, VipCopyTip } from './terms';
import { SHIELD_PET } from './terms';
import { readStage } from './terms';

/** What is asked with and without the pet that breaks shields, and where a yes leads. */
const withPet = { tip: 854, link: 49 };
const withoutPet = { tip: 853, link: LINK_SHIELD_PET };

function isBeforeShield(): boolean {
  const { copy, scene } = Global.model;
  // Without this check, another dungeon whose third parameter is 1 would also count as a shielded
  // stage.
  const isInTrial = scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_TRIAL;
  return isInTrial && copy.copyInfoFlag && readStage(copy.extraParam).hasShield;
}
const hasShieldPet = () => Global.model.pet.isActivePet(SHIELD_PET);

/** Points at the button while the player lacks the pet. */
export function hintAtPet(isShown = isBeforeShield()) {
  if (isShown && !hasShieldPet()) UIManager.show(VipCopyTip);
  else UIManager.hide(VipCopyTip);
}

export const shieldButton: DungeonButton = {
  name: 'podun',
  icon: 'icon3',
  when: isBeforeShield,
  hint: hintAtPet,
  run() {
    const { assist, copy, scene, tips, vipCopy } = Global.model;
    const { floor, stage } = readStage(copy.extraParam);
    // For "1,2,1" this looks for stage 2 on floor 1. A floor, stage, spawn or monster that is not
    // found makes `boss` undefined, and then no question is asked.
    const trial = vipCopy.vipCopyLevelVos[floor]?.find(({ id }) => id === stage);
    const spawn = trial && scene.mosterresPawn[trial.monsterRefreshId];
    const boss = spawn && scene.monsterTemps[spawn.monstermodelid];
    if (!boss) return;
    const { tip, link } = hasShieldPet() ? withPet : withoutPet;
    tips.showTip(tip, (yes) => yes && assist.toLink(link), boss.lv);
  },
};
