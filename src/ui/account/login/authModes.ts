/** The two forms of the login page. */
export const AUTH_MODES = {
  login: {
    title: '从星盘开始\n认识真正的自己',
    fields: ['account', 'password'],
    passwordKind: 'current-password',
    submit: '登录澄曜',
    question: '还没有账号？',
    toggle: '去注册',
    otherMode: 'register',
  },
  register: {
    title: '创建你的\n澄曜账号',
    fields: ['account', 'password', 'confirmation'],
    passwordKind: 'new-password',
    submit: '注册澄曜',
    question: '已有账号？',
    toggle: '去登录',
    otherMode: 'login',
  },
} as const
export type AuthMode = keyof typeof AUTH_MODES

export const AUTH_FIELDS = {
  account: { key: 'auth-account-field', label: '账号', hint: '请输入账号', icon: 'person', type: 'text' },
  password: { key: 'auth-password-field', label: '密码', hint: '请输入密码', icon: 'lock', type: 'password' },
  confirmation: {
    key: 'auth-confirm-password-field',
    label: '确认密码',
    hint: '请再次输入密码',
    icon: 'lock',
    type: 'password',
  },
} as const
export type AuthField = keyof typeof AUTH_FIELDS

export type AuthDraft = Readonly<Record<AuthField, string>>
export type AuthMistakes = Readonly<Partial<Record<AuthField, string>>>

/** What is wrong with each field of a form. */
export function mistakesOf(mode: AuthMode, draft: AuthDraft): AuthMistakes {
  const mistakes: Partial<Record<AuthField, string>> = {}
  for (const field of AUTH_MODES[mode].fields) {
    if (!draft[field].trim()) mistakes[field] = AUTH_FIELDS[field].hint
    else if (field === 'confirmation' && draft.confirmation !== draft.password)
      mistakes[field] = '两次输入的密码不一致'
  }
  return mistakes
}
