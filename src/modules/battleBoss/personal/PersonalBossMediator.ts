import { BossFollowEnum, type PersonBossData } from '#proto/copymap';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { TbMapPublic } from '../../../core/tables/TbMapPublic';
import { setGlowing } from '../../../ui/widgets/setInviting';
import { firstOf, showConditions } from '../pageParts';
import { FirstChallenge, PersonalBossType } from '../terms';
import { personalBossOf } from './personalBossOf';
import { SoloBossPage } from './SoloBossPage';

const TEXT_WAIT = 3811;

/** It may be opened with a boss's id or his map's, in a list; else it shows the strongest that can be fought. */
export class PersonalBossMediator extends SoloBossPage {
  protected readonly type = PersonalBossType.PERSONAL;
  private _wanted = '';

  protected override initMdr() {
    super.initMdr();
    this._view.check_remind.on('click', this, () => {
      if (this.selected) Global.model.battleBossProxy.toggleFollow(BossFollowEnum.PERSON, this.selected.id);
    });
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.PERSONAL_AUTO, this.challenge);
    this.subscribe(EventEnum.OptBossFollowList, this.updateCheck);
  }

  protected override opened(params: unknown) {
    this._wanted = firstOf(params);
    super.opened(params);
  }

  protected propose() {
    const wanted = this._entries.find(
      ({ id }) => id === this._wanted || personalBossOf(id).row?.monsterId === this._wanted,
    );
    return wanted ?? this._entries.findLast((entry) => Global.model.battleBoss.canChallenge(entry));
  }

  protected isExhausted({ leftCount, firstChallenge }: PersonBossData) {
    return leftCount <= 0 && firstChallenge !== FirstChallenge.OPEN;
  }

  protected waitText(time: string) {
    return `${Lang.get(TEXT_WAIT)}：${time}`;
  }

  protected showTerms(entry: PersonBossData, map: TbMapPublic) {
    const ui = this._view;
    // No boss of this list has a red dot; that of the tab leads to one that glows.
    setGlowing(ui.challenge_btn, Global.model.battleBoss.canChallenge(entry));
    const mayEnter = map.checkCanEnter(false);
    showConditions([ui.lb_condition, ui.lb_condition1], map.id);
    // A first challenge costs nothing, but what bars him from it has to be seen.
    ui.box_first.visible = ui.img_sctz.visible && mayEnter;
    ui.conditionsSp.visible = !ui.box_first.visible;
    this.updateCheck();
  }

  private updateCheck() {
    const { follows } = Global.model.battleBoss;
    if (this.selected)
      this._view.check_remind.selected = follows.isFollowed(BossFollowEnum.PERSON, this.selected.id);
  }
}
