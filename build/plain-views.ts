import { ElementTypes, NodeTypes, type ElementNode, type NodeTransform } from '@vue/compiler-core'

/** What only the framework's component for a view knows; a changed value is told to scripts of the web view. */
const known = /^(hover|animation|change:)/

function needsComponent(prop: ElementNode['props'][number]) {
  if (prop.type === NodeTypes.ATTRIBUTE) return known.test(prop.name)
  if (prop.name !== 'bind') return false
  // Only a name that stands in the template can be ruled out.
  return prop.arg?.type !== NodeTypes.SIMPLE_EXPRESSION || !prop.arg.isStatic || known.test(prop.arg.content)
}

/**
 * In the browser the framework makes a component of every view, a thousand on a long form. A view that doesn't react to a
 * finger needs none: it becomes the element that its component would draw, as on phones.
 */
export const plainViews: NodeTransform = (node) => {
  if (node.type === NodeTypes.ELEMENT && node.tag === 'view' && !node.props.some(needsComponent))
    Object.assign(node, { tag: 'uni-view', tagType: ElementTypes.ELEMENT })
}
