export enum ENV {
  PROD = 'PROD',
  DEV = 'DEV',
  E2E = 'E2E',
}

/** What a QR scan may accept. */
export enum ScanTarget {
  ADDRESS = 0,
  WALLET_CONNECT = 1,
  QNS = 2,
  HTTPS_URL = 3,
}

export enum RequestMethods {
  SIGN_CERTIFICATE = 'morvek_signCertificate',
  REQUEST_TRANSACTION = 'morvek_sendTransaction',
  PERSONAL_SIGN = 'personal_sign',
  SIGN_TYPED_DATA = 'morvek_signTypedData',
}

export enum PlatformType {
  IOS = 'ios',
  ANDROID = 'android',
}

/** The three speeds; under the legacy fee scheme the number is the coefficient itself. */
export enum GasPriceCoefficient {
  REGULAR = 0,
  MEDIUM = 127,
  HIGH = 255,
}

export enum DAppType {
  ALL = 'all',
  SUSTAINABILTY = 'sustainability',
  NFT = 'NFT',
  DAPPS = 'DAPPS',
}

export enum NFTMediaType {
  IMAGE = 'image',
  VIDEO = 'video',
  UNKNOWN = 'unknown',
}

export enum TransactionOrigin {
  TO = 'TO',
  FROM = 'FROM',
}

export enum BackHandlerEvent {
  BLOCK = 'BLOCK',
  DONT_BLOCK = 'DONT_BLOCK',
}
