/*
 * Loads the beginners' articles for one role and lists their titles, each opening its article.
 * Mounting hands `read` to `readAlways`; `read` turns the `type` prop into a group number, asks
 * for that group and puts the answer into the state. An empty list is reported to `HomeSection`
 * through `isEmpty`.
 */
import {StyleSheet, Text, type ViewStyle} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {NewUserType} from '../../../model/newUserType';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {openAppArticle} from '../../../webProjects';
import type {GuideArticle} from '../api';
import {HomeSection} from './HomeSection';

/** The groups of questions by who asks them. */
const groups: Partial<Record<NewUserType, number>> = {
  [NewUserType.Receiver]: 5,
  [NewUserType.Releaser]: 6,
  [NewUserType.Supplier]: 7,
};
/**
 * Used for roles without an entry in `groups` and for a block without a `type`; HyTeacher, for
 * example, asks with `ac_id` 4.
 */
const OTHERS = 4;

/** What beginners of a role ask most; nothing while there are no answers. */
export class CommonQuestionBlock extends Living<{type?: NewUserType; style?: ViewStyle}, {list: GuideArticle[]}> {
  state = {list: [] as GuideArticle[]};

  componentDidMount() {
    this.readAlways(this.read);
  }
  private read = async () => {
    const {type} = this.props;
    const ac_id = (type && groups[type]) ?? OTHERS;
    const {ok, data} = await this.latest('list', ask('article_beginner_guide_article_list', {ac_id}));
    // Only a successful answer replaces the list, so questions that are already on show stay after
    // a failed request.
    if (ok) this.setState({list: recordsIn(data)});
  };

  render() {
    const {list} = this.state;
    return (
      <HomeSection
        title="常见问题"
        more="查看更多"
        onMore={() => PushToPage('CommonQuestion')}
        isEmpty={!list.length}
        style={[styles.card, this.props.style]}
      >
        {list.map(({article_id, article_title}, index) => (
          <Touch key={index} onPress={() => openAppArticle(article_id)} style={[styles.row, index > 0 && s.br_t]}>
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
              {article_title ?? ''}
            </Text>
          </Touch>
        ))}
      </HomeSection>
    );
  }
}

const styles = StyleSheet.create({
  card: {marginHorizontal: 15, marginTop: 15, paddingHorizontal: 20},
  row: {paddingVertical: 14},
});
