/*
 * Draws a strip of lesson cards from the `data` prop and learns after mounting whether there are
 * recommended collections. Those are never drawn here: it counts just whether there are some,
 * which gives the strip its way to more. A list stored by an earlier visit is tried first, and the
 * server is asked when there is none.
 */
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {PushToPage} from '../../../navigation';
import {CardStrip} from '../cards/CardStrip';
import {listOf} from '../home/records';
import {AcademyLessonCard} from './AcademyLessonCard';
import type {LessonRecord} from './records';

interface Props {
  data: LessonRecord[];
  /** The kind of lessons that the strip shows. */
  type?: {id?: string; name?: string};
}

/** The latest lessons. It ends with the way to more where collections are recommended. */
export class LegacyLessonStrip extends Living<Props, {recommended: unknown[]}> {
  state = {recommended: [] as unknown[]};

  componentDidMount() {
    void this.loadRecommended();
  }

  private loadRecommended = async () => {
    const {id = '', name = ''} = this.props.type ?? {};
    // Name and id both go into the key, so that the answer for one type is not taken for another.
    const key = `index_new_get_hy_collection_rmd_${name}_${id}`;
    const stored = listOf(await this.latest('stored', recall<unknown[]>(key)));
    if (stored.length) return this.setState({recommended: stored});
    const {ok, data} = await this.latest('asked', ask<unknown[]>('index_new_get_hy_collection_rmd', {type: id}));
    const recommended = listOf(data);
    // A failed or empty answer is not stored, so the next mount asks again.
    if (!ok || !recommended.length) return;
    void LocalStorage.save(key, recommended);
    this.setState({recommended});
  };

  render() {
    const {data} = this.props;
    // With recommendations but no lessons the strip is still drawn, since it carries the way to
    // more.
    if (!data.length && !this.state.recommended.length)
      return <LoadStateView promptText="暂无数据" hideBtn style={{height: 200}} />;
    return (
      <CardStrip
        onMore={
          this.state.recommended.length ? () => PushToPage('ZurIvLessonListPage', {isNewLesson: true}) : undefined
        }
      >
        {data.map((lesson, index) => (
          <AcademyLessonCard key={index} data={lesson} />
        ))}
      </CardStrip>
    );
  }
}
