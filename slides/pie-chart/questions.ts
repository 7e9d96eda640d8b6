export { valueQuestions as pieChartQuestions } from '../dial/questions';
