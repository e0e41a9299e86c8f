import { ref } from 'vue'

/**
 * What stands in a search field, and what the list below it was asked for. Every new choice takes
 * over what is typed, a next page never does.
 */
export function useSearchWords(reload: () => unknown) {
  const typed = ref('')
  const submitted = ref('')

  /** For a search, and for each other choice that begins the list anew. */
  function search(words = typed.value) {
    typed.value = submitted.value = words
    void reload()
  }

  return { typed, submitted, search }
}
