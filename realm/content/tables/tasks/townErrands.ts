// What the people of the town ask for behind each evening's part of the story: errands and short hunts by turns. They go on from
// what has just been told, and the last one leads to the next evening.
import { standIns } from '../../../../src/core/helpers/goods';
import { GOLD_BOX, GREAT_POTION, LUCK_STONE, SKILL_BOOK, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import type { errands, favours } from './errands';
import {
  APOTHECARY,
  BOATMAN,
  COURIER,
  ELDER,
  GUARD,
  HERBALIST,
  HUNTER,
  KEEPER,
  MASTER,
  MERCHANT,
  MINER,
  PEDLAR,
  SCOUT,
  SMITH,
  STORYTELLER,
  TAILOR,
  XIAODIE,
} from './people';
import { FEATHER, WHETSTONE } from './Step';
import { chapterEnds, mainLine } from './story';
import { theSeven } from './theSeven';

/** `behind` that step of the main line, and before all else in the list of tasks. */
type Placed<T> = T & { behind: string; place: number };

/**
 * What errands and hunts have in common. The two kinds count `no` separately, so errand 9 and hunt
 * 9 are different tasks; here errands run up to 18 and hunts up to 17. A new one takes a number
 * that its own kind has not used. Where it stands in the list comes from its position in the
 * arrays below, not from `no`.
 */
interface Asked {
  /** Among the errands or the hunts, for good. */
  no: number;
  /**
   * An errand's title names who asks, then a dot, then the matter; a hunt's is four characters
   * without a name. Nothing here looks a task up by it, unlike the titles of the story's steps.
   */
  title: string;
  /** Who asks for it, and how; and what he says to who comes back to him when it is done. */
  of: number;
  /**
   * Spoken before the work, so it has to tell the player what to do and may lean on the step it
   * comes behind.
   */
  asks: string;
  /**
   * In the last of the first errands this speaks of the seven empty bowls, where the next evening
   * begins.
   */
  thanks: string;
  /** What they say of it in the list: eight characters at most. */
  end: string;
  items: [id: string, count: number][];
}

/**
 * An errand sends the player to something the game already offers. `level` may be left out: behind
 * a later chapter it is then filled in from that chapter's entry in `theSeven`, while the first
 * errands go without.
 */
export interface TownErrand extends Asked {
  /**
   * Both tables are imported as types, so a misspelt key fails to compile and nothing is loaded
   * for it at run time. A key may serve several errands: `escortTonight` stands in 8, 14 and 18,
   * so `no` tells them apart, not this.
   */
  errand: keyof typeof errands | keyof typeof favours;
  /** Of the chapter before it. */
  level?: number;
}

/**
 * A hunt brings its own target and level, where an errand names a key.
 */
export interface TownHunt extends Asked {
  /** What he does to them, with their name in ten characters. */
  deed: string;
  /**
   * The presence of this field is what marks a task as a hunt. Six of these names also stand in
   * `kill` steps of theSeven.ts, so a monster that is renamed must be renamed in both.
   */
  prey: string;
  /**
   * From 15 in the first hunt to 20 in the last; the story's own hunts ask for 16.
   */
  count: number;
  /**
   * Required, because it replaces the chapter's level when the list is put together: hunt 9 keeps
   * its 90 though its chapter has 93, and hunt 10 behind the same chapter keeps 104.
   */
  level: number;
}

/** Behind the first evening: one after another. Each gives what the next one needs. */
const firstErrands: TownErrand[] = [
  {
    no: 1,
    title: '道长·闭关修行',
    errand: 'expCopy',
    of: MASTER,
    asks: '后山祭坛夜夜有妖物成群拜月，吵得贫道没法打坐。你去那儿闭关一场，看看梦里学的功夫，醒来还剩几成。',
    thanks: '贫道在山下掐着香呢，比贫道当年快了一炷。……好吧，两炷。',
    end: '道长连连点头',
    items: [[FEATHER, 5]],
  },
  {
    no: 2,
    title: '柳娘·羽衣初成',
    errand: 'wing',
    of: TAILOR,
    asks: '我说门口怎么一地羽毛，原来是从你身上掉的！拿来，我教你缝成翅膀。头一针你自己下，飞歪了可别赖我。',
    thanks: '哎哟，真飞起来了！低一点，再低一点，我还没量下摆呢！',
    end: '柳娘看直了眼',
    items: [[SKILL_PAGE, 6]],
  },
  {
    no: 3,
    title: '百晓·独斗兽王',
    errand: 'personalBoss',
    of: STORYTELLER,
    asks: '我方才说到你独斗兽王，台下拍着桌子问：真有此事？我说千真万确。少侠，你现在去打，还来得及！',
    thanks: '打赢了？好！我昨天就是这么讲的，一个字都不用改。',
    end: '满镇都在听',
    items: [[WHETSTONE, 5]],
  },
  {
    no: 4,
    title: '老石·神兵开锋',
    errand: 'weaponCut',
    of: SMITH,
    asks: '你这兵器，砸石头行，切豆腐还得先跟豆腐商量。磨刀石带着吧？给它开一回锋，也好叫它认认主人。',
    thanks: '好刃！方才一片叶子落上去，自己分成两半走了。',
    end: '老石直夸好刃',
    items: [[GREAT_POTION, 10]],
  },
  {
    no: 5,
    title: '赵刚·以武会友',
    errand: 'arena',
    of: GUARD,
    asks: '都说满山的妖物是你一个人打退的。我不是不信，我押了三个铜板。你去竞技场打一场，让我踏实踏实。',
    thanks: '服了！三个铜板变六个，我请你吃饼。一人一半。',
    end: '赵刚服了',
    items: [[standIns.prestige, 300]],
  },
  {
    no: 6,
    title: '李伯·神威初显',
    errand: 'godPower',
    of: ELDER,
    asks: '少侠立了这么大的功，走在街上，老朽家的狗还冲你叫。威望攒着不用，谁认得你？去晋一级神威，让它瞧瞧。',
    thanks: '方才你一进门，那狗自己坐下了。老朽养了它八年，头一回见它坐。',
    end: '李伯腰板也直了',
    items: [[STONE, 20]],
  },
  {
    no: 7,
    title: '百晓·返场一回',
    errand: 'rareBoss',
    of: STORYTELLER,
    asks: '天狼伏首那一回，听众不让散场，非要再看一只厉害的。稀有首领里头，你挑一只会会，脾气越大越好。我先磨墨。',
    thanks:
      '妙！我给它添了三句遗言。它原话说的什么？你光顾着躲，没听清？……那还是用我的。下回书，说的是老树底下那七只空碗，你可别误了时辰。',
    end: '百晓写进了书',
    items: [[SKILL_BOOK, 1]],
  },
];

/** By the last step of each chapter. */
const laterFavours: Record<string, (TownErrand | TownHunt)[]> = {
  第一碗茶: [
    {
      no: 8,
      title: '老金·押送灯油',
      errand: 'escortTonight',
      of: MERCHANT,
      asks: '镇里的灯都亮了，城外路上还黑着。我备了一车灯油，镖师怕黑，不肯走夜路。你连偷火的贼都追过，这一趟，你押？',
      thanks: '一滴没洒！……桶边怎么有个牙印？哦，我的，我当是香油。',
      end: '灯油送到了',
      items: [[LUCK_STONE, 2]],
    },
    {
      no: 9,
      title: '残灯照夜',
      deed: '送走',
      prey: '无灯怨魂',
      count: 15,
      level: 90,
      of: MINER,
      asks: '你在梦里挂的那盏灯太亮，又照来一群没灯的。我一合眼，就见他们在矿道口排队，还有插队的。你去送他们一程？',
      thanks: '都走了，一个没插队。末一个回头问，往后还亮不亮。我说，亮。',
      end: '怨魂已安',
      items: [[STAR_STONE, 2]],
    },
    {
      no: 9,
      title: '赵刚·先掰手腕',
      errand: 'personalBossTonight',
      of: GUARD,
      asks: '老树底下那只碗又蹦了，隔着半条街都听得见。脾气这么大，按它得有手劲！你先挑只首领掰掰手腕，练熟了再去。',
      thanks: '掰赢了？好手劲！……按碗的时候轻些，那是只碗。',
      end: '赵刚说手劲够了',
      items: [[STONE, 15]],
    },
    {
      no: 10,
      title: '织网成梦',
      deed: '劝走',
      prey: '织梦妖蛛',
      count: 18,
      level: 104,
      of: TAILOR,
      asks: '我夜夜梦见一群蛛儿替我裁衣裳，醒来一看，针脚比我的还密！再叫它们织下去，我就没饭吃了。你去同它们讲讲行规。',
      thanks: '肯走了？……它们落下一只袖子，比我缝的好。我收着，当是捡的。',
      end: '柳娘保住了饭碗',
      items: [[GOLD_BOX, 2]],
    },
  ],
  第二碗茶: [
    {
      no: 10,
      title: '小蝶·石头的谢礼',
      errand: 'digTonight',
      of: XIAODIE,
      asks: '会走的那块石头，塞给我一张纸，画了个圈，圈里又画个圈。准是藏宝图！我腿短，你去帮我挖，挖着了分你一半。',
      thanks: '真挖着啦？……我那一半先放你那儿，我花起来快。',
      end: '小蝶等着分宝',
      items: [[LUCK_STONE, 3]],
    },
    {
      no: 11,
      title: '石不能言',
      deed: '叫醒',
      prey: '守梦石卫',
      count: 18,
      level: 116,
      of: SMITH,
      asks: '铁枕头我多打了几只。梦里还有一队石卫，收兵鼓响那会儿正打盹，没听见，醒来照旧站岗。你去叫醒它们，好叫它们睡。',
      thanks: '叫醒了，再叫它们睡？……我师父也是这么管我的。',
      end: '石卫得歇',
      items: [[STAR_STONE, 3]],
    },
    {
      no: 11,
      title: '白芷·闻着就苦',
      errand: 'expCopyTonight',
      of: APOTHECARY,
      asks: '老树那头飘来一股药味，苦得我的蜜饯都皱了。后山祭坛的妖物闻了直打喷嚏，一声一个雷，我手一抖，抓错三味药。',
      thanks: '不响了。我静下心又抓了一遍，还是错三味。……原来不怪它们。',
      end: '喷嚏停了',
      items: [[GREAT_POTION, 10]],
    },
  ],
  第三碗茶: [
    {
      no: 12,
      title: '周莽·对牙印',
      errand: 'rareBossTonight',
      of: HUNTER,
      asks: '月亮缺的那口我看了，牙印不小。稀有首领里头，嘴大的有的是。你挑一只，叫它张嘴，我打了二十年猎，一对便知。',
      thanks: '对不上？那不是它。……打都打了，你替我赔个不是没有？',
      end: '牙印对过了',
      items: [[STAR_STONE, 2]],
    },
    {
      no: 12,
      title: '梦里绿林',
      deed: '追上',
      prey: '迷梦悍匪',
      count: 18,
      level: 128,
      of: PEDLAR,
      asks: '我梦见挑担赶集，叫迷梦悍匪抢了一担蜜饯，醒来担子真空了！他们喝药苦怕了，见甜的就抢。你替我要回来？',
      thanks: '蜜饯没了，钱倒给足了。还多出二两，说是上回喝药没付的。',
      end: '蜜饯有人付钱了',
      items: [[GOLD_BOX, 3]],
    },
    {
      no: 13,
      title: '青禾·谁跑得快',
      errand: 'arenaTonight',
      of: HERBALIST,
      asks: '我腿好了，如今满镇没人跑得过我！听说竞技场里有人腿脚更快，你先替我会会他，看他是跑得快，还是躲得快。',
      thanks: '是躲得快？那不算！我跑起来从来不躲。你看，额头这个包。',
      end: '青禾放心了',
      items: [[SKILL_PAGE, 6]],
    },
    {
      no: 13,
      title: '玄纹现世',
      deed: '劝走',
      prey: '玄纹妖蟒',
      count: 18,
      level: 142,
      of: BOATMAN,
      asks: '我夜夜梦见撑船，撑的不是竿，是条玄纹蟒。它也梦见我，嫌我手糙。你去把它们劝上岸，我想撑根真的竿。',
      thanks: '竿是竿了。……就是太直，撑着怪想它的。',
      end: '老葛有竿了',
      items: [[STAR_STONE, 4]],
    },
  ],
  第四碗茶: [
    {
      no: 14,
      title: '燕三·头一回送礼',
      errand: 'escortTonight',
      of: SCOUT,
      asks: '周家留我吃了饭，我想回份礼。不是偷的，买的！可东西一到我手上，手就痒，怕半路把自己劫了。你替我押这一趟？',
      thanks: '到了？一样没少？……东西送出去，心里也能踏实，我头一回晓得。',
      end: '礼送到周家了',
      items: [[LUCK_STONE, 4]],
    },
    {
      no: 14,
      title: '月落狼啸',
      deed: '追讨',
      prey: '吞月妖狼',
      count: 18,
      level: 157,
      of: HUNTER,
      asks: '梦里那群狼，嘴里还含着月亮渣，一打嗝就亮。我家的鸡梦见了，当是天亮，一宿打了九遍鸣。你去叫它们吐干净。',
      thanks: '鸡睡了，我也睡了。……你怎么还不睡？',
      end: '鸡睡着了',
      items: [[GOLD_BOX, 3]],
    },
    {
      no: 15,
      title: '道长·憋着的话',
      errand: 'personalBossTonight',
      of: MASTER,
      asks: '有人在碗里叹气，贫道听着耳熟。贫道也有句话，憋了好些年。听说该找个听不懂的喊一喊，你先找只首领，替贫道试试。',
      thanks: '喊了？痛快么？……那贫道改天也喊。改天。',
      end: '道长也想喊',
      items: [[SKILL_PAGE, 8]],
    },
  ],
  第五碗茶: [
    {
      no: 16,
      title: '老金·埋了一坛酒',
      errand: 'digTonight',
      of: MERCHANT,
      asks: '同李伯把话说开，我才想起来，头一年除夕我埋过一坛好酒，画了张图，又怕人偷，把图也埋了。你会挖，替我挖挖看？',
      thanks: '酒没了，坛里一张字条：“想喝就来敲门。”……是老李的字！',
      end: '挖着一张字条',
      items: [[LUCK_STONE, 5]],
    },
    {
      no: 15,
      title: '裂空之翼',
      deed: '送走',
      prey: '裂空妖蝠',
      count: 18,
      level: 172,
      of: COURIER,
      asks: '天上的缝一补，有群妖蝠没赶上出门，关在我梦里，倒挂着替我念信，念得谁都听见。快送走，末了那封别叫它们念！',
      thanks: '没念？……其实念了也好。那封是我写的，六年了，没敢寄。',
      end: '末一封没念',
      items: [[STAR_STONE, 5]],
    },
    {
      no: 17,
      title: '百晓·热热场子',
      errand: 'rareBossTonight',
      of: STORYTELLER,
      asks: '剩下两只碗，谁也不肯先开口。这叫冷场，我最懂！冷场就得有个嗓门大的先吼一声。稀有首领里头，你去请一只？',
      thanks: '吼得好，全镇都醒了，就那两只碗没醒。……看来等的不是嗓门，是人。',
      end: '全镇都醒了',
      items: [[SKILL_BOOK, 1]],
    },
  ],
  第七碗茶: [
    {
      no: 16,
      title: '太虚之门',
      deed: '劝歇',
      prey: '太虚石卫',
      count: 18,
      level: 186,
      of: GUARD,
      asks: '七位大侠回去了，梦里那道门敞着，石卫没门可守，全站在路边给人指路，指的还都是反的。同行一场，你劝它们歇了吧。',
      thanks: '歇了？有一个问我，城门口缺不缺人。……我说夜里冷，它说它是石头。',
      end: '石卫不指路了',
      items: [[GOLD_BOX, 4]],
    },
    {
      no: 18,
      title: '守树·添一套碗',
      errand: 'escortTonight',
      of: KEEPER,
      asks: '桌上八只碗，没有两只配对的。镇上的窑新烧了一套，你替我押过来？旧的不扔。新的，留给往后来的人。',
      thanks: '一只没碎。……你看，桌子越来越小，人越来越多，真好。',
      end: '新碗到了',
      items: [[LUCK_STONE, 6]],
    },
    {
      no: 17,
      title: '门后余响',
      deed: '劝走',
      prey: '太虚石卫',
      count: 20,
      level: 200,
      of: ELDER,
      asks: '老朽夜夜梦见那道门，门里有说有笑的。石卫也爱听，扒着门缝，把路堵严实了。你去请它们让让，老朽也想听一耳朵。',
      thanks: '听见了，听见了。……在商量下回谁付茶钱。',
      end: '李伯听见了',
      items: [[STAR_STONE, 6]],
    },
  ],
};

/**
 * Tests for the key, not its value, so an errand must not be given a `prey`, not even an undefined
 * one.
 */
const isHunt = (one: TownErrand | TownHunt): one is TownHunt => 'prey' in one;

/**
 * Goes from the id of a chapter's last step to its title, and by the title to the list of favours:
 * 10069 leads to 第一碗茶 and its four tasks.
 */
function favoursBehind(step: string) {
  // Chapter ends are strings and the ids of steps are numbers, hence the conversion. An id that
  // the main line lacks would fail right here, on reading `title` of undefined.
  const title = mainLine.find(({ id }) => String(id) === step)!.title;
  // The record's type claims a list for whatever title is asked, so the compiler doesn't call for
  // this check. It runs while the module loads, and a renamed or new chapter end stops the start
  // instead of quietly losing its favours. An empty list passes.
  if (!laterFavours[title])
    throw new Error(
      `A chapter ends with "${title}", and \`laterFavours\` has none behind it. Old ends stay where they are`,
    );
  // This is the shared array itself; the caller copies its entries before adding to them.
  return laterFavours[title];
}

/**
 * The first end belongs to `firstErrands`. The others are matched by index with `theSeven`, so the
 * end at index 0 of `laterEnds` goes with level 93. Both must keep the same order, and an end
 * beyond the last sequel would throw.
 */
const [firstEnd, ...laterEnds] = chapterEnds;

/** All of them, in the order in which the list names them, each with the step behind which it comes. */
const inOrder = [
  ...firstErrands.map((one) => ({ ...one, behind: firstEnd })),
  ...laterEnds.flatMap((behind, i) =>
    favoursBehind(behind).map((one) => ({ level: theSeven[i].level, ...one, behind })),
  ),
].map((one, i, { length }) => ({ ...one, place: i - length }));

/**
 * Split after the places are given, so that errands and hunts still interleave when they meet in
 * one list. With 27 tasks the places run from -27 to -1: errand 8 has -20, hunt 9 has -19 and
 * errand 9 has -18. One more task at the end moves the earlier places down by one, so nothing
 * lasting should hang on `place`.
 */
export const townErrands = inOrder.filter((one): one is Placed<TownErrand> => !isHunt(one));
/**
 * The remaining nine, in the same numbering; hunt 17 closes the whole list at -1.
 */
export const townHunts = inOrder.filter((one): one is Placed<TownHunt> => isHunt(one));
