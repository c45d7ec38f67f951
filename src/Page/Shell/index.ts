// What other areas use of the shell.
export {DevelopKeyPrompt} from './DevelopKeyPrompt';
