/** Every utility that the app uses. The first frame has its own few (`virtual:start.css`); whatever comes later needs these. */
import 'virtual:uno.css'
