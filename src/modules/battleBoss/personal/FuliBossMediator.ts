/*
 * The page of personal bosses whose entry may cost gold. Gold is kept apart from a map's other
 * conditions throughout: it has its own line and colour, a question before entry, and its own
 * answer when it is what the player lacks. The base class `SoloBossPage` supplies the view and the
 * entries, and the methods here fill in what differs for this kind.
 */
import type { PersonBossData } from '#proto/copymap';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { Lang } from '../../../core/Lang';
import { paramOf } from '../../../core/tables/derived';
import type { TbMapPublic } from '../../../core/tables/TbMapPublic';
import { UIHelper } from '../../../ui/UIHelper';
import { stateColor } from '../pageParts';
import { EntryPrice, PersonalBossType } from '../terms';
import { SoloBossPage } from './SoloBossPage';

const TIP_PAY = 919;
const TEXT_WAIT = 2028;

const goldOf = (map: TbMapPublic) => paramOf(map.enterCheckFuncs, map.enterCheckParams, EntryPrice.GOLD);
/**
 * Passed as the kinds to leave out, so that gold does not appear among the other conditions.
 */
const price = [EntryPrice.GOLD];
/** Of what the map asks for, all but the gold. */
const meetsOthers = ({ enterCheckFuncs: kinds, enterCheckParams: params }: TbMapPublic) =>
  ConfigModel.checkCondition(kinds, params, '', false, price);
const canPay = (gold: string) => Global.model.user.checkGoldEnough(Number(gold));

/** Bosses that cost gold. It may be opened with a place in the list, from 1; else it shows the first that can be fought. */
export class FuliBossMediator extends SoloBossPage {
  protected readonly type = PersonalBossType.WELFARE;
  private _wantedPlace = 0;

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.img_lair.skin = 'bigImage/BattleBoss/welfare.png';
    ui.check_remind.visible = false;
  }

  protected override opened(params: unknown) {
    // Set before `super.opened`, so that `propose` finds the new place if it is called from there.
    // Whatever is not a number becomes 0, which means no wish.
    this._wantedPlace = Number(params) || 0;
    super.opened(params);
  }

  protected propose() {
    // Place 3 reads index 2. Place 0 reads index -1, and a place past the end finds nothing
    // either; both fall back to the first boss that can be fought, or to none.
    const wanted = this._entries[this._wantedPlace - 1];
    return wanted ?? this._entries.find((entry) => Global.model.battleBoss.canChallenge(entry));
  }

  protected isExhausted({ leftCount }: PersonBossData) {
    return leftCount <= 0;
  }

  protected waitText(time: string) {
    return Lang.get(TEXT_WAIT, time);
  }

  protected showTerms(entry: PersonBossData, map: TbMapPublic) {
    const ui = this._view;
    const gold = goldOf(map);
    ui.lb_condition.text = ConfigModel.getLimitStr(map.enterCheckFuncs, map.enterCheckParams, '', price);
    ui.lb_condition.color = stateColor(meetsOthers(map));
    ui.lb_condition1.text = gold ? ConfigModel.getLimitStr([EntryPrice.GOLD], [gold]) : '';
    // A map without a gold price shows an empty line here and counts as met.
    ui.lb_condition1.color = stateColor(!gold || canPay(gold));
    UIHelper.showBtnRedPoint(ui.challenge_btn, Global.model.battleBoss.canChallenge(entry));
  }

  protected override enter(map: TbMapPublic) {
    const { copyProxy, tips } = Global.model;
    const gold = goldOf(map);
    // Entering spends gold, so the request is sent only after a yes; a map without a price goes
    // the base class's way.
    if (gold) tips.showTip(TIP_PAY, (yes) => yes && copyProxy.sendInCopyMap(map.id), gold);
    else super.enter(map);
  }

  protected override refused(map: TbMapPublic) {
    const gold = goldOf(map);
    // The hint about gold comes only if gold is the one thing lacking. With another condition
    // unmet, more gold would not let him in.
    if (gold && !canPay(gold) && meetsOthers(map)) Global.model.user.diamondNotEnoughTip();
  }
}
