/*
 * Runs the recipe page. The tabs choose a page of the model's map, the tree a recipe in it, and
 * select() makes this the chosen one, bounds the number of crafts and draws the product. A change
 * of the bag refreshes what is shown, while PROP_MIX or a new level rebuilds the book through
 * openBook(), which returns to the chosen recipe if it can. A press on the button goes to judge(),
 * which checks ingredients, money and room in this order before it sends the request.
 */
import { TIP_BAG_FULL, TIP_MONEY_SHORT } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { mergeGoods, readItemPair, readItems } from '../../../core/helpers/goods';
import { checkIsEnough, standing } from '../../../core/helpers/requirements';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { UIHelper } from '../../../ui/UIHelper';
import { currencyOf } from '../../../ui/widgets/currency';
import { setInviting } from '../../../ui/widgets/setInviting';
import { UINumBar } from '../../../ui/widgets/UINumBar';
import { UITree } from '../../../ui/widgets/UITree';
import type { MixtureItemVo } from '../../bag/MixtureVo';
import { forgingSystems } from '../terms';
import { MixtureUI, TAB } from './MixtureUI';
import { isInviting } from './SynthesisModel';
import { SynthesisProxy } from './SynthesisProxy';
import { SynthMenuPanel } from './SynthMenuPanel';
import { materialCosts, replacedByCraft } from './terms';

const TIP_INGREDIENT_SHORT = 816;
/** Of a recipe without ingredients, which nothing else bounds. */
const MOST_CRAFTS = 999;
const DOT_INSET = 20;

/** The book of recipes. The number of crafts stays from product to product, as far as each allows it. */
export class SynthesisMediator extends UIBase<InstanceType<typeof MixtureUI>> {
  private _tree!: UITree<MixtureItemVo>;
  private _number!: UINumBar;
  /** It stays also when it has left the book, as a gear recipe does once its piece would be no gain. */
  private readonly _recipe = this.choice(() => {
    const { synthesis } = Global.model;
    return synthesis.recipeAt(synthesis.redPointPos);
  });

  override get mdrName() {
    return 'SynthesisMediator';
  }

  private get pages(): string[] {
    // The order of the keys is the order of the tabs. An index is turned back into a page through
    // this list, so the tabs have to be set again when the map changes.
    return [...Global.model.synthesis.mainData.keys()];
  }

