import {Text} from 'react-native';
import {everySecond} from '../../../Component/Countdown';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {type Flag, twoDigits} from '../../../util';

interface Submission {
  /** Seconds since the photos were handed in. */
  examine_submit_time?: Flag;
  examine_count?: Flag;
}

const startOf = ({examine_submit_time}: Submission) => Date.now() - (Number(examine_submit_time) || 0) * 1000;

/** Minutes run to 99 and begin anew. */
export function submittedText(seconds: number, count: Flag = 0): string {
  const passed = Math.abs(Math.floor(seconds));
  return `订单已提交${twoDigits(Math.floor(passed / 60) % 100)}分${twoDigits(passed % 60)}秒（${count || 0}次提交）`;
}

/** How long the photos have waited for an answer, and how often they were handed in. */
export class ExamineSubmitBanner extends Living<{data: Submission}, {since: number}> {
  state = {since: startOf(this.props.data)};

  componentDidMount() {
    this.atEnd(everySecond(() => this.forceUpdate()));
  }
  shouldComponentUpdate({data}: {data: Submission}) {
    return data !== this.props.data;
  }
  componentDidUpdate({data}: {data: Submission}) {
    if (data !== this.props.data) this.setState({since: startOf(this.props.data)}, this.forceUpdate);
  }

  render() {
    const {since} = this.state;
    return (
      <Text style={[s.fs_14, s.c_3, {lineHeight: 22}]}>
        {submittedText((Date.now() - since) / 1000, this.props.data.examine_count)}
      </Text>
    );
  }
}
