// One page is many sites, each named after its address: "/sites/tide-pool" is "Tide Pool".
const [, , name = ''] = location.pathname.split('/')
document.title = name.replaceAll('-', ' ').replace(/\b\w/g, letter => letter.toUpperCase())
addEventListener('DOMContentLoaded', () => {
  document.querySelector('h1').textContent = document.title
})
