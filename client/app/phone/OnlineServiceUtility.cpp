/*
 * Starts the device's online services in the "production" environment and turns the one result
 * into one of two calls: success, or failure with its error text.
 */
#include "client/app/phone/OnlineServiceUtility.h"

#include "engine/device/Device.h"
#include "engine/device/OnlineServices.h"

void OnlineServiceUtility::InitializeOnlineServices(Action<void()> successCallback,
                                                    Action<void(std::string)> errorCallback) {
    // Both callbacks are captured by copy, since the answer may come after this function has
    // returned.
    Device::OnlineServices().Start("production", DeviceAnswer<>::WithoutOwner([=](DeviceResult result) {
                                       if (result)
                                           successCallback();
                                       else
                                           errorCallback(result.error);
                                   }));
}
