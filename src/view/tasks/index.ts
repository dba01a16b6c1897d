export { factsOfTask } from './task_facts'
