/*
 * Builds one row of the pool by filling the slots of OrderCard, and sets a purchase need below it
 * when one is given. Whether the order is over is worked out from the order and the clock at each
 * draw, and steers the colours, countdown, notices and buttons. When the countdown ends, the row
 * redraws itself and asks for a new list. Button taps leave as an ItemActionEvent, through the
 * callback or as an app event.
 */
import {memo, useReducer} from 'react';
import {type StyleProp, Text, type ViewStyle} from 'react-native';
import {emit} from '../../../host/events';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {type ItemAction, OrderPageType} from '../codes';
import {EventName_WaitOrderList_ItemAction, type ItemActionEvent} from '../events';
import {PoolOrderCountdown} from '../PoolOrderCountdown';
import type {PoolAreaFilter, PoolOrder, PoolPurchaseNeed, PoolStoreInfo} from '../records';
import {ActionButtons} from './ActionButtons';
import {AddressLine, shortArea} from './AddressLine';
import {HcPurchaseNeedCard} from './HcPurchaseNeedCard';
import {OrderCard} from './OrderCard';
import {openOrder} from './openOrder';
import {PoolDistanceLabel} from './PoolDistanceLabel';
import {OwnQuote, PriceBlock} from './PriceBlock';
import {useMultiple} from './scale';
import {hasExpired, hasRunningQuote, isOpenOrder, isQuoteOrder, orderStatusText, rowButtons} from './status';
import {HighPriceStrip, OrderNotices, SubsidyStrip} from './tags';

// All functions must stay the same between redraws of the list: a row is drawn again only when its order changes.
interface Props {
  /**
   * Compared by reference in memo, so a changed order has to arrive as a new object; one changed
   * in place would keep its old row.
   */
  item: PoolOrder;
  /**
   * Lets PriceBlock find out whether the shop lacks a qualification for seeing prices.
   */
  store?: PoolStoreInfo | null;
  cityInfo?: PoolAreaFilter | null;
  /**
   * Decides which buttons the row gets, and goes along to the detail page.
   */
  pageType?: OrderPageType;
  /** The row stands in a pool that was pushed as a page of its own. */
  isChildPage?: boolean;
  /**
   * Chooses the prompt for an unknown distance: showStoreLocalErrModal when granted,
   * showLocalModal when not.
   */
  localPermission?: boolean;
  /** A purchase need that stands below this row. */
  hcItemData?: PoolPurchaseNeed;
  /**
   * Reaches the order's card only, not the purchase need below it.
   */
  customStyle?: StyleProp<ViewStyle>;
  /** Loads the list anew. */
  endCallback?: () => void;
  /** Gets the row's actions instead of the pool. */
  otherListActionCallback?: (event: ItemActionEvent) => void;
  showSubsidiesMoneyTip?: (text: string) => void;
  showLocalModal?: () => void;
  showStoreLocalErrModal?: () => void;
  toRealNameAuth?: () => void;
  toStoreAuth?: () => void;
  showPriceTips?: () => void;
  /**
   * Gets the order or the need, depending on whose navigation button was tapped; without it
   * neither has one.
   */
  toNavi?: (place: PoolOrder | PoolPurchaseNeed) => void;
}

