export const searchIconPath = '/static/icon/search-icon.png'
export const filterIconPath = '/static/icon/filter-icon.png'
