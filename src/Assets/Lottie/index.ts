export { default as AppLoader } from './AppLoader.json'
export { default as LoaderDark } from './LoaderDark.json'
export { default as LoaderLight } from './LoaderLight.json'
