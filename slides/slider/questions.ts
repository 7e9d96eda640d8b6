export { valueQuestions as sliderQuestions } from '../dial/questions';
