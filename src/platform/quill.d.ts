declare module 'quill'
declare module 'quill-image-resize-mp'
