/** Who somebody is to the user. Files keep the `key`. */
export const PERSON_RELATIONS = {
  self: { key: 'self', name: '自己', group: '本人' },
  lover: { key: 'lover', name: '恋人', group: '亲密关系' },
  partner: { key: 'partner', name: '伴侣', group: '亲密关系' },
  ambiguous: { key: 'ambiguous', name: '暧昧对象', group: '亲密关系' },
  parent: { key: 'parent', name: '父母', group: '家人' },
  child: { key: 'child', name: '孩子', group: '家人' },
  family: { key: 'family', name: '家人', group: '家人' },
  relative: { key: 'relative', name: '亲友', group: '家人' },
  friend: { key: 'friend', name: '朋友', group: '社交' },
  classmate: { key: 'classmate', name: '同学', group: '社交' },
  ex: { key: 'ex', name: '前任', group: '社交' },
  special: { key: 'special', name: '特殊关系', group: '社交' },
  coworker: { key: 'coworker', name: '同事', group: '合作' },
  leader: { key: 'leader', name: '领导', group: '合作' },
  teacher: { key: 'teacher', name: '老师', group: '合作' },
  student: { key: 'student', name: '学生', group: '合作' },
  client: { key: 'client', name: '客户', group: '合作' },
  celebrity: { key: 'celebrity', name: '名人', group: '其他' },
  caseStudy: { key: 'case', name: '案例', group: '其他' },
  other: { key: 'other', name: '其他', group: '其他' },
} as const
export type PersonProfileRelation = keyof typeof PERSON_RELATIONS

/** Files may also hold the name or the code. */
export const PERSON_GENDERS = {
  female: { key: 'female', name: '女', code: '1' },
  male: { key: 'male', name: '男', code: '0' },
  unknown: { key: 'unknown', name: '未设置', code: '' },
} as const
export type PersonGender = keyof typeof PERSON_GENDERS

/** The calendar in which a birth date was entered. */
export const BIRTH_CALENDARS = { solar: { name: '公历' }, lunar: { name: '农历' } } as const
export type BirthCalendarType = keyof typeof BIRTH_CALENDARS