/** One order of the pool. */
export const PoolOrderItem = memo((props: Props) => {
  const {
    item,
    store,
    pageType = OrderPageType.Normal,
    isChildPage,
    localPermission,
    hcItemData,
    endCallback,
    toNavi,
  } = props;
  const {showLocalModal, showStoreLocalErrModal} = props;
  // Comes from the store, so a login redraws the row even though memo sees the same props.
  const loginState = useStore(({user}) => user.loginState);
  const multiple = useMultiple();
  // The count itself is never read. Raising it forces a draw, which compares the unchanged order
  // with the clock again.
  const [, redraw] = useReducer((turn: number) => turn + 1, 0);
  // expired_time is in seconds: 1700000000 is compared as 1700000000000 ms. An order without a
  // positive time doesn't expire, nor does one that is no longer open.
  const isExpired = hasExpired(item);
  // Wider than isExpired, as it also covers orders that are no longer open. The buttons get the
  // narrower isExpired because rowButtons checks the state itself.
  const over = isExpired || !isOpenOrder(item);

  // isChildPage is put on a copy, so the list's own order stays as it was.
  const act = (action: ItemAction) => {
    const event: ItemActionEvent = {item: isChildPage ? {...item, isChildPage} : item, action};
    // The callback replaces the event; sending both would have the action handled twice.
    if (props.otherListActionCallback) props.otherListActionCallback(event);
    else emit(EventName_WaitOrderList_ItemAction, event);
  };
  const open = () => openOrder(item, pageType);
  // The redraw shows the order as expired at once, also where no endCallback is given or the new
  // list takes a while.
  const timeIsUp = () => {
    redraw();
    endCallback?.();
  };
  // A running quote on an order that has since been taken no longer counts, so the quote
  // disappears with the buttons.
  const quoted = hasRunningQuote(item) && isOpenOrder(item);

  // The countdown gets the seconds left: an expired_time 90 s ahead gives 90. For an order to
  // quote on PriceBlock draws nothing, so the text after it stands alone: the shop's quote if one
  // is running, else store_price_count or its fallback. The need lies outside OrderCard, so
  // tapping it doesn't open the order.
  return (
    <>
      <OrderCard
        item={item}
        multiple={multiple}
        status={orderStatusText(item, isExpired)}
        dull={over}
        onPress={open}
        style={props.customStyle}
        address={
          <AddressLine
            area={shortArea(item.area_info, !!props.cityInfo?.city?.area_id)}
            address={item.receive_address}
            multiple={multiple}
            onPress={open}
            toNavi={toNavi && (() => toNavi(item))}
          >
            <PoolDistanceLabel
              item={item}
              localPermission={localPermission}
              showLocalModal={showLocalModal}
              showStoreLocalErrModal={showStoreLocalErrModal}
              toDetail={open}
            />
          </AddressLine>
        }
        countdown={
          !over &&
          Number(item.expired_time) > 0 && (
            <PoolOrderCountdown
              countdownTime={Number(item.expired_time) - Date.now() / 1000}
              within={3600}
              endCallback={timeIsUp}
            />
          )
        }
        notes={
          <>
            {isOn(item.is_problem_order) && <SubsidyStrip item={item} multiple={multiple} />}
            {Number(item.high_price_rate) > 0 && <HighPriceStrip item={item} multiple={multiple} />}
            {!over && <OrderNotices item={item} multiple={multiple} />}
          </>
        }
        price={
          <>
            <PriceBlock
              item={item}
              store={store}
              loginState={loginState}
              multiple={multiple}
              isQuoted={quoted}
              toRealNameAuth={props.toRealNameAuth}
              toStoreAuth={props.toStoreAuth}
              showPriceTips={props.showPriceTips}
            />
            {quoted ? (
              <OwnQuote price={item.store_price} multiple={multiple} />
            ) : (
              isQuoteOrder(item) && (
                <Text style={[s.c_6, {fontSize: 12 * multiple}]}>{item.store_price_count || '先评估，后报价'}</Text>
              )
            )}
          </>
        }
        buttons={<ActionButtons buttons={rowButtons(item, pageType, isExpired)} multiple={multiple} onAction={act} />}
      />
      {!!hcItemData?.order_id && (
        <HcPurchaseNeedCard
          item={hcItemData}
          cityInfo={props.cityInfo}
          localPermission={localPermission}
          showLocalModal={showLocalModal}
          showStoreLocalErrModal={showStoreLocalErrModal}
          toNavi={toNavi && (() => toNavi(hcItemData))}
        />
      )}
    </>
  );
});
