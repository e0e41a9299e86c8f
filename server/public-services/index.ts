export { complaints } from './complaints'
export { facilities } from './facilities'
export { supervision } from './supervision'
