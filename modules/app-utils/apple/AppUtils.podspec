Pod::Spec.new do |s|
  s.name = 'AppUtils'
  s.version = '1.0.0'
  s.summary = 'What Ostivan needs of UIKit and no library offers.'
  s.author = 'Mivo'
  s.homepage = 'https://mivo.test'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.dependency 'ExpoModulesCore'
end
