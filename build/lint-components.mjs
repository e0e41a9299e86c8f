import { spawnSync } from 'node:child_process'
import { cpSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import ts from 'typescript'

/** The lint that knows the types reads scripts alone: here it gets each component, its template too, as the script that is checked for its types. */
const { createParsedCommandLine, createVueLanguagePlugin, forEachEmbeddedCode } = createRequire(import.meta.resolve('vue-tsc'))('@vue/language-core')

const copy = 'node_modules/.cache/components'
rmSync(copy, { recursive: true, force: true })
for (const name of ['src', 'server', 'tsconfig.base.json', '.oxlintrc.json']) cpSync(name, `${copy}/${name}`, { recursive: true })
cpSync('tsconfig.app.json', `${copy}/tsconfig.json`)

const { options, vueOptions } = createParsedCommandLine(ts, ts.sys, `${process.cwd()}/tsconfig.app.json`)
const vue = createVueLanguagePlugin(ts, options, vueOptions, (id) => id)

const components = new Map()
for (const file of readdirSync('src', { recursive: true }).map((name) => `src/${name.replaceAll('\\', '/')}`)) {
  if (!file.endsWith('.vue')) continue
  const source = readFileSync(file, 'utf8')
  const component = vue.createVirtualCode(`${process.cwd()}/${copy}/${file}`, 'vue', ts.ScriptSnapshot.fromString(source), { getAssociatedScript() {} })
  const { snapshot, mappings } = [...forEachEmbeddedCode(component)].find(({ id }) => id.startsWith('script_'))
  const script = snapshot.getText(0, snapshot.getLength())
  components.set(`${file}.ts`, { source, script, mappings })
  writeFileSync(`${copy}/${file}.ts`, script)
}

/** The line of the component that a place in its script comes from; what the check has added there belongs to what follows. */
function lineOf({ source, script, mappings }, line, column) {
  const place = script.split('\n').slice(0, line - 1).join('\n').length + Number(column)
  const parts = mappings.flatMap(({ generatedOffsets, generatedLengths, lengths, sourceOffsets }) =>
    generatedOffsets.map((start, at) => ({ start, end: start + (generatedLengths ?? lengths)[at], from: sourceOffsets[at] })),
  )
  const next = parts.filter(({ end }) => end > place).sort((a, b) => a.start - b.start)[0]
  return next ? source.slice(0, next.from + Math.max(0, place - next.start)).split('\n').length : 1
}

const { status, stdout, stderr } = spawnSync('oxlint --no-ignore --allow import/no-cycle --format unix src', { cwd: copy, encoding: 'utf8', shell: true })
const inComponent = (_, file, line, column) => `${file}:${lineOf(components.get(`${file}.ts`), line, column)}`
if (status) console.error(stdout.replace(/^(.+\.vue)\.ts:(\d+):(\d+)/gm, inComponent) + stderr)
process.exitCode = status ?? 1
