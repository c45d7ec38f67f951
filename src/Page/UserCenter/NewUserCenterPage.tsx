/*
 * Connects UserCentre to the store through fromStore, with refs reaching the instance.
 */
import {connect} from 'react-redux';
import {fromStore, UserCentre} from './UserCentre';

export default connect(fromStore, null, null, {forwardRef: true})(UserCentre);
