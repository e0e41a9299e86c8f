import { ref } from 'vue'

/**
 * The words in a search field, and those that the list below was asked for. Every new choice takes
 * over the words that are typed, a next page never does.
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
