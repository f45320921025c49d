/*
 * Sends the market's requests and stores what the server reports in `Global.model.market`. `init`
 * has to run before answers can arrive, as it ties each message to its handler. The handlers for
 * listings, own goods and records replace the stored list first and then raise an event, so
 * listeners read the new state from the model. The answer about the maximum is stored without an
 * event.
 */
import {
  CS666_AuctionShowSchema,
  CS670_AuctionBuySchema,
  CS671_AuctionSellSchema,
  CS672_AuctionAgainSellSchema,
  CS673_AuctionNoSellSchema,
  CS674_AuctionGetBackSchema,
  CS677_AuctionIsMaxSchema,
  type SC667_AuctionAllInfo,
  SC667_AuctionAllInfoSchema,
  type SC668_AuctionMyInfo,
  SC668_AuctionMyInfoSchema,
  type SC669_AuctionRecordInfo,
  SC669_AuctionRecordInfoSchema,
  type SC677_AuctionIsMax,
  SC677_AuctionIsMaxSchema,
} from '#proto/auction';
import { ItemContainerTypeEnum } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** The market's messages. Buying and selling have no answers: whoever does either asks for the lists again. */
export class MarketProxy extends Single {
  static get instance(): MarketProxy {
    return single(MarketProxy);
  }

  init() {
    ClientSocket.listen(SC667_AuctionAllInfoSchema, this, this.onAuctionAllInfoResult);
    ClientSocket.listen(SC668_AuctionMyInfoSchema, this, this.onAuctionMyInfoResult);
    ClientSocket.listen(SC669_AuctionRecordInfoSchema, this, this.onAuctionRecordInfoResult);
    ClientSocket.listen(SC677_AuctionIsMaxSchema, this, this.onAuctionMaxResult);
  }

  // ---------------------------------------------------------------- requests

  /** `type` is a value of `AuctionShowType`, `param` the category. */
  sendAuctionShow(type: number, param = '') {
    ClientSocket.send(CS666_AuctionShowSchema, { type, param });
  }

  /** `gold` is what the player has agreed to spend on missing money. */
  sendAuctionBuy(id: string, singleprice: number, gold: number) {
    ClientSocket.send(CS670_AuctionBuySchema, { id, singleprice, gold });
  }

  sendAuctionSell(pos: number, count: number, price: number) {
    // Sales come from the backpack alone, so callers give just the position within it.
    const indexX = ItemContainerTypeEnum.BACKPACK;
    ClientSocket.send(CS671_AuctionSellSchema, { indexX, indexY: pos, count, price });
  }

  sendAuctionAgainSell(id: string, price: number) {
    ClientSocket.send(CS672_AuctionAgainSellSchema, { id, price });
  }

  sendAuctionNoSell(id: string) {
    ClientSocket.send(CS673_AuctionNoSellSchema, { id });
  }

  sendAuctionGetBack(id: string) {
    ClientSocket.send(CS674_AuctionGetBackSchema, { id });
  }

  /**
   * The request carries no fields; its answer ends up in `saleIsMax`.
   */
  sendAuctionMax() {
    ClientSocket.send(CS677_AuctionIsMaxSchema);
  }

  // ---------------------------------------------------------------- what the server tells

  private onAuctionAllInfoResult({ typeStr, dataList }: SC667_AuctionAllInfo) {
    const { market, props } = Global.model;
    // Replaces the list of this one category; those of other categories stay as they were last
    // told.
    market.allData[typeStr] = dataList.map((listing) => {
      const item = props.getItemVoById(listing.itemid);
      // A piece of equipment counts by its phase, even if that is 0. For other items `||` passes
      // over a level of 0: level 0 and colour 4 give 4, level 30 and colour 4 give 30. An item
      // unknown to both tables gets 0, so sorting has a number to compare.
      const quality = props.getEquipVoById(listing.itemid)?.phase ?? (item?.lv || item?.quality) ?? 0;
      return { ...listing, quality };
    });
    // The category goes along, so a listener can tell whether the list it shows is meant.
    MessageManager.event(EventEnum.MARKET_ALL_DATA, typeStr);
  }

  private onAuctionMyInfoResult({ dataList }: SC668_AuctionMyInfo) {
    Global.model.market.myData = dataList;
    MessageManager.event(EventEnum.MARKET_MY_DATA);
    // Own listings have changed or been asked for, so whether the maximum is reached is asked
    // anew. That answer comes later: at the event above `saleIsMax` may still hold the old value.
    this.sendAuctionMax();
  }

  private onAuctionRecordInfoResult({ dataList }: SC669_AuctionRecordInfo) {
    Global.model.market.recordInfo = dataList;
    MessageManager.event(EventEnum.MARKET_RECORD);
  }

  private onAuctionMaxResult({ isMax }: SC677_AuctionIsMax) {
    // No event tells of this, so whoever needs the value reads it at the moment of use.
    Global.model.market.saleIsMax = isMax;
  }
}
