/*
 * Fills tracker views with made-up values, one function under each view's registered name. The
 * views are imported as types only, so loading these samples doesn't load them.
 */
import { Global } from '../../core/Global';
import type { DemonTowerTrackUI } from './DemonTowerTrackUI';
import type { GoldGodCountDownUI } from './GoldGodCountDownUI';
import type { GoldgodTrackUI } from './GoldgodTrackUI';

export const samples = {
  'ui.modules.ActivityTrack.DemonTowerTrackUI'(ui: InstanceType<typeof DemonTowerTrackUI>) {
    ui.lb_title.text = '镇魔塔 第3层';
    ui.lb_kill.text = '击败守塔妖将 12/20';
    ui.lb_kill2.text = '本层奖励';
    ui.list_award.array = Global.model.props.formatReward(
      ['e_AddItem', 'e_AddItem', 'e_AddItem'],
      ['I0200001', 'I0200002', 'I0100001'].map((id) => [id, '5']),
    );
    ui.lb_pass.text = '即将进入下一层';
    // Digits only: the layout's `sheet` for this clip has no other characters.
    ui.fc_time.value = '10';
  },
  'ui.modules.ActivityTrack.GoldgodTrackUI'(ui: InstanceType<typeof GoldgodTrackUI>) {
    // Scales the width the bar already has, to match "60%"; a second run on the same view would
    // leave 36%.
    ui.bar_hp.width *= 0.6;
    ui.lb_hp.text = '60%';
    ui.html_info.html = '击败财神与招财童子，拾取他们散落的钻石。';
  },
  'ui.modules.ActivityTrack.GoldGodCountDownUI'(ui: InstanceType<typeof GoldGodCountDownUI>) {
    ui.img_desc1.visible = ui.btn_goBoss.visible = false;
    ui.img_desc3.visible = ui.box_time.visible = true;
    ui.fc_time.value = '30';
  },
};
