/*
 * Binds the functions of Device to one set of services, the members of LocalDevice::Instance().
 * Each call fetches the instance and returns a member by reference, so callers own nothing and see
 * the same state as long as the instance stays the same.
 */
#include "engine/device/Device.h"

#include "engine/device/local/LocalDevice.h"

// Before the qualified name, Accounts still means the global class; inside the namespace it would
// be the function.
Accounts& Device::Accounts() { return LocalDevice::Instance().accounts; }
Ads& Device::Ads() { return LocalDevice::Instance().ads; }
Attribution& Device::Attribution() { return LocalDevice::Instance().attribution; }
Gallery& Device::Gallery() { return LocalDevice::Instance().gallery; }
IdentityProviders& Device::IdentityProviders() { return LocalDevice::Instance().identityProviders; }
Keyboard& Device::Keyboard() { return LocalDevice::Instance().keyboard; }
Microphone& Device::Microphone() { return LocalDevice::Instance().microphone; }
Notifications& Device::Notifications() { return LocalDevice::Instance().notifications; }
OnlineServices& Device::OnlineServices() { return LocalDevice::Instance().onlineServices; }
Permissions& Device::Permissions() { return LocalDevice::Instance().permissions; }
PushMessages& Device::PushMessages() { return LocalDevice::Instance().pushMessages; }
OperatingSystem& Device::System() { return LocalDevice::Instance().system; }
Voice& Device::Voice() { return LocalDevice::Instance().voice; }
