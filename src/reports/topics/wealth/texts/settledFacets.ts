export const SETTLED_FACETS = {
  stable_deep_value: {
    scene: '别人还在看表面条件时，你已经在探它能否长期成立、真正代价在哪里',
    automaticBehavior: '会本能地往深处多看一层，先排除看起来热闹却站不住的部分',
    innerAssumption: '懂的人自然会懂，真正的价值不需要刻意说',
    alignedAction: '把你看见的隐性问题、做出的关键判断和最终变化单独记录下来',
    heroVerdict: '先识别深层价值，再借外部资源把它放大',
    heroTurningPoint: '责任扩大以后，成果、权限与收益有没有同步变化',
  },
} as const
