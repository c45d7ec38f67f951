/*
 * Loads the adverts for the invoice page and swipes through them in a strip of fixed proportions.
 * A tap first reports the click and then opens the target of the advert. Until adverts have come,
 * the component takes up no room at all.
 */
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {statisticsClickAdv} from '../../../services/adverts';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {InvoiceAdvert} from '../api';

/** Adverts about invoices; nothing without them. */
export class InvoiceAdBanner extends Living<object, {adverts: InvoiceAdvert[]}> {
  state = {adverts: [] as InvoiceAdvert[]};

  componentDidMount() {
    this.readAlways(this.read);
  }
  private read = async () => {
    const {ok, data} = await this.latest('adverts', ask('seller_invoice_get_invoice_ad'));
    // A failed read keeps the adverts already shown; a good but empty answer removes the strip.
    if (ok) this.setState({adverts: recordsIn(data?.adv)});
  };

  private open = (advert: InvoiceAdvert) => {
    // An advert without an id still opens, but its click is not counted.
    if (advert.adv_id) statisticsClickAdv(advert.adv_id);
    // An empty record has no target, so the tap ends here.
    if (Object.keys(advert).length) void toPage(advert);
  };

  render() {
    const {adverts} = this.state;
    if (!adverts.length) return null;
    return (
      <View style={[s.bgc_w, {paddingTop: 5, paddingHorizontal: 10}]}>
        <BannerSwiper autoplay showsPagination={false} containerStyle={styles.strip}>
          {adverts.map((advert, at) => (
            <Touch key={at} label="广告" onPress={() => this.open(advert)}>
              <PlaceholderImage url={advert.image_url_url || zq_image_default_url} style={styles.strip} />
            </Touch>
          ))}
        </BannerSwiper>
      </View>
    );
  }
}

/**
 * The 20 are the padding of 10 on either side. The height keeps the ratio of 355 to 50: a screen
 * 375 wide gives a strip of 355 by 50.
 */
const WIDTH = s.SCREEN_WIDTH - 20;
const styles = StyleSheet.create({
  strip: {width: WIDTH, height: (WIDTH * 50) / 355, borderRadius: 8, overflow: 'hidden'},
});
