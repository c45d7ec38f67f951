/*
 * Shows what the member has kept in two tabs, each a paged list in two columns read from the same
 * path. The page itself holds only the index of the tab. `drawTab` turns that index into an entry
 * of `tabs`, which decides the type asked for, the card drawn and the words shown when nothing is
 * there.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {TabPages} from '../../../Component/TabPages';
import {hy_static_oss_url} from '../../../host/settings';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import type {KeptArticle} from './api';
import {HyArticleCard} from './HyArticleCard';

/**
 * Sent as they stand in `collect_type`, so they have to agree with the server.
 */
const HyCollectType = {Course: '1', Article: '2'} as const;
/**
 * The order here is the order of the tabs, and place 0 is open at first. `name` goes into the
 * sentence for an empty list.
 */
const tabs = [
  {title: '课程收藏', type: HyCollectType.Course, name: '课程'},
  {title: '文章收藏', type: HyCollectType.Article, name: '文章'},
];
/**
 * Both tabs share one list, so a row is typed as having the fields of both kinds; the tab decides
 * which card reads it.
 */
type Kept = HyLessonItem & KeptArticle;
const drawLesson = (row: Kept) => <HyLessonCard data={row} />;
const drawArticle = (row: Kept) => <HyArticleCard data={row} />;
/**
 * Draws nothing at the end of the list.
 */
const noEnd = () => null;

const drawTab = (index: number) => {
  // The index comes from titles made out of this same array, so there is an entry for it.
  const {type, name} = tabs[index]!;
  // For articles the spread below is of `false`, which adds no fields: they are asked for by page
  // and type alone.
  const isCourse = type === HyCollectType.Course;
  // A row goes by its `id`, and by `item_id` where that is missing or empty.
  return (
    <PagedList
      load={page =>
        ask('hy_collect_myColletList', {
          page,
          collect_type: type,
          // Of every fee class, studied or not.
          ...(isCourse && {not_learn: '0', lession_type: '0'}),
        })
      }
      keyOf={({item_id, id}: Kept) => id || item_id}
      renderRow={isCourse ? drawLesson : drawArticle}
      renderEnd={noEnd}
      columns={2}
      empty={
        <EmptyDataView
          hideBtn
          emptySource={{uri: `${hy_static_oss_url}find_follow_empty.png`}}
          promptText={`暂无${name}收藏~`}
        />
      }
    />
  );
};

/** The lessons and articles that the member has kept. */
export default class ZurIvMyCollectPage extends Page<object, {index: number}> {
  state = {index: 0};

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我的收藏" lineColor={s.colorClear} />
        <TabPages
          titles={tabs.map(({title}) => title)}
          index={this.state.index}
          onChange={index => this.setState({index})}
          lazy
          renderPage={drawTab}
        />
      </View>
    );
  }
}
