/*
 * Shows the late-order card on a dimmed screen of its own and carries out the choice made there.
 * The reminder is itself the top route, so it judges by the route below. If that page already
 * holds the wanted list, it gets an event and the reminder just goes away; otherwise the wanted
 * page is pushed or takes the reminder's place. The caller's callback hangs on unmounting, which
 * these ways out share.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {BottomClose} from '../../Component/CommonAlertModal';
import Page from '../../Component/Page';
import {
  EventName_CloseVideo,
  EventName_ToInvoiceStatusList,
  EventName_ToReceiveStatusList,
  emit,
} from '../../host/events';
import {getPreviousRoutName, PushToPage, RemovePageByName, ReplaceToPage} from '../../navigation';
import * as s from '../../style';
import {OrderOutTimeCard, type OrderOutTimeData, type OrderOutTimeTarget} from './OrderOutTimeCard';
import {openAutoInvoice} from './OrderOutTimeModal';

export interface OrderOutTimeParams {
  /**
   * If it is missing, the card gets an empty object and shows no sections.
   */
  data: OrderOutTimeData;
  /** Parameters of the screen below. */
  routeParam: object;
  /** Runs when the reminder is gone. */
  callback: () => void;
}

/** The reminder of late orders as a screen, for phones that cannot show a modal over everything. */
export default class OrderOutTimePage extends Page<OrderOutTimeParams> {
  /**
   * Closing, choosing a section and being replaced by the order list all end in an unmount, so the
   * callback needs no call of its own in each of those paths.
   */
  componentWillUnmount() {
    this.call('callback');
  }

  private dismiss = () => RemovePageByName('OrderOutTimePage');

  private go = (target: OrderOutTimeTarget) => {
    // Read before anything else, because dismissing or pushing changes what lies below.
    const below = getPreviousRoutName();
    if (target === 'autoInvoice') {
      this.dismiss();
      // A plain timer and not one tied to the component, which `dismiss` removes before the half
      // second is over.
      setTimeout(openAutoInvoice, 500);
    } else if (target === 'invoices') {
      if (below === 'OrderInvoiceManagePage') emit(EventName_ToInvoiceStatusList, 0);
      else if (below === 'SaaSVideoPlayerPage') emit(EventName_CloseVideo);
      // Removed before the push, so that going back from the invoice page does not lead to the
      // reminder.
      this.dismiss();
      if (below !== 'OrderInvoiceManagePage') PushToPage('OrderInvoiceManagePage');
    } else if (below === 'OrderListMainPage') {
      emit(EventName_ToReceiveStatusList, target);
      this.dismiss();
    } else ReplaceToPage('OrderListMainPage', {page: target});
  };

  render() {
    return (
      <View style={[s.flex1, s.center, {backgroundColor: 'rgba(0,0,0,0.4)'}]}>
        <View style={[s.bgc_w, styles.card]}>
          <ScrollView style={{flexGrow: 0}}>
            <OrderOutTimeCard data={this.given('data') ?? {}} go={this.go} />
          </ScrollView>
        </View>
        <BottomClose onPress={this.dismiss} />
      </View>
    );
  }
}

/**
 * With flexGrow 0 on the ScrollView, the card is as tall as its content and scrolls only once it
 * reaches 80% of the height.
 */
const styles = StyleSheet.create({
  card: {width: s.SCREEN_WIDTH - 64, maxHeight: '80%', borderRadius: 14, overflow: 'hidden'},
});
