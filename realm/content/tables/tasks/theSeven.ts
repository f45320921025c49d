// What has become of the seven: a chapter for each evening after the story. The bowls on the tea table grow warm one by one,
// each leads back into the lamp's dream, and to somebody in the town who has inherited a little of it.
import {
  GOLD_BOX,
  GREAT_POTION,
  LUCK_STONE,
  SKILL_BOOK,
  STAR_STONE,
  STONE,
} from '../../../../src/core/commonItems';
import { standIns } from '../../../../src/core/helpers/goods';
import { levelWords } from '../rebirths';
import type { Step } from './Step';

/**
 * One chapter that follows the finished story. Its place in `theSeven` counts as much as its
 * level: townErrands.ts pairs the chapter ends after the first one with these entries by index,
 * and takes `level` from here for the errands behind them. An entry put in the middle would
 * therefore shift the levels of the errands that follow, unless the chapter ends shift with it.
 * Levels have to rise from one entry to the next.
 */
export interface Sequel {
  /** It begins on a later day than the one before it has ended, as soon as he has reached that level. */
  level: number;
  /**
   * Played from top to bottom, with `lv` climbing inside the chapter: the first one runs 93.2,
   * 93.4, 93.8, 93.9 and ends on 94, one above its own level. The opening and the closing step
   * both go to KEEPER, and the second step carries the `chapter` number. The title of the closing
   * step is also a key of `laterFavours` in townErrands.ts, so whoever renames 第一碗茶 here must
   * rename it there, or that module throws while it loads.
   */
  steps: Step[];
}

/**
 * People of the town and the spirit, whose ids go into `to`. Names and numbers are matched by
 * position alone, so a new person has to be inserted at the same place in both lists: a slip gives
 * someone else's words to the wrong speaker, and the compiler sees just numbers. The ids are
 * written out here, while townErrands.ts imports its people from `./people`, so a change of id has
 * to be made here too.
 */
const [SMITH, APOTHECARY, MASTER, STORYTELLER, SCOUT, KEEPER, SPIRIT] = [
  1102, 1103, 1109, 1110, 1205, 1206, 1302,
];
/**
 * Those met in the dream, one for each of the six chapters, though not in the order of their ids:
 * LIU, SHI, SUN, YAN, QING and YUE last. The numbers skip 1406, so an id can't be counted from its
 * place in the list. Whoever is met in a chapter gets its second step and the hunt that follows,
 * so both `to` fields change together. The seventh bowl has no entry here: that part of the last
 * chapter goes to SPIRIT.
 */
const [YUE, LIU, YAN, SUN, SHI, QING] = [1401, 1402, 1403, 1404, 1405, 1407];

/**
 * Chapter n, counted from 0, starts at entry n, and its closing words call `from(n + 1)` to
 * announce the next one: the chapter of level 93 ends with `from(1)`, which speaks of 110. The
 * last chapter calls nothing, as there is no entry 6 to speak of. A further chapter needs a level
 * here and a `from(6)` in the present last talk. The `lv` of the steps are plain numbers and don't
 * follow a change made here: 136 moved to 140 would leave its steps at 136.2 to 137.
 */
const LEVELS = [93, 110, 136, 152, 167, 182];
/** When the keeper expects him again, and for which bowl. */
const from = (chapter: number) => `等你到了${levelWords(LEVELS[chapter])}`;

