/*
 * Lists the classes that the member has registered for and offers, once a class has ended, its
 * evaluation, and wherever there is one, its certificate. Each row takes its stage and its labels
 * from `EnrolmentNow`, and hands presses on its buttons back to the page. The page keeps one ref
 * to the list and one to a single evaluation sheet that all rows share. Changes made in the sheet
 * or on the pages opened from here come back as a `reload` of the list, so rows hold no state of
 * their own.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {EnrolmentNow} from '../../../../Component/EnrolmentNow';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {RecruitStatus} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {Registration} from '../api';
import {openRecruit, RecruitTag} from '../HyRecruitListItem';
import type {EnrolmentRoutes} from '../routes';
import {HyRecruitEvaluateModal} from './HyRecruitEvaluateModal';

interface RowProps {
  data: Registration;
  showBigImg: (registration: Registration) => void;
  comment: (registration: Registration) => void;
  /**
   * Goes to `EnrolmentNow` as `onTurn` as well as to the page of the class, so either of them can
   * have the list read again.
   */
  callback: () => void;
}
/** A class that the member has registered for, and what is left to do about it. */
const HyRegistrationItem = ({data, showBigImg, comment, callback}: RowProps) => (
  <EnrolmentNow data={data} onTurn={callback}>
    {({stage, tag, strip, isTimed}) => {
      // Also dims the tag, so the tag and the evaluation button follow the same stage.
      const isOver = stage === RecruitStatus.RECRUIT_END;
      // Needs both an ended class and no evaluation so far; the reload after sending brings a new
      // `is_eval`, which takes the button away. The certificate button depends on `cert_img`
      // alone, and the strip with its top border is drawn only if at least one of the two buttons
      // is there.
      const mayEvaluate = isOver && !isOn(data.is_eval);
      return (
        <Touch card onPress={() => openRecruit(data, callback)} style={styles.card}>
          <View style={[s.flexRow, s.gap_12]}>
            <PlaceholderImage url={data.recruit_img} style={styles.picture} />
            <View style={[s.flex1, s.between, s.gap_4]}>
              <View style={[s.flexRow, s.gap_8]}>
                <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
                  {data.recruit_title ?? ''}
                </Text>
                <RecruitTag text={tag} isOn={!isOver} />
              </View>
              <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
                {data.org_name ?? ''}
              </Text>
              <Text numberOfLines={2} style={[s.fs_12, s.c_6]}>
                {isTimed ? strip : `${data.recruit_start_date ?? ''} 至 ${data.recruit_end_date ?? ''}`}
              </Text>
            </View>
          </View>
          {(mayEvaluate || !!data.cert_img) && (
            <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, styles.actions]}>
              {mayEvaluate && <Button small look="line" text="评价" onPress={() => comment(data)} />}
              {!!data.cert_img && <Button small text="结课证书" onPress={() => showBigImg(data)} />}
            </View>
          )}
        </Touch>
      );
    }}
  </EnrolmentNow>
);

/** The classes that the member has registered for. */
export default class ZurIvMyRegistrationPage extends Page<EnrolmentRoutes['ZurIvMyRegistrationPage']> {
  private list = createRef<PagedList<Registration>>();
  private evaluation = createRef<HyRecruitEvaluateModal>();
  /**
   * Does nothing while the list is not mounted.
   */
  private reload = () => this.list.current?.reload();

  componentDidMount() {
    // Registered once on mounting, so the page that opened this one is told at the end and not
    // after each evaluation.
    this.atEnd(() => this.call('callback'));
  }

  /** Whether it is evaluated, read again. */
  private isEvaluated = async ({apply_id}: Registration) =>
    this.list.current?.rowShows(String(apply_id), ({is_eval}) => isOn(is_eval));
  /**
   * The sheet is looked up when the button is pressed, not when the row is drawn: it stands after
   * the list in `render`, so its ref may still be empty while the first rows are drawn.
   */
  private draw = (data: Registration) => (
    <HyRegistrationItem
      data={data}
      showBigImg={this.showCertificate}
      comment={registration => this.evaluation.current?._show(registration)}
      callback={() => void this.reload()}
    />
  );
  /**
   * Hands over the whole registration, because the certificate page reads the picture and
   * `cert_show` from it and requests neither. The reload after a switch there matters for the same
   * reason: the next visit starts from the row's `cert_show`.
   */
  private showCertificate = (data: Registration) =>
    PushToPage('ZurIvMyRegistrationShowCertPage', {data, callback: () => void this.reload()});

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我的报名" />
        <SwipeRefreshList
          isLive
          ref={this.list}
          url="hy_org_recruit_my_recruit_apply"
          keyOf={({apply_id}) => apply_id}
          renderRow={this.draw}
          empty={<EmptyDataView type={emptyType.ENROLLMENT} promptText="暂无报名记录" hideBtn />}
          contentStyle={{paddingBottom: 24}}
        />
        <HyRecruitEvaluateModal
          ref={this.evaluation}
          isEvaluated={this.isEvaluated}
          callback={() => void this.reload()}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, padding: 10, marginHorizontal: 12, marginTop: 10},
  picture: {width: 104, height: 78, borderRadius: 6, backgroundColor: '#F2F2F4'},
  actions: {...s.br_t, marginTop: 10, paddingTop: 10},
});
