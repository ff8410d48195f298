import { baseCompile } from '@vue/compiler-core'
import { expect, it } from 'vitest'
import { plainViews } from './plain-views'

const compile = (template: string) => baseCompile(template, { nodeTransforms: [plainViews], isNativeTag: () => false }).code

it.each(['<view><view class="row" /></view>', '<view :class="state" @click="open">1</view>', '<view v-for="row in rows" :key="row">1</view>'])(
  'draws %s without a component',
  (template) => expect(compile(template)).not.toContain('_component_view'),
)

it.each([
  '<view hover-class="pressed" />',
  '<view :hover-class="pressed" />',
  '<view :animation="steps" />',
  '<view :day="day" :change:day="finger.show" />',
  '<view v-bind="given" />',
])('leaves %s to the framework', (template) => expect(compile(template)).toContain('_component_view'))
