import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { LINK_SHIELD_PET, SHIELD_PET } from '../../../core/shieldPet';
import { build, button, label } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import { menuCell } from '../../../ui/main/mainPlaces';
import { color, text } from '../../../ui/theme';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { SceneProxy } from '../../../world/scene/SceneProxy';

const { MAP_COPY_TYPE_NORMAL, MAP_COPY_TYPE_EXP, MAP_COPY_TYPE_EXP_TRAIL, MAP_COPY_TYPE_TRIAL } = GameEnum;

const RULES_OF_DUNGEON = 282;
const RULES_OF_TRAIL = 855;
/** What is asked with and without the pet that breaks shields, and where a yes leads. */
const withPet = { tip: 854, link: 49 };
const withoutPet = { tip: 853, link: LINK_SHIELD_PET };

const copyType = () => Global.model.scene.currentMap?.copyType;
const isForExperience = () => copyType() === MAP_COPY_TYPE_EXP || copyType() === MAP_COPY_TYPE_EXP_TRAIL;
const isTrial = () => copyType() === MAP_COPY_TYPE_TRIAL;
const hasShieldPet = () => Global.model.pet.isActivePet(SHIELD_PET);

/** From the right. */
const functions = [
  { name: 'quit', icon: 'quit', when: () => copyType() !== MAP_COPY_TYPE_NORMAL, run: quit },
  { name: 'addExp', icon: 'icon2', when: isForExperience, run: () => UIManager.show(UIEnum.ExpBuffActive) },
  { name: 'rule', icon: 'icon1', when: isForExperience, run: showRules },
  { name: 'podun', icon: 'icon3', when: isTrial, run: offerShieldBreak },
];

/** What takes the place of the folded menu in a dungeon: leaving, the experience bonus, the rules, the shield break. */
export class FunctionBar {
  private readonly _expLabel = build(
    label({
      name: 'expLabel',
      ...text.overlay,
      color: color.enough,
      align: 'center',
      width: menuCell.width,
      y: 78,
    }),
  );
  private readonly _buttons = functions.map(({ name, run }) => {
    const made = build(button({ name, ...menuCell }));
    made.on('click', this, run);
    if (name === 'addExp') made.addChild(this._expLabel);
    return made;
  });

  constructor(private readonly _box: Node) {
    MessageManager.on(EventEnum.UPDATE_EXPAddRate, this, this.updateExpRate);
    MessageManager.on(EventEnum.PRIVILEGE_INFO, this, this.updateExpRate);
    MessageManager.on(EventEnum.PET_UPDATE, this, this.updateTipShow);
  }

  /** The dungeons' hints point at these buttons, and show with them. */
  set isShown(value: boolean) {
    this._box.visible = value;
    if (!value || copyType() === undefined) {
      UIManager.hide(UIEnum.ExpTrailTip);
      UIManager.hide(UIEnum.VipCopyTip);
    } else if (isForExperience()) UIManager.show(UIEnum.ExpTrailTip);
    else if (isTrial()) this.updateTipShow();
  }

  onUpdateFuncContainer() {
    this._box.removeChildren();
    if (copyType() === undefined) return;
    functions.forEach(({ icon, when }, index) => {
      if (!when()) return;
      const shown = this._box.addChild(this._buttons[index]);
      shown.skin = `assets/ui/funcBtn/${icon}.png`;
      shown.x = -this._box.children.length * menuCell.width;
    });
    this.updateExpRate();
  }

  private updateExpRate() {
    const rate = Global.model.expCopy.getExpCopyAddRate();
    this._expLabel.text = rate ? `+${Number(rate.toFixed(2))}%` : '';
  }

  private updateTipShow() {
    if (isTrial() && !hasShieldPet()) UIManager.show(UIEnum.VipCopyTip);
    else UIManager.hide(UIEnum.VipCopyTip);
  }
}

function quit() {
  const { scene } = Global.model;
  if (!scene.curCopy) return;
  if (scene.isFiledOrRareCopy) SceneProxy.instance.exitWorldBossMap();
  else scene.curCopy.onCloseHandler();
}

function showRules() {
  const { tips } = Global.model;
  if (copyType() === MAP_COPY_TYPE_EXP) tips.showModuleFuncTip(RULES_OF_DUNGEON);
  else tips.showModuleFuncHtmlTip(RULES_OF_TRAIL);
}

function offerShieldBreak() {
  const { assist, copy, scene, tips, vipCopy } = Global.model;
  const [floor, stageId] = (copy?.extraParam ?? '').split(',').map(Number);
  const trial = vipCopy.vipCopyLevelVos[floor]?.find(({ id }) => id === stageId);
  const spawn = trial && scene.mosterresPawn[trial.monsterRefreshId];
  const boss = spawn && scene.monsterTemps[spawn.monstermodelid];
  if (!boss) return;
  const { tip, link } = hasShieldPet() ? withPet : withoutPet;
  tips.showTip(tip, (yes) => yes && assist.toLink(link), boss.lv);
}
