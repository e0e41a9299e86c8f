import { readonly, ref } from 'vue'

/** Phones have no menu button of their own in the page's corner: only its usual height is kept free. */
export const useMenuButtonRect = () => readonly(ref({ height: 40, width: 0, top: 0, left: 0, right: 0, bottom: 0 }))
