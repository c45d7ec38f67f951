/*
 * Opens the releaser's invoice figures in the web project, requiring login.
 */
import {PushToNewZinquo, release_invoice_count} from '../../../webProjects';

export const showReleaseFigures = (): void => void PushToNewZinquo({goPath: release_invoice_count, isMustLogin: 1});
