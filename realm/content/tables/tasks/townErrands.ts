// What the people of the town ask for once the first evening's story is told.
import { GREAT_POTION, SKILL_BOOK, SKILL_PAGE, STONE } from '../../../../src/core/commonItems';
import { standIns } from '../../../../src/core/helpers/goods';
import type { errands } from './errands';
import { ELDER, GUARD, MASTER, SMITH, STORYTELLER, TAILOR } from './people';
import { FEATHER, WHETSTONE } from './Step';

interface TownErrand {
  /** Among them, for good. */
  no: number;
  title: string;
  errand: keyof typeof errands;
  /** Who asks for it, and how; and what he says to who comes back to him when it is done. */
  of: number;
  asks: string;
  thanks: string;
  /** What they say of it in the list: eight characters at most. */
  end: string;
  items: [id: string, count: number][];
}

/** One after another. Each gives what the next one needs. */
export const townErrands: TownErrand[] = [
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
