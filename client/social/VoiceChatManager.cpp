/*
 * Passes the logout on to the device's voice service.
 */
#include "client/social/VoiceChatManager.h"

#include "engine/device/Device.h"
#include "engine/device/Voice.h"

void VoiceChatManager::Logout() { Device::Voice().Logout(); }
