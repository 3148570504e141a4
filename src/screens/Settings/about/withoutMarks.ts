/** Text as people read it, from Markdown: links keep their address. */
export const withoutMarks = (markdown: string): string =>
  markdown
    .replace(/\[([^\]]+)\]\((\S+?)\)/g, (_, text, url) => (text === url ? url : `${text} (${url})`))
    .replace(/\*+_|_\*+|[*\\]/g, '')
