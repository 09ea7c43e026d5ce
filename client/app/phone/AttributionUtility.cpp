/*
 * Hands the token from the deployment settings and the token for push messages to the device's
 * attribution service.
 */
#include "client/app/phone/AttributionUtility.h"

#include "client/base/DeploymentSettings.h"
#include "engine/device/Attribution.h"
#include "engine/device/Device.h"

void AttributionUtility::Initialize() { Device::Attribution().Start(DeploymentSettings::Get().AttributionToken); }
void AttributionUtility::SetDeviceToken(const std::string& deviceToken) {
    Device::Attribution().SetPushToken(deviceToken);
}
