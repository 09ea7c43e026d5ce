#include "engine/device/local/LocalDevice.h"

static std::unique_ptr<LocalDevice> device;

LocalDevice& LocalDevice::Instance() {
    if (!device) device = std::make_unique<LocalDevice>();
    return *device;
}

void LocalDevice::Restart() { device.reset(); }
