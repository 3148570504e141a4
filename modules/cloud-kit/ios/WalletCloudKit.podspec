Pod::Spec.new do |s|
  s.name           = 'WalletCloudKit'
  s.version        = '1.0.0'
  s.summary        = 'Keeps sealed backups of wallets in iCloud'
  s.description    = 'Keeps sealed backups of wallets in the private iCloud database of their owner'
  s.author         = 'Nembra'
  s.homepage       = 'https://nembra.example'
  s.license        = 'UNLICENSED'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true
  s.frameworks     = 'CloudKit'
  s.dependency 'ExpoModulesCore'
  s.source_files   = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
