/** What the framework's editor is built on. A phone has it; a browser would fetch it from a foreign host, unless it is there first. */
export async function loadRichTextLibrary() {
  // #ifdef H5
  const [quill, imageResize] = await Promise.all([import('quill'), import('quill-image-resize-mp')])
  Object.assign(window, { Quill: quill.default, ImageResize: imageResize })
  // #endif
}