/** Each shows its name once the tree's keeper has spoken: at an entry into the game nobody would see that. */
export const theSeven: Sequel[] = [
  {
    level: LEVELS[0],
    steps: [
      {
        id: 10065,
        title: '自己热的碗',
        to: KEEPER,
        talk: '你可来了！桌上那七只空碗，昨夜有一只自己热了，碗底浮出一行小字：“听雨还欠兄弟一个结局。”我祖上没有叫听雨的，你可认得？',
        lv: 93.2,
      },
      {
        id: 10066,
        title: '缺了一页',
        to: LIU,
        talk: '你的衣裳还是这么古怪。我的书写到石王伏诛，便写不下去了：洞里那些没有灯的亡魂夜夜来问我，他们的名字，记在哪一页？',
        lv: 93.4,
        chapter: 8,
        isFar: true,
      },
      {
        id: 10067,
        title: '无灯之人',
        kill: ['无灯怨魂', 16],
        to: LIU,
        talk: '名字都问来了。王二、小满、阿秀……一个不漏。书写完了，我却带不出这场梦。你替我讲给后人听，讲得热闹些，他们爱听热闹的。',
        lv: 93.8,
        items: [[STAR_STONE, 2]],
      },
      {
        id: 10068,
        title: '后半部书',
        to: STORYTELLER,
        talk: '柳听雨？那是我家祖师爷！他只传下半部书，后半部是我现编的，编了三十年……少侠快坐，从头讲，慢慢讲！',
        lv: 93.9,
        isFar: true,
      },
      {
        id: 10069,
        title: '第一碗茶',
        to: KEEPER,
        talk: `听，镇上又在拍醒木了，今天的听众可真多。咦，这碗茶，方才还是满的……还有六只凉着。${from(1)}，改天再来，我替你留着座。`,
        lv: 94,
        items: [[SKILL_BOOK, 1]],
        isFar: true,
      },
    ],
  },
  {
    level: LEVELS[1],
    steps: [
      {
        id: 10070,
        title: '跳起来的碗',
        to: KEEPER,
        talk: '快按住它！这只碗烫得在桌上直跳，险些砸了我的壶。脾气这么大，倒像传说里那位徒手打石头的。',
        lv: 110.2,
      },
      {
        id: 10071,
        title: '铁臂也会疼',
        to: SHI,
        talk: '我打了一辈子石头，末了才知道，那些石卫也是叫人拿咒锁住的。都是石头，凭什么它们不能歇？去叫醒它们，下手轻些！',
        lv: 110.4,
        chapter: 9,
        isFar: true,
      },
      {
        id: 10072,
        title: '叫醒石头',
        kill: ['守梦石卫', 16],
        to: SHI,
        talk: '一个个坐下就睡着了，呼噜打得比我还响。这副拳套打了半辈子石头，你带出去，往后让它打铁去吧。',
        lv: 110.8,
        items: [[STONE, 20]],
      },
      {
        id: 10073,
        title: '拳套与铁锤',
        to: SMITH,
        talk: '这纹路……跟我爷爷锤柄上刻的一模一样。他临终只说了一句：石家人，手要硬，心要软。我当他说的是打铁。',
        lv: 110.9,
        isFar: true,
      },
      {
        id: 10074,
        title: '第二碗茶',
        to: KEEPER,
        talk: `喝得真急，还打翻了半碗。你闻，满桌的铁锈味儿。剩下五只都乖乖凉着。${from(2)}，改天再来，我先把壶藏好。`,
        lv: 111,
        items: [[GOLD_BOX, 2]],
        isFar: true,
      },
    ],
  },
  {
    level: LEVELS[2],
    steps: [
      {
        id: 10075,
        title: '碗底的药渣',
        to: KEEPER,
        talk: '今晚这只碗里熬出了药味，苦得树上的雀儿都飞了。碗底写着四个字：“还差一味。”',
        lv: 136.2,
      },
      {
        id: 10076,
        title: '还差一味',
        to: SUN,
        talk: '老夫救了一辈子人，只剩一副方子没配成。石粉伤身，后人早晚还要再遭这一回。先去挖四株还魂草，连根的！',
        lv: 136.3,
        chapter: 10,
        isFar: true,
      },
      {
        id: 10077,
        title: '草要连根',
        gather: ['soulHerb', 4],
        to: SUN,
        talk: '草有了，药引在蟒身上。东边来了一群玄纹的，胆最苦，药最灵。怕苦？怕苦的人，老夫从来不治。',
        lv: 136.4,
      },
      {
        id: 10078,
        title: '玄纹蛇胆',
        kill: ['玄纹妖蟒', 16],
        to: SUN,
        talk: '成了！三碗水煎作一碗。告诉后来的大夫：阎王要人三更死，咱们偏留他到五更。',
        lv: 136.8,
        items: [[GREAT_POTION, 20]],
      },
      {
        id: 10079,
        title: '落款不留',
        to: APOTHECARY,
        talk: '师妹的腿一到雨天就发僵，我翻遍医书也不明白，原来是石粉！这落款……“不留”？我们药铺的老匾上，也是这两个字。',
        lv: 136.9,
        isFar: true,
      },
      {
        id: 10080,
        title: '第三碗茶',
        to: KEEPER,
        talk: `青禾姑娘方才跑着来报信，跑着来的！这碗茶一滴也没剩，想是拿它送了药。还有四只。${from(3)}，我们改天见。`,
        lv: 137,
        items: [[LUCK_STONE, 3]],
        isFar: true,
      },
    ],
  },
  {
    level: LEVELS[3],
    steps: [
      {
        id: 10081,
        title: '碗里的月亮',
        to: KEEPER,
        talk: '你抬头看，月亮缺着一块；再低头看，碗里那个却是圆的。碗沿上还钉着一根箭羽，我拔了半天也拔不下来。',
        lv: 152.2,
      },
      {
        id: 10082,
        title: '没找回来的箭',
        to: YAN,
        talk: '我这一生射出去的箭，只有一支没找回来。那夜狼群吞了月亮，我朝天上射了一箭，它到今天还没落地。',
        lv: 152.4,
        chapter: 11,
        isFar: true,
      },
      {
        id: 10083,
        title: '把月亮吐出来',
        kill: ['吞月妖狼', 16],
        to: YAN,
        talk: '月亮吐出来了，箭也落了。喏，钉在你脚后跟边上，别动……好了，拿去吧。它不问来路，只问去处。',
        lv: 152.8,
        items: [[STAR_STONE, 3]],
      },
      {
        id: 10084,
        title: '本来姓雁',
        to: SCOUT,
        talk: '我爹说过，咱家本来姓雁，祖上有位神箭手射丢了一支箭，气得改了姓，叫子孙世世代代出门探路去找……那我往后，该叫雁三了？',
        lv: 152.9,
        isFar: true,
      },
      {
        id: 10085,
        title: '第四碗茶',
        to: KEEPER,
        talk: `箭羽不见了，茶也不见了，碗里只剩一个月亮，我没舍得倒。还有三只，挨得越来越近了。${from(4)}，改天早些来。`,
        lv: 153,
        items: [[GOLD_BOX, 3]],
        isFar: true,
      },
    ],
  },
  {
    level: LEVELS[4],
    steps: [
      {
        id: 10086,
        title: '无风起浪',
        to: KEEPER,
        talk: '一丝风也没有，这碗茶自己起了浪。底下的字写得端端正正：“弟子清风，有一件事，不敢告诉师父。”',
        lv: 167.2,
      },
      {
        id: 10087,
        title: '算错的一笔',
        to: QING,
        talk: '封石王那日，我算错了一笔，天上留了道缝。三百年来，妖蝠便从那里钻进来。我怕大哥担心，一直没敢说。',
        lv: 167.4,
        chapter: 12,
        isFar: true,
      },
      {
        id: 10088,
        title: '补天',
        kill: ['裂空妖蝠', 16],
        to: QING,
        talk: '缝补上了。原来小师妹早就知道，她一声不响，拿灯替我堵了三百年。你说，我该怎么还她？',
        lv: 167.8,
        items: [[SKILL_BOOK, 2]],
      },
      {
        id: 10089,
        title: '有错须早说',
        to: MASTER,
        talk: '祖师手札的末页只有一句：“修道先修胆，有错须早说。”贫道年年读，年年不解。唉，贫道也有一错：那年的悬赏榜，多写了一个零。',
        lv: 167.9,
        isFar: true,
      },
      {
        id: 10090,
        title: '第五碗茶',
        to: KEEPER,
        talk: `这位喝得最斯文，还把碗摆正了。只剩两只了，谁也不肯先热。我活了这把年纪，头一回盼着明天。${from(5)}，一定要来。`,
        lv: 168,
        items: [[LUCK_STONE, 5]],
        isFar: true,
      },
    ],
  },
  {
    level: LEVELS[5],
    steps: [
      {
        id: 10091,
        title: '最后两只碗',
        to: KEEPER,
        talk: '还是凉的，两只都凉。我猜，一个在等另一个先开口。你去看看岳大侠吧，他是大哥，总要让着小的。',
        lv: 182.2,
      },
      {
        id: 10092,
        title: '七个人回去',
        to: YUE,
        talk: '七个人出来，就要七个人回去。这话我说了三百年，没有做到。东南的太虚门后有条回去的路，石卫不许人过。兄弟，再陪我闯一回？',
        lv: 182.4,
        chapter: 13,
        isFar: true,
      },
      {
        id: 10093,
        title: '太虚门开',
        kill: ['太虚石卫', 16],
        to: YUE,
        talk: '门开了，他们五个都在那头等着，只差小师妹。灯已经认得回家的路，不用人守了。你去告诉她：大哥来接她了。',
        lv: 182.8,
        items: [[STAR_STONE, 5]],
      },
      {
        id: 10094,
        title: '十万个夜晚',
        to: SPIRIT,
        talk: '大哥他……真这么说？我数过的，一共十万九千五百个夜晚。你替我看一会儿灯，我去去就回。别跟来，我怕我会哭。',
        lv: 182.9,
        isFar: true,
      },
      {
        id: 10095,
        title: '第七碗茶',
        to: KEEPER,
        talk: '方才来了七位客人，衣裳都古怪得很，一坐下就抢着付账。到底是那位姑娘抢赢了，多的这些留给你，她说早讲好了，该她请。她还说，树长得真高，值得。',
        lv: 183,
        items: [
          [standIns.gold, 500],
          [GOLD_BOX, 5],
        ],
        isFar: true,
      },
    ],
  },
];
