import type { LearningDimension, LearningFamily } from './labels'

type Archetype = { readonly [D in Exclude<LearningDimension, 'exam_pressure'>]: readonly LearningFamily<D>[] }

/** The families that speak for each type; an earlier one wins against one with as many. */
export const LEARNING_ARCHETYPES: Readonly<Record<string, Archetype>> = {
  结构建构型: {
    learning_style: ['structure_decomposition'],
    comprehension_path: ['framework_first'],
    expression_ability: ['structured_expression', 'precise_writing'],
    growth_path: ['deliberate_practice'],
  },
  沉浸联结型: {
    learning_style: ['immersive_association'],
    comprehension_path: ['pattern_connection', 'big_picture'],
    expression_ability: ['narrative_empathy', 'visual_metaphor'],
    growth_path: ['steady_accumulation'],
  },
  迭代练习型: {
    learning_style: ['iterative_practice'],
    comprehension_path: ['practical_validation'],
    expression_ability: ['rapid_response', 'teaching_output'],
    growth_path: ['feedback_loop', 'deliberate_practice'],
  },
  深度理解型: {
    learning_style: ['independent_exploration'],
    comprehension_path: ['depth_inquiry', 'cross_domain_synthesis'],
    expression_ability: ['precise_writing'],
    growth_path: ['cross_domain_transfer'],
  },
  直接应用型: {
    learning_style: ['sensory_experience', 'iterative_practice'],
    comprehension_path: ['practical_validation'],
    expression_ability: ['direct_assertion', 'rapid_response'],
    growth_path: ['project_output'],
  },
  输出带动型: {
    learning_style: ['social_learning', 'interest_driven'],
    comprehension_path: ['pattern_connection'],
    expression_ability: ['teaching_output', 'direct_assertion'],
    growth_path: ['public_output', 'community_amplification'],
  },
  稳定积累型: {
    learning_style: ['sensory_experience'],
    comprehension_path: ['stepwise_accumulation'],
    expression_ability: ['structured_expression'],
    growth_path: ['steady_accumulation', 'deliberate_practice'],
  },
}

/** For somebody with whom no type shares two families. */
export const MIXED_ARCHETYPE = '灵活整合型'
