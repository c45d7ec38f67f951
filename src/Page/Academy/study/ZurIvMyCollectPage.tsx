/*
 * Shows what the member has kept in two tabs, lessons and articles, each a paged list with two
 * columns. One class serves both: the entry of `tabs` becomes its props, and `type` decides the
 * request, the row keys and the card. A card gets `readAgain` as its callback, so a page opened
 * from it can have the list read anew when something is no longer kept.
 */
import {Component, createRef} from 'react';
import {ask} from '../../../api/ask';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {PagedList} from '../../../Component/PagedList';
import {TabScreen} from '../../../Component/TabScreen';
import {hy_static_oss_url} from '../../../host/settings';
import type {HyLessonItem} from '../../../model/academy';
import type {KeptArticle} from './api';
import {articleId, HyArticleCard} from './HyArticleCard';

/**
 * These codes go to the server as `collect_type`.
 */
const HyCollectType = {Course: '1', Article: '2'} as const;
const tabs = [
  {title: '课程收藏', type: HyCollectType.Course, name: '课程'},
  {title: '文章收藏', type: HyCollectType.Article, name: '文章'},
];
/**
 * Both tabs use one request, whose rows are typed as lesson and article at once; which fields are
 * really filled depends on the tab.
 */
type Kept = HyLessonItem & KeptArticle;
const noEnd = () => null;

class KeptList extends Component<(typeof tabs)[number]> {
  private list = createRef<PagedList<Kept>>();
  private readAgain = () => void this.list.current?.readAgain();
  /**
   * Read once, when the list is made. That is enough because `drawTab` gives a tab the same entry
   * each time, so `type` does not change during the list's life.
   */
  private isCourse = this.props.type === HyCollectType.Course;

  /**
   * The two extra fields go out for lessons only: spreading `false` adds nothing, so articles send
   * just `page` and `collect_type`.
   */
  private load = (page: number) =>
    ask('hy_collect_myColletList', {
      page,
      collect_type: this.props.type,
      // Of every fee class, studied or not.
      ...(this.isCourse && {not_learn: '0', lession_type: '0'}),
    });
  private draw = (row: Kept) =>
    this.isCourse ? (
      <HyLessonCard data={row} callback={this.readAgain} />
    ) : (
      <HyArticleCard data={row} callback={this.readAgain} />
    );

  render() {
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        keyOf={this.isCourse ? lessonKey : articleId}
        renderRow={this.draw}
        renderEnd={noEnd}
        columns={2}
        empty={
          <EmptyDataView
            hideBtn
            emptySource={{uri: `${hy_static_oss_url}find_follow_empty.png`}}
            promptText={`暂无${this.props.name}收藏~`}
          />
        }
      />
    );
  }
}
/**
 * The index fits `tabs` because the titles given to TabScreen are made from that same array, in
 * the same order.
 */
const drawTab = (index: number) => <KeptList {...tabs[index]!} />;

/** The lessons and articles that the member has kept. */
export default function ZurIvMyCollectPage() {
  return <TabScreen title="我的收藏" tabs={tabs.map(({title}) => title)} renderPage={drawTab} />;
}
