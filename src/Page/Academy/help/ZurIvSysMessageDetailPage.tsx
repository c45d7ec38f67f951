/*
 * Shows one message handed over in the route's parameters, without asking the server for it. The
 * message itself decides whether the card is a link: a link type above zero or an app address
 * makes it tappable and adds the line that says so. A touch nested in the card copies the WeChat
 * name instead of following the link.
 */
import {StyleSheet, Text} from 'react-native';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {clipText} from '../../../services/phone';
import {ZURIV_WX} from '../../../services/settings';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {dateYMD, recordIn} from '../../../util';
import type {AcademyRoutes} from '../routes';

const copy = () => {
  clipText(ZURIV_WX);
  toast(`${ZURIV_WX}已复制到剪切板`);
};

/** What the academy has told a member. */
export default class ZurIvSysMessageDetailPage extends Page<AcademyRoutes['ZurIvSysMessageDetailPage']> {
  /**
   * Worked out once, when the page is created, so render can run again without converting the
   * parameters each time.
   */
  private message = recordIn(this.params.data);

  render() {
    const {title, info, add_time, link_type, app_url} = this.message;
    // A link_type of '3' leads on by itself, and '0' does so only with an app_url. A missing type
    // becomes NaN, which is not above zero, so it too depends on the address.
    const leads = Number(link_type) > 0 || !!app_url;
    // An empty result leaves the date badge out altogether, rather than drawing an empty grey
    // pill.
    const day = dateYMD(add_time);
    return (
      <FormFrame title={this.params.title || '消息详情'}>
        {!!day && <Text style={styles.day}>{day}</Text>}
        <Touch
          card
          onPress={leads ? () => void toPage({ikey: link_type, url: app_url}) : undefined}
          style={styles.card}
        >
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{title}</Text>
          <Text selectable style={[s.fs_14, s.c_6, {lineHeight: 23}]}>
            {info}
          </Text>
          {leads && <Text style={[s.fs_14, {color: s.hyStyleColor}]}>查看详情 ›</Text>}
          <Touch hitSlop={8} onPress={copy}>
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>如有疑问可添加Zinquo学院官方微信 {ZURIV_WX} 咨询</Text>
          </Touch>
        </Touch>
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({
  day: {
    ...s.fs_12,
    ...s.c_w,
    alignSelf: 'center',
    lineHeight: 22,
    paddingHorizontal: 12,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: '#C4C4C4',
  },
  card: {...s.bgc_w, gap: 12, padding: 16, borderRadius: 10},
});
