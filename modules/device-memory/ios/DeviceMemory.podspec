Pod::Spec.new do |s|
  s.name           = 'DeviceMemory'
  s.version        = '1.0.0'
  s.summary        = 'Memory use of the app and the phone'
  s.license        = 'UNLICENSED'
  s.author         = 'Zizazi Vizeri'
  s.homepage       = 'https://localhost'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '**/*.{h,m,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
