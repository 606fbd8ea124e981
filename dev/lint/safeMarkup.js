/** What others write, in texts or addresses, reaches the page through `v-rich` and `namedFields` only. */
const isQuery = node =>
  node?.type === 'Identifier'
    ? node.name === 'query'
    : node?.type === 'MemberExpression' || node?.type === 'ChainExpression'
      ? (node.expression ?? node).property?.name === 'query' ||
        (isQuery((node.expression ?? node).object) && (node.expression ?? node).property?.name === 'value')
      : node?.type?.startsWith('TS') && isQuery(node.expression)

/** The part of an expression that hands a whole query on; `{ id: query.id }` names its field. */
const wholeQuery = node => {
  // A node that is a query itself is the finding. Otherwise the search goes down only where a
  // value is passed on unchanged, and ends with undefined if there is none.
  if (isQuery(node)) return node
  if (node?.type === 'ObjectExpression')
    for (const { type, argument } of node.properties) {
      // Only spreads count: `{ ...query, page }` yields `query`.
      const found = type === 'SpreadElement' && wholeQuery(argument)
      if (found) return found
    }
  // Either branch may be the one that is used, so `ok ? {} : query` is found through its second.
  if (node?.type === 'ConditionalExpression') return wholeQuery(node.consequent) ?? wholeQuery(node.alternate)
  if (node?.type === 'LogicalExpression') return wholeQuery(node.left) ?? wholeQuery(node.right)
  if (node?.type?.startsWith('TS')) return wholeQuery(node.expression)
}

/**
 * What a props function may return: the expression of a short arrow function, or the arguments of
 * the return statements that stand directly in its block.
 */
const returned = ({ body }) =>
  body.type === 'BlockStatement'
    ? body.body.filter(({ type }) => type === 'ReturnStatement').map(({ argument }) => argument)
    : [body]

const messages = {
  query:
    'Whoever writes the address could set any attribute, innerHTML too: pass namedFields(page, query), or name the fields.',
  html: 'Show texts with v-rich: it filters them and keeps them in their place.',
}

export default {
  meta: { type: 'problem', schema: [], messages },
  create(context) {
    // Copes with a missing expression, as in `h('p')` or a bare `return`.
    const check = expression => {
      const node = wholeQuery(expression)
      if (node) context.report({ node, messageId: 'query' })
    }
    const visitor = {
      // The second argument of a render call holds the attributes.
      CallExpression({ callee, arguments: [, props] }) {
        if (['h', 'createVNode'].includes(callee.name)) check(props)
      },
      // Covers quoted and plain keys. `props` is meant as in a route, an object or a function:
      // `props: route => route.query` is reported at `route.query`.
      Property({ key, value }) {
        if ((key.name ?? key.value) === 'innerHTML') context.report({ node: key, messageId: 'html' })
        if (key.name !== 'props') return
        if (/Function/.test(value.type)) returned(value).forEach(check)
        else check(value)
      },
    }
    const template = {
      'VAttribute[directive=true]'({ key, value }) {
        const name = key.name.name
        // Catches v-html as well as `:innerHTML` and `:inner-html`, in upper or lower case.
        if (name === 'html' || (name === 'bind' && /^inner-?html$/i.test(key.argument?.rawName ?? '')))
          context.report({ node: key, messageId: 'html' })
        // Without an argument, v-bind sets every field of its object as an attribute.
        if (name === 'bind' && !key.argument) check(value?.expression)
      },
    }
    const { defineTemplateBodyVisitor } = context.sourceCode.parserServices
    // Files that the Vue parser didn't read have no template, so the script checks are enough.
    return defineTemplateBodyVisitor ? defineTemplateBodyVisitor(template, visitor) : visitor
  },
}
