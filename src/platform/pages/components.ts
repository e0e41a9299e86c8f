import type { Component } from 'vue'

export interface PageComponents {
  /** The component if its code is here already, so that a page known once opens without a wait. */
  ready(path: string): Component | undefined
  load(path: string): Promise<Component>
}

type Importer = () => Promise<{ default: Component }>

/** Finds the screens of paths; what has been loaded once stays. */
export function createPageComponents(importers: Record<string, Importer>): PageComponents {
  const loaded = new Map<string, Component>()
  return {
    ready: (path) => loaded.get(path),
    async load(path) {
      const importer = importers[path]
      if (!importer) throw new Error(`No screen for ${path}`)
      const component = (await importer()).default
      loaded.set(path, component)
      return component
    },
  }
}
