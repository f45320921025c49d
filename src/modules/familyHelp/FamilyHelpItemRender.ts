/*
 * Shows one request for help as a row and answers the click on its button. Setting `dataSource`
 * keeps the request and redraws the row from the models. A click decides afresh from the models
 * whether to leave, join, refuse with a tip, or ask first through `FamilyHelpAlertMediator`.
 */
import type { FamilyHelpBossData } from '#proto/family';
import { Global } from '../../core/Global';
import { standIns } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { AppModule } from '../../ui/AppModule';
import type { RewardItems } from '../../ui/widgets/RewardRow';
import { FamilyHelpAlertMediator } from './FamilyHelpAlertMediator';
import { FamilyHelpItemUI } from './FamilyHelpItemUI';
import { kindText } from './look';
import { bossKindOf, columnOf, HelpJoin, HelpTip } from './terms';

const TEXT_TO_HELP = 3926;
/** The `status` of a map's condition. */
const UNMET = 1;

/** One member's request. */
export class FamilyHelpItemRender extends FamilyHelpItemUI {
  private _request: FamilyHelpBossData | undefined;

  constructor() {
    super();
    // Bound once, while the row may be given other requests, so the current one is read at the
    // click. Without a request nothing happens.
    this.btn_award1.on('click', this, () => this._request && this.answer(this._request));
  }

  set dataSource(request: FamilyHelpBossData | undefined) {
    this._request = request;
    if (!request) return;
    const { battleBoss, tabBase, user, familyHelp } = Global.model;
    const boss = battleBoss.getFieldBossVoById(request.bossId);
    this.img_head.skin = boss ? user.getroleicon(request.sex, request.vocation) : '';
    this.lbl_bosstype.text = boss ? kindText(boss) : '';
    this.lbl_bossinfo.text = boss ? `${boss.bossName} ${user.getRoleLvStrByLv(boss.level)}` : '';
    this.list_item1.showItems(boss ? this.rewardOf(request, bossKindOf(boss)) : []);
    this.lbl_name.text = request.name;
    this.lbl_lv.text = user.getRoleLvStrByLv(request.lev);
    this.btn_award1.label = familyHelp.helpPlayerId === request.playerId ? '取消协助' : '前往协助';

    // Only the first condition of the boss's map counts. An unknown boss, or a map without
    // conditions, gives undefined and leaves the row unlocked.
    const condition = tabBase.tbMapPublicData[boss?.mapId ?? '']?.conditionStatus.at(0);
    const isLocked = condition?.status === UNMET;
    this.lb_lock.visible = isLocked;
    this.btn_award1.visible = !isLocked;
    if (isLocked) this.lb_lock.text = condition.desc + Lang.get(TEXT_TO_HELP);
  }

  /** What the help will bring whoever looks: the asker thanks for it and gets his own. */
  private rewardOf({ playerId }: FamilyHelpBossData, kind: number): RewardItems {
    const { familyHelp, user } = Global.model;
    if (playerId === user.id) return columnOf(familyHelp.getHelpValueByKey('neederreward'), kind);
    const left = familyHelp.getHelpLeftValue(kind);
    // With nothing left the list is empty, rather than showing an amount of 0.
    return left > 0 ? [[standIns.familyMoney, left]] : [];
  }

  private answer(request: FamilyHelpBossData) {
    const { battleBoss, tips, user, familyHelp, familyHelpProxy } = Global.model;
    const { playerId, bossId } = request;
    if (playerId === user.id) return tips.showTip(HelpTip.OWN_REQUEST);
    // Must come before the next test: `helpPlayerId` is set in both cases, so in the other order a
    // player could not end his own help.
    if (familyHelp.helpPlayerId === playerId)
      return familyHelpProxy.send946_FamilyHelpJoinOrOutHelp(HelpJoin.LEAVE, playerId);
    if (familyHelp.helpPlayerId) return tips.showTip(HelpTip.HELPS_ANOTHER);
    const boss = battleBoss.getFieldBossVoById(bossId);
    // Nothing is sent for an unknown boss or when the battle model refuses the challenge.
    if (!boss || !battleBoss.challengeWorldBossHandler(boss, false, false)) return;
    // Joins without a question while there is something to earn, or when the player has ticked the
    // reminder off. With 0 left and no tick, the alert asks first.
    if (familyHelp.getHelpLeftValue(bossKindOf(boss)) > 0 || familyHelp.isSelectHelpNotip)
      familyHelpProxy.send946_FamilyHelpJoinOrOutHelp(HelpJoin.JOIN, playerId);
    else AppModule.getInstance().showView(FamilyHelpAlertMediator, [request]);
  }
}
