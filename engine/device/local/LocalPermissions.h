#pragma once

#include "engine/device/Permissions.h"
#include "engine/device/local/StandIn.h"

struct LocalGrants {
    RECORD(LocalGrants)
    std::vector<std::string> granted;
    std::vector<std::string> refused; // a name for each time
};

class LocalPermissions : public Permissions, StandIn {
public:
    using StandIn::StandIn;
    bool IsGranted(const std::string& name) const override;
    void Request(std::vector<std::string> names, Action<void(PermissionState)> done) override;
    void OpenSettings() override; // the player allows there what he refused, unless he still refuses

private:
    PermissionState Ask(const std::string& name, bool isWilling);

    LocalGrants _grants = Recall<LocalGrants>("Permissions.json");
};
