/*
 * Lays out the health bar of a boss. The parts it takes from `bossLayout` also serve the bar with
 * a single golden band, while the layers, the trail, the buffs and the words below belong to this
 * one. `BossBloodModule` fills the named parts and moves the words by `wordsBelow`.
 */
import { box, button, fontClip, image, label, list, richText, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, text } from '../../ui/theme';
import {
  besideHead,
  bossBar,
  bossClose,
  bossGround,
  bossHead,
  bossHealth,
  bossLevel,
  bossName,
  bossRing,
  bossTrough,
} from './bossLayout';
import { BuffItem } from './BuffItem';

/**
 * All the layers have the same size, so that equal shares are cut at the same place.
 */
const layer = { left: 0, right: 0, height: bossBar.height };
/**
 * Top of the row under the bar. A buff, 26 high, ends at 82, just above the first line of words at
 * 84.
 */
const below = 56;
/** Of the ground around what a boss asks of the player. */
export const ADVICE_EDGE = 6;
/**
 * Both places are measured from the screen's edge; their difference is the place within this box.
 * With 100 for the advice and 80 for the target, the words begin at 26 and their ground at 20.
 */
const adviceLeft = mainPlaces.bossAdvice.left - mainPlaces.bossTarget.left + ADVICE_EDGE;
/** Of the line that tells who owns it, and of what it asks of the player, which gives way to that. */
export const wordsBelow = { first: 84, second: 108 } as const;

/**
 * Later parts lie above earlier ones. In `blood_box` the present layer covers the trail, and the
 * trail covers the next layer, so a blow shows as a pale strip between the two shares.
 */
export const BossBloodUI = view(
  'ui.tips.BossBloodUI',
  box({ ...mainPlaces.bossTarget, mouseThrough: true }, [
    bossGround,
    bossTrough,
    box({ name: 'blood_box', ...bossBar }, [
      image({ name: 'img_blood2', skin: 'PlayerBlood/layer1.png', ...layer }),
      image({ name: 'img_bloodEffect', skin: 'PlayerBlood/lost.png', ...layer }),
      image({ name: 'img_blood1', skin: 'PlayerBlood/layer0.png', ...layer }),
      image({ name: 'img_status', skin: 'PlayerBlood/invincible.png', ...layer, visible: false }),
    ]),
    bossHealth,
    fontClip({
      name: 'num_fc',
      skin: 'PlayerBlood/layerNum.png',
      sheet: '0123456789x',
      x: besideHead,
      y: below,
      width: 46,
    }),
    box({ name: 'box_head', ...bossHead }, [
      image({ name: 'img_head', width: bossHead.width, height: bossHead.height }),
    ]),
    bossRing,
    // Names of the world lie below it, and his level above.
    image({ name: 'img_advice', skin: 'NewGameMain/timeBand.png', x: adviceLeft - ADVICE_EDGE }),
    bossLevel,
    label({ name: 'lb_name', ...bossName }),
    label({ name: 'lb_name1', ...text.overlay, color: color.urgent, y: 8 }),
    richText({ name: 'lb_player', ...text.overlay, x: besideHead, y: wordsBelow.first, width: 166 }),
    label({ name: 'lb_advice', ...text.overlay, left: adviceLeft, right: 0, wordWrap: true, leading: 2 }),
    list({
      name: 'buffList',
      cell: BuffItem,
      x: 118,
      y: below,
      width: 56,
      height: 26,
      repeatY: 1,
      spaceX: 4,
    }),
    button({
      name: 'btn_buff',
      skin: 'PlayerBlood/btn_traits.png',
      right: 0,
      y: below - 2,
      width: 72,
      height: 32,
    }),
    bossClose,
  ]),
);