  protected override initMdr() {
    const ui = (this._view = new MixtureUI());
    this._tree = new UITree(ui.panle_list, SynthMenuPanel, ({ value }) => value && this.select(value));
    this._number = new UINumBar(ui.numberSp, () => this.drawProduct());
    // A negative index means that no tab is selected, and opens nothing.
    ui.tabList.selectHandler = (tab) => tab >= 0 && this.openTab(tab);
    ui.tabList.renderHandler = (cell, tab) => {
      const page = this.pages[tab];
      cell.name = page;
      cell.tabBtn.skin = `Forging/${page}.png`;
      cell.tabBtn.selected = tab === ui.tabList.selectedIndex;
      UIHelper.showBtnRedPoint(
        cell,
        Global.model.synthesis.getHongDIanByMainKey(page),
        TAB.width - DOT_INSET,
      );
    };
    ui.list_get1.renderHandler = ({ lb_text1 }, i) => (lb_text1.text = String(ui.list_get1.getItem(i)));
    ui.hecBtn.on('click', this, this.judge);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.PROP_MIX, this.openBook);
    // New levels bring recipes.
    this.subscribe(EventEnum.UPDATE_LV, this.openBook);
  }

  protected override opened() {
    const { synthesis } = Global.model;
    synthesis._isrefreshTab = true;
    const linked = synthesis.recipeAt(synthesis.linkedPlace);
    synthesis._paramtype = '';
    // A linked recipe replaces the earlier choice unless the page is being filled anew. It is
    // picked before openBook(), which starts from the chosen recipe.
    if (linked && !isFilledAnew()) this._recipe.pick(linked);
    this.openBook();
  }

  // ---------------------------------------------------------------- the book

  /** It may have other pages than before. */
  private openBook() {
    const { synthesis } = Global.model;
    synthesis._isrefreshTab = true;
    const recipe = this._recipe.value;
    // Without a recipe, or with one that has left the book, the present tab is kept and -1 stands
    // for no row. The index is read here because showTabs() empties the list.
    const [tab, group, leaf] = (recipe && synthesis.placeOf(recipe.id)) ?? [
      this._view.tabList.selectedIndex,
      -1,
      -1,
    ];
    this.showTabs(tab);
    // Comes after showTabs(): selecting a tab leads to openTab(), which gives the tree new data
    // and a position of its own.
    this._tree.setPos(group, leaf);
    if (recipe) this.select(recipe);
  }

  /** What was made may have taken its page out of the book. */
  private showTabs(tab: number) {
    const { tabList, box_empty, box_detail } = this._view;
    const { pages } = this;
    tabList.array = [];
    tabList.array = pages;
    box_empty.showIf(!pages.length);
    // With three pages left, a tab of 3 becomes 2, and a tab of -1 becomes 0.
    if (pages.length) tabList.selectedIndex = Math.max(0, Math.min(tab, pages.length - 1));
    else {
      this._tree.dataSource = {};
      this._recipe.forget();
      box_detail.visible = false;
    }
  }

  private openTab(tab: number) {
    const { synthesis } = Global.model;
    this._tree.dataSource = synthesis.mainData.get(this.pages[tab]) ?? {};
    this._tree.setPos(...synthesis.getSeconds(tab));
  }

  private refresh() {
    this._tree.refresh();
    // While all groups are folded the tree selects nothing, and the last product stays.
    const recipe = this._recipe.value;
    if (recipe && !this._tree.selected) this.select(recipe);
    this._view.tabList.refresh();
  }

  // ---------------------------------------------------------------- the product

  private select(recipe: MixtureItemVo) {
    // A negative maxNum means no bound. Going from 10 crafts to a recipe that allows 4 sets the
    // number back to 1, not to 4. A maxNum of 0 still leaves 1, so that the product can be looked
    // at and judge() can say what is short.
    const most = recipe.maxNum < 0 ? MOST_CRAFTS : recipe.maxNum;
    // Picked before the number changes, since the handler of the number bar draws whatever recipe
    // is chosen.
    this._recipe.pick(recipe);
    if (most < this._number.value) this._number.value = 1;
    this._number.maxNum = Math.max(1, most);
    this.drawProduct();
  }

  private drawProduct() {
    const { _view: ui } = this;
    const { props, synthesis, user } = Global.model;
    const recipe = this._recipe.value;
    const product = recipe && props.getPropVoByID(recipe.id);
    // A recipe whose product is unknown leaves the page as it was.
    if (!product) return;
    const times = this._number.value;
    ui.box_detail.visible = true;
    ui.ring.show(recipe, times);
    ui.nameTxt.text = product.name;
    ui.nameTxt.color = product.color;
    // Line breaks and semicolons both end a line here: "a;b" becomes "a<br>b".
    ui.des.html = product.des.replace(/\r?\n|;/g, '<br>');
    // This page itself is left out of the ways to get the product. Links without a label drop out
    // in the next step, and with none left the whole block is hidden.
    const otherWays = product.way.filter((link) => Number(link) !== forgingSystems.synthesis);
    ui.list_get1.array = otherWays.flatMap((link) => user.linkVos[link]?.label ?? []);
    ui.getWaySp.visible = ui.list_get1.length > 0;
    ui.priceSp.show(recipe.consumType, recipe.consumBindMoney * times);
    ui.priceSp.visible = recipe.consumBindMoney > 0;
    // What has left the book would gain him nothing.
    setInviting(ui.hecBtn, isInviting(recipe) && !!synthesis.placeOf(recipe.id));
  }

  private judge() {
    const { props, tips } = Global.model;
    const recipe = this._recipe.value;
    const times = this._number.value;
    if (!recipe) return;
    // Tests the amounts for a single craft, as the number bar already keeps the number within
    // maxNum. The first material that falls short is reported, with its count for all crafts: 2
    // apiece at 5 crafts gives 10.
    const short = materialCosts(recipe).find(({ kind, parts }) => !checkIsEnough([kind], [parts.join()]));
    if (short) {
      tips.showTip(TIP_INGREDIENT_SHORT);
      const [id, count] = short.parts;
      return currencyOf(id).tellShort(Number(count) * times);
    }
    // Unlike the ingredients, the money is tested for all crafts at once.
    if (!checkIsEnough([recipe.consumType], [String(recipe.consumBindMoney * times)])) {
      tips.showTip(TIP_MONEY_SHORT);
      return void this._view.priceSp.check();
    }
    const costs = mergeGoods(recipe.consumeitemParArr.map(readItemPair), times);
    // A piece that the craft replaces saves one place: three crafts then need room for two
    // products, and a single craft for none, so cellsFor() gets an empty list.
    const spare =
      times - Number(!!replacedByCraft(recipe, times, standing, (id) => props.getEquipVoById(id)));
    const cells = props.cellsFor(spare ? [readItems(recipe.id, spare)] : [], costs);
    // makeRoom() gets its turn when the room does not suffice; the tip appears, and nothing is
    // sent, if that fails too.
    if (!props.hasRoom(cells) && !props.makeRoom()) return tips.showTip(TIP_BAG_FULL);
    SynthesisProxy.instance.Synthesis(recipe.id, times);
  }
}
