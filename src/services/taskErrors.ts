/** What a person reads when a long task could not begin, or broke off. */
export const TASK_ERRORS = { 'task-failed': '请检查网络后重试。' }
