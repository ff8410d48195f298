import { ElementTypes, NodeTypes, type NodeTransform } from '@vue/compiler-core'

/** What only the framework's component for a view knows; a changed value is told to scripts of the web view. */
const needsComponent = /^(hover|animation|change:)/

/**
 * In the browser the framework makes a component of every view, a thousand on a long form. A view that doesn't react to a
 * finger needs none: it becomes the element that its component would draw, as on phones.
 */
export const plainViews: NodeTransform = (node) => {
  if (node.type !== NodeTypes.ELEMENT || node.tag !== 'view') return
  const names = node.props.map((prop) =>
    prop.type === NodeTypes.ATTRIBUTE
      ? prop.name
      : prop.name === 'bind'
        ? prop.arg?.type === NodeTypes.SIMPLE_EXPRESSION && prop.arg.isStatic
          ? prop.arg.content
          : 'animation'
        : '',
  )
  if (!names.some((name) => needsComponent.test(name))) Object.assign(node, { tag: 'uni-view', tagType: ElementTypes.ELEMENT })
}
