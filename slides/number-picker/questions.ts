export { valueQuestions as numberPickerQuestions } from '../dial/questions';
