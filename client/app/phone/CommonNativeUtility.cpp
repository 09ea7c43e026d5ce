/*
 * Passes two requests on to the device: one reads the system's API level, the other opens the
 * settings page.
 */
#include "client/app/phone/CommonNativeUtility.h"

#include "engine/core/Errors.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"
#include "engine/device/Permissions.h"

int CommonNativeUtility::GetAndroidVersion() { return Device::System().ApiLevel(); }

void CommonNativeUtility::ApplicationDetailPop() {
    Errors::Guard("ApplicationDetailPop ", [] { Device::Permissions().OpenSettings(); });
}
