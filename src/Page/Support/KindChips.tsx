import {Chips} from '../../Component/Chips';
import {LoadStateView} from '../../Component/LoadStateView';

interface Props {
  options: {value: string; label: string}[];
  value: string | undefined;
  onChange: (value: string) => void;
  columns?: number;
  isFilled?: boolean;
  /** Given when the list could not be read. */
  retry?: () => void;
}

/** What a form is about. A list that did not come is read again once the line is back, for nothing can be sent without it. */
export const KindChips = ({retry, ...chips}: Props) =>
  retry ? (
    <LoadStateView hideImage promptText="数据获取失败" callback={retry} refresh={retry} style={{height: 120}} />
  ) : (
    <Chips {...chips} />
  );
