import type { AreaTreeNode } from '@/core/apis/contacts'

/** The areas from a province down to the one with this code; nothing when the tree doesn't know it. */
export function findNodeById(tree: AreaTreeNode[], code: string): AreaTreeNode[] | undefined {
  for (const node of tree) {
    if (String(node.code) === String(code)) return [node]
    const below = findNodeById(node.child ?? [], code)
    if (below) return [node, ...below]
  }
  return undefined
}

/** The areas of these codes, province first, as far as the tree knows them. */
export function areasOf(tree: AreaTreeNode[], [code, ...below]: string[]): AreaTreeNode[] {
  const area = tree.find((one) => String(one.code) === code)
  return area ? [area, ...areasOf(area.child ?? [], below)] : []
}

export const areaText = (tree: AreaTreeNode[], codes: string[], separator = '-') =>
  areasOf(tree, codes)
    .map(({ name }) => name)
    .join(separator)

const levels = ['province', 'city', 'county']

/** A wheel for each level with what is selected on it; where `codes` say nothing, the first area. */
export function wheelsAt(tree: AreaTreeNode[], codes: string[]): { rangeData: AreaTreeNode[][]; areaValue: string[] } {
  let offered = tree
  const rangeData: AreaTreeNode[][] = []
  const areaValue = levels.map((_, level) => {
    const chosen = offered.find(({ code }) => String(code) === codes[level]) ?? offered[0]
    rangeData.push(offered)
    offered = chosen?.child ?? []
    return String(chosen?.code ?? '')
  })
  return { rangeData, areaValue }
}
