/** Also the keys of the feature flags that switch them on. */
export enum PaymentProvidersEnum {
  CoinbasePay = 'coinbase-pay',
  Transak = 'transak',
  Coinify = 'coinify',
}

export enum OffRampProvidersEnum {
  Coinify = 'coinify',
}

export enum PaymentMethodsIds {
  CreditCard = 'credit-card',
  ApplePay = 'apple-pay',
  GoolePay = 'google-pay',
  BankAccount = 'bank',
}
