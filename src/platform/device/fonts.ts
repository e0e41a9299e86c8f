/** Makes a font of the network available to the whole app. */
export async function loadFont(family: string, url: string): Promise<void> {
  const font = await new FontFace(family, `url("${url}")`).load()
  document.fonts.add(font)
}
