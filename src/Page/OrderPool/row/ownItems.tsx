/*
 * Draws the rows of the shop's own lists, its quotes and the orders assigned to it. MyQuoteItem
 * and AssignedOrderItem only choose the page type and the status text; OwnOrder fills the
 * OrderCard for both. receiveType runs through all of it: it decides the page a tap opens, the
 * dull look, and whether price, notices and buttons appear. Answers to an order leave as events,
 * so these rows change nothing themselves.
 */
import {memo} from 'react';
import {Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Touch} from '../../../Component/Touch';
import {emit} from '../../../host/events';
import {OrderState} from '../../../model/order';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {type ItemAction, OrderPageType, OrderReceiveType} from '../codes';
import {EventName_WaitOrderList_ItemAction, type ItemActionEvent} from '../events';
import type {PoolOrder} from '../records';
import {ActionButtons} from './ActionButtons';
import {AddressLine, shortArea} from './AddressLine';
import {OrderCard} from './OrderCard';
import {openOrder} from './openOrder';
import {PoolDistanceLabel} from './PoolDistanceLabel';
import {Amount, OwnQuote, priceRed} from './PriceBlock';
import {useMultiple} from './scale';
import {hasExpired, isQuoteOrder, quoteStatus, rowButtons} from './status';
import {OrderNotices, SubsidyStrip} from './tags';

interface Props {
  item: PoolOrder;
  /**
   * Only UnderWay brings notices and buttons, Expired greys the row, and Received opens the shop's
   * own order page.
   */
  receiveType: OrderReceiveType;
  /**
   * Copied onto the order in each event, so that a listener can tell which pool the tap came from.
   */
  isChildPage?: boolean;
  /**
   * Called with the order's problem_desc_txt, and not at all when that is empty.
   */
  showSubsidiesMoneyTip?: (text: string) => void;
  showLocalModal?: () => void;
  /**
   * Opens on an unknown distance, because these rows pass localPermission as granted.
   */
  showStoreLocalErrModal?: () => void;
  toNavi?: (order: PoolOrder) => void;
}
interface RowProps extends Props {
  /**
   * Picks the pair of buttons, and lets the shop's own quote appear on the OfferPrice page only.
   */
  pageType: OrderPageType;
  status: string;
  /** A tap chooses the row; its buttons would do nothing. */
  isBatch?: boolean;
}

/** A row of the shop's own lists: what it is about, what it brings, and the answers that are still open. */
const OwnOrder = ({item, receiveType, isChildPage, pageType, status, isBatch, toNavi, ...prompts}: RowProps) => {
  // Taken once and handed down, so all parts of the row grow alike.
  const m = useMultiple();
  const open = () => openOrder(item, pageType, receiveType);
  // The order in the list stays untouched, as the mark goes onto a copy; satisfies checks the
  // event's shape without changing its type.
  const act = (action: ItemAction) =>
    emit(EventName_WaitOrderList_ItemAction, {
      item: isChildPage ? {...item, isChildPage} : item,
      action,
    } satisfies ItemActionEvent);
  // Used twice: for the strip, which shows whether or not there is a price, and for the sum after
  // subsidy, which needs hasPrice too.
  const subsidised = isOn(item.is_problem_order);
  // Until one quote has won, an order to quote on has no price.
  const hasPrice = !isQuoteOrder(item) || receiveType === OrderReceiveType.Received;
  // The shop's quote needs a price above 0; a missing one becomes NaN and drops out the same way.
  // Assigned orders get their buttons without a look at order_state, while quotes need an open
  // order. In batch mode the buttons are left out altogether.
  return (
    <OrderCard
      item={item}
      multiple={m}
      status={status}
      dull={receiveType === OrderReceiveType.Expired}
      onPress={open}
      address={
        <AddressLine
          area={shortArea(item.area_info)}
          address={item.receive_address}
          multiple={m}
          onPress={open}
          toNavi={toNavi && (() => toNavi(item))}
        >
          <PoolDistanceLabel
            item={item}
            localPermission
            showLocalModal={prompts.showLocalModal}
            showStoreLocalErrModal={prompts.showStoreLocalErrModal}
            toDetail={open}
          />
        </AddressLine>
      }
      notes={
        <>
          {subsidised && (
            <Touch
              onPress={() => item.problem_desc_txt && prompts.showSubsidiesMoneyTip?.(item.problem_desc_txt)}
              style={{alignSelf: 'flex-start', maxWidth: '100%'}}
            >
              <SubsidyStrip item={item} multiple={m} />
            </Touch>
          )}
          {receiveType === OrderReceiveType.UnderWay && <OrderNotices item={item} multiple={m} />}
        </>
      }
      price={
        <View>
          {hasPrice && <Amount price={item.order_amount} multiple={m} />}
          {hasPrice && subsidised && (
            <Text style={[priceRed, {fontSize: 12 * m}]}>
              最高补贴后 <Text style={s.fw_m}>￥{item.rebate_money}</Text>
            </Text>
          )}
          {pageType === OrderPageType.OfferPrice && Number(item.price) > 0 && (
            <OwnQuote price={item.price} multiple={m} />
          )}
        </View>
      }
      buttons={
        !isBatch && (
          <ActionButtons
            buttons={rowButtons(item, pageType, hasExpired(item), receiveType)}
            multiple={m}
            onAction={act}
          />
        )
      }
    />
  );
};

interface QuoteProps extends Props {
  /** Several quotes are being chosen to be taken back. */
  isBatch?: boolean;
  /**
   * Left out, it counts as not chosen.
   */
  isSelect?: boolean;
  /**
   * Gets the order on every tap, chosen or not; the row keeps no choice of its own, so the list
   * has to pass isSelect back.
   */
  batchSelect?: (order: PoolOrder) => void;
}
/** An order on which the shop has quoted. */
export const MyQuoteItem = memo(({isBatch, isSelect, batchSelect, ...props}: QuoteProps) => {
  // Only the three batch props were split off, so item and receiveType still reach OwnOrder
  // through the spread.
  const {item, receiveType} = props;
  // An order is late either by the clock while still listed as open, or by its own state. This
  // matters only for lost quotes: UnderWay and Received are answered first, and an order_state of
  // 60 gives "已被抢" even when the time is over too.
  const {text} = quoteStatus(item, receiveType, hasExpired(item) || String(item.order_state) === OrderState.expired);
  const row = <OwnOrder {...props} pageType={OrderPageType.OfferPrice} status={text} isBatch={isBatch} />;
  if (!isBatch) return row;
  // pointerEvents keeps touches from the card inside, so a tap on the address or the navigation
  // button also chooses the row instead of opening a page.
  return (
    <Touch
      role="checkbox"
      selected={isSelect}
      quick
      label={`选择${item.receive_address ?? ''}`}
      onPress={() => batchSelect?.(item)}
    >
      <View style={[s.flexRow, s.aCenter]} pointerEvents="none">
        <View style={[s.center, {width: 34, paddingLeft: 10}]}>
          <RadioMark on={!!isSelect} size={20} />
        </View>
        <View style={s.flex1}>{row}</View>
      </View>
    </Touch>
  );
});

/**
 * Needs an entry for each outcome, as the status is looked up without a fallback.
 */
const assignedTexts = {
  [OrderReceiveType.UnderWay]: '待接单',
  [OrderReceiveType.Received]: '已接单',
  [OrderReceiveType.Expired]: '已失效',
};
/** An order that a dealer has assigned to the shop. */
export const AssignedOrderItem = memo((props: Props) => (
  <OwnOrder {...props} pageType={OrderPageType.MyAssign} status={assignedTexts[props.receiveType]} />
));
