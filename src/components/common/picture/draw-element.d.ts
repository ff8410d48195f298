declare const renderjs: object
export default renderjs
