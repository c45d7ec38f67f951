/*
 * Loads one class by its recruit_id and draws it with its evaluations, the way to register and the
 * organisation's own actions. Successful changes run through `changed`, which tells the opener and
 * reads the class again. Layout events fill `positions`, scrolling turns them into `anchor`, and
 * the header reads both when it draws. List, bar, menu and sheet are driven through refs, so calls
 * to them do nothing until they are mounted.
 */
import {createRef} from 'react';
import {
  Image,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {ask} from '../../../../api/ask';
import {behindHud} from '../../../../api/waiting';
import {AcademyShare} from '../../../../Component/academy/AcademyShare';
import type {FadingBar} from '../../../../Component/FadingBar';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {NetworkWarningTip} from '../../../../Component/NetworkWarningTip';
import type {PagedList} from '../../../../Component/PagedList';
import {RecordPage} from '../../../../Component/RecordPage';
import {hy_org_id} from '../../../../globals';
import {HY_GETUSERINFO_SUCCESS} from '../../../../host/events';
import {imageUrl} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import {GoodsType} from '../../../../model/academy';
import {type EnrolmentState, type RecruitDetail, RecruitStatus, stageOf} from '../../../../model/enrolment';
import {haveLimit, needLogin, PushToPage} from '../../../../navigation';
import {shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {Evaluation} from '../api';
import {canShare, type moreType, runMoreAction, sharedRecruit} from '../recruitActions';
import type {EnrolmentRoutes} from '../routes';
import {commentType, HyRecruitEvalFilter, HyRecruitEvalItem} from './evaluations';
import {HyRecruitBottomBar} from './HyRecruitBottomBar';
import {HyRecruitDetailHeader, recruitType} from './HyRecruitDetailHeader';
import {HyRecruitMoreMenu} from './HyRecruitMoreMenu';
import {
  HyRecruitCatalog,
  HyRecruitCoverImage,
  HyRecruitFacts,
  HyRecruitIntroBlock,
  HyRecruitNotes,
  HyRecruitPriceInfo,
  HyRecruitTeacherList,
} from './sections';

/** Seconds for which a tapped tab stays chosen, while the page goes there. */
const WAY = 0.6;

type Params = EnrolmentRoutes['ZurIvEnrollmentIntroductionPage'];

/** One class: what it is, who teaches it, what learners say, and the way into it. */
export default class ZurIvEnrollmentIntroductionPage extends RecordPage<Params, RecruitDetail, {grade: number}> {
  /**
   * Goes into the list's parameters, so choosing another grade asks for other evaluations. The
   * cast widens the type, since the filter sets other values later.
   */
  state = {grade: commentType.ALL as number};
  protected title = '报名详情';
  protected scrolls = false;
  private list = createRef<PagedList<Evaluation>>();
  private bar = createRef<FadingBar>();
  private menu = createRef<HyRecruitMoreMenu>();
  private sheet = createRef<AcademyShare>();

  private get id() {
    return String(this.params.recruit_id ?? '');
  }
  protected load = () => ask('hy_org_recruit_recruit_dateil', {recruit_id: this.id});

  componentDidMount() {
    // The member's organisation, which the class may belong to, can come later than the class.
    this.listen(HY_GETUSERINFO_SUCCESS, () => this.forceUpdate());
  }

  /**
   * Read once from the parameters and cleared by the first load, so that later reloads do not open
   * the sheet again.
   */
  private shares = isOn(Number(this.params.isAutoShare));
  protected loaded(recruit: RecruitDetail) {
    if (!this.shares) return;
    this.shares = false;
    // The sheet for sharing is only there once the class was drawn.
    this.forceUpdate(() => this.share(recruit));
  }

  /** The viewer runs the organisation that holds the class, whatever it works as at the moment. */
  private isMySelf = ({org_id}: RecruitDetail) => Number(org_id) > 0 && String(org_id) === String(hy_org_id);

  /** Reads the class again after a change, and tells the opener of it. */
  private changed = () => {
    // The opener is told before the class is read again, so a failed read here does not keep the
    // news from it.
    this.call('callback');
    return this.reload();
  };

  /**
   * The bottom bar, the menu and the automatic opening all share through this method, so the check
   * by canShare holds for each of them.
   */
  private share = (recruit: RecruitDetail) => {
    if (canShare(recruit)) this.sheet.current?.show(sharedRecruit(recruit));
    else toast('招生审核通过后才能分享');
  };

  // Registration

  private apply = ({tap}: EnrolmentState) => {
    if (!needLogin()) return;
    // `tap` carries either a text to show or a place to lead to. `leads` may be read only below
    // this line, where the first case is ruled out.
    if ('says' in tap) return toast(tap.says);
    if (tap.leads === 'barred') return this.tellBarred();
    // A class to be paid for is not registered here: the pay page takes over and gets `changed` as
    // its callback. What is neither barred nor to be paid goes on to the write below.
    if (tap.leads === 'pay')
      return PushToPage('ZurIvPayPage', {
        goods_type: GoodsType.HY_RECRUIT,
        recruit_id: this.id,
        callback: this.changed,
      });
    void this.write({
      path: 'hy_org_recruit_submit_recruit_apply',
      params: {recruit_id: this.id},
      question: {title: '', text: '确认立即报名？'},
      says: '报名成功',
      fails: '报名失败',
      reload: this.changed,
      made: shows('hy_org_recruit_recruit_dateil', {recruit_id: this.id}, ({is_apply}) => isOn(is_apply)),
      // Returns true once the refusal was explained here, false for other statuses. The comparison
      // is strict: only the text '1' counts, not the number.
      refused: ({status}) => {
        // The organisation has barred the member since the page was loaded.
        if (status !== '1') return false;
        this.tellBarred();
        return true;
      },
    });
  };
  private tellBarred = () => void this.confirm({title: '', text: '您已被该机构纳入限制报名名单\n当前不可报名招生活动'});

  // The organisation's own

  /** The certificate, once it was looked at. */
  private previewUrl = '';
  /**
   * Without is_cert_img the tap leads to the page that issues certificates. Otherwise the address
   * is asked for once and kept, so later taps show the picture without a request. An answer
   * without an address leaves the field empty, and the next tap asks again.
   */
  private certificate = async () => {
    if (!isOn(this.record.value?.is_cert_img))
      return PushToPage('ZurIvPublishCertificatePage', {recruit_id: this.id, callback: this.changed});
    if (!this.previewUrl) {
      const asked = behindHud(ask('hy_org_recruit_cert_preview', {recruit_id: this.id}));
      const {data} = await this.latest('certificate', asked);
      this.previewUrl = data?.oss_url ?? '';
    }
    if (this.previewUrl) showPictures([{url: this.previewUrl}]);
    else toast('预览证书失败，请稍后重试');
  };
  /**
   * Works on the class as the record holds it now, not on the one the menu was opened with, so a
   * reload in between counts.
   */
  private act = (type: moreType) => {
    const {value} = this.record;
    if (value)
      runMoreAction(this, type, value, {
        reload: this.changed,
        share: this.share,
        // There is no class left to read again, so unlike `changed` this tells the opener and then
        // closes the page.
        gone: () => {
          this.call('callback');
          this.close(1);
        },
      });
  };

  // Parts of the page, and the tabs that lead to them

  private positions = new Map<recruitType, number>();
  /**
   * A plain field and not state, because a render of the whole page at each change while scrolling
   * would be costly. The header gets it through a function and so reads the current value.
   */
  private anchor?: recruitType;
  /**
   * Time of the last tap on a tab, in milliseconds; the initial 0 lets the first scroll set the
   * anchor at once.
   */
  private tapped = 0;
  /**
   * Makes the layout handler for one part. `layout.y` counts from the parent view, so the measured
   * parts must stay direct children of the list's header to be comparable with the scroll offset.
   */
  private begins =
    (part: recruitType) =>
    ({nativeEvent: {layout}}: LayoutChangeEvent) => {
      // While another screen covers the page its parts have no size: the old positions stay.
      if (layout.height) this.positions.set(part, layout.y);
    };

  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, layoutMeasurement, contentSize} = nativeEvent;
    // The bar covers the top of the list, so a part counts as reached at its lower edge. With a
    // bar of 88 and a part at 900, a tap scrolls to 812, and 812 + 88 + 1 = 901 passes 900; the
    // extra 1 absorbs rounding.
    const top = contentOffset.y + s.NavBarHeight + 1;
    // At the very end all parts count as passed, because a short last part may never get up to the
    // bar.
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height;
    // For 600 ms after a tap the anchor stays put; otherwise the tabs of the parts passed on the
    // way would light up one after another.
    if (Date.now() - this.tapped > WAY * 1000) {
      // The map keeps the order in which parts were first measured, so they are sorted by position
      // before the lowest one passed is taken. With none passed, the first tab is chosen.
      const passed = [...this.positions].filter(([, y]) => isAtEnd || y <= top).sort(([, a], [, b]) => a - b);
      this.anchor = passed.at(-1)?.[0] ?? recruitType.Enrollment_Introduction;
    }
    this.bar.current?._setNaviAlpha(contentOffset.y);
  };
  private changeTabs = (part: recruitType) => {
    const y = this.positions.get(part);
    // A part that was not measured yet has no place to go to, so the tap changes nothing.
    if (y === undefined) return;
    // Time and anchor are set before scrolling starts, so that the scroll events it causes already
    // find them.
    this.tapped = Date.now();
    this.anchor = part;
    this.list.current?.scrollTo(Math.max(0, y - s.NavBarHeight));
    // Marks the tab at once, even if the list is already in place and no scroll event follows.
    this.bar.current?.forceUpdate();
  };

  protected offline() {
    return <NetworkWarningTip callback={this.reload} />;
  }
  protected head(recruit: RecruitDetail | null) {
    if (!recruit) return undefined;
    const hasEnded = stageOf(recruit) === RecruitStatus.RECRUIT_END;
    // Once the class has ended the menu goes away, and the bar at the foot offers the certificates
    // instead.
    const mayAct = this.isMySelf(recruit) && !hasEnded && haveLimit('hy_org_recruit');
    return (
      <HyRecruitDetailHeader
        ref={this.bar}
        positions={this.positions}
        anchor={() => this.anchor}
        changeTabs={this.changeTabs}
        isShowComment={this.hasStarted(recruit)}
        rightAction={mayAct ? () => this.menu.current?._show(recruit) : undefined}
      />
    );
  }
  /**
   * Compares stages by number, so the order of RecruitStatus matters: RECRUITING and whatever is
   * numbered above it count. The last tab and the evaluations' section both hang on this answer,
   * so they come and go together.
   */
  private hasStarted = (recruit: RecruitDetail) => stageOf(recruit) >= RecruitStatus.RECRUITING;

  protected foot(recruit: RecruitDetail) {
    const isMySelf = this.isMySelf(recruit);
    // Without this permission the organisation's viewer gets no bar at all, not even the one for
    // learners.
    if (isMySelf && !haveLimit('hy_org_recruit')) return null;
    return (
      <HyRecruitBottomBar
        data={recruit}
        isMySelf={isMySelf}
        onTurn={this.changed}
        onApply={this.apply}
        onCertificate={() => void this.certificate()}
        shareData={() => this.share(recruit)}
      />
    );
  }

  private drawEvaluation = (evaluation: Evaluation, {isLast}: {isLast: boolean}) => (
    <HyRecruitEvalItem data={evaluation} isLast={isLast} />
  );

  protected draw(recruit: RecruitDetail) {
    const {grade} = this.state;
    const isMySelf = this.isMySelf(recruit);
    const hasStarted = this.hasStarted(recruit);
    // All but the evaluations sits in the list's header, so the page scrolls as one and a single
    // offset serves the parts and the rows.
    return (
      <>
        <SwipeRefreshList
          isLive
          ref={this.list}
          url="hy_org_recruit_recruit_eval_list"
          params={{recruit_id: this.id, grade}}
          keyOf={() => undefined}
          renderRow={this.drawEvaluation}
          rowState={(_, index, rows) => ({isLast: index === rows.length - 1})}
          onPull={this.reload}
          onScroll={this.scrolled}
          empty={hasStarted ? <HyNoInfoView /> : <View />}
          contentStyle={{paddingBottom: 24}}
          header={
            <View>
              <HyRecruitCoverImage data={recruit} />
              <HyRecruitPriceInfo data={recruit} isMySelf={isMySelf} callback={this.changed} />
              <HyRecruitFacts data={recruit} isMySelf={isMySelf} />
              <HyRecruitTeacherList data={recruit} />
              <HyRecruitIntroBlock data={recruit} onLayout={this.begins(recruitType.Enrollment_Introduction)} />
              <HyRecruitCatalog data={recruit} onLayout={this.begins(recruitType.Course_Catalog)} />
              <HyRecruitNotes data={recruit} onLayout={this.begins(recruitType.Registration_Notice)} />
              {hasStarted && (
                <View onLayout={this.begins(recruitType.Student_Evaluation)} style={styles.evaluations}>
                  <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
                    学员评价
                  </Text>
                  <HyRecruitEvalFilter data={recruit} value={grade} callback={next => this.setState({grade: next})} />
                </View>
              )}
            </View>
          }
        />
        <HyRecruitMoreMenu ref={this.menu} callback={this.act} />
        <AcademyShare ref={this.sheet} />
      </>
    );
  }
}

/**
 * Takes the place of the rows only in a class that has started. Before that the heading is missing
 * too, and a bare View is used, since this notice would not tell what is lacking.
 */
const HyNoInfoView = () => (
  <View style={[s.center, s.bgc_w, s.gap_8, {paddingVertical: 32}]}>
    <Image source={{uri: imageUrl('empty_box.png')}} resizeMode="contain" style={{width: 120, height: 86}} />
    <Text style={[s.fs_14, s.c_9]}>暂无相关信息</Text>
  </View>
);

const styles = StyleSheet.create({evaluations: {...s.bgc_w, marginTop: 8, padding: 16, paddingBottom: 8, gap: 14}});
