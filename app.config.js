const webDomains = require('./src/constants/webDomains.json')

const { EXPO_PUBLIC_PRIMARY_WEB_DOMAIN, EXPO_PUBLIC_SECONDARY_WEB_DOMAIN } = process.env

/** Adds to `app.json` what depends on settings: the hosts whose links a phone opens with the app. */
module.exports = ({ config }) => {
  const hosts = [
    EXPO_PUBLIC_PRIMARY_WEB_DOMAIN || webDomains.primary,
    EXPO_PUBLIC_SECONDARY_WEB_DOMAIN || webDomains.secondary,
  ].flatMap(domain => [domain, `www.${domain}`])
  return {
    ...config,
    ios: {
      ...config.ios,
      associatedDomains: [...(config.ios.associatedDomains ?? []), ...hosts.map(host => `applinks:${host}`)],
    },
    android: {
      ...config.android,
      intentFilters: [
        ...(config.android.intentFilters ?? []),
        {
          action: 'VIEW',
          autoVerify: true,
          // Other pages of the same hosts belong to the system's browser.
          data: hosts.flatMap(host =>
            ['/nfts', '/discover', '/wc'].map(pathPrefix => ({ scheme: 'https', host, pathPrefix })),
          ),
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    },
  }
}
