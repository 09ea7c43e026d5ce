/*
 * Hands an address to the system and, when that fails, shows it to the player in a box.
 */
#include "client/ui/messages/WebPageUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"

void WebPageUtility::Open(const std::string& address) {
    if (!Device::System().OpenAddress(address))
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescriptionFormat("msg_open_in_browser", address));
}
