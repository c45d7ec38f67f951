/*
 * Shows the lessons it is given as a strip of cards and finds out for itself whether to offer a
 * way to more. The recommended collections are not drawn here; their existence alone sets hasMore.
 */
import {ask} from '../../../api/ask';
import {AcademyLessonCard} from '../../../Component/academy/HyLessonCard';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import type {HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {isArrayEmpty} from '../../../util';
import {CardStrip} from '../home/CardStrip';

interface Props {
  data: HyLessonItem[];
  /** The kind of lessons that the strip shows. */
  type?: {id?: string; name?: string};
}
const openList = () => PushToPage('ZurIvLessonListPage', {isNewLesson: true});

/** The latest lessons. It ends with the way to more where collections are recommended. */
export class LegacyLessonStrip extends Living<Props, {hasMore: boolean}> {
  state = {hasMore: false};

  async componentDidMount() {
    // Read once on mounting, so a type that changes later starts no new question. Both parts go
    // into the key, which keeps the answers of different kinds apart.
    const {id = '', name = ''} = this.props.type ?? {};
    const path = 'index_new_get_hy_collection_rmd';
    const key = `${path}_${name}_${id}`;
    const stored = await this.latest('stored', recall<unknown[]>(key));
    // A stored answer that is not empty settles the matter, and the platform is not asked.
    if (stored?.length) return this.setState({hasMore: true});
    const {ok, data} = await this.latest('asked', ask(path, {type: id}));
    // Failures and empty answers are not stored, so the next mounting asks again.
    if (!ok || isArrayEmpty(data)) return;
    void LocalStorage.keep(key, data);
    this.setState({hasMore: true});
  }

  render() {
    const {data} = this.props;
    const {hasMore} = this.state;
    // With no lessons but more to offer, the strip is still drawn for the sake of its way onward.
    if (!data.length && !hasMore) return <LoadStateView promptText="暂无数据" hideBtn style={{height: 200}} />;
    return (
      <CardStrip onMore={hasMore ? openList : undefined}>
        {data.map((lesson, index) => (
          <AcademyLessonCard key={index} data={lesson} />
        ))}
      </CardStrip>
    );
  }
}
