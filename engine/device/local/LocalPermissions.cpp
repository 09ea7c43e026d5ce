#include "engine/device/local/LocalPermissions.h"

DESCRIBE(LocalGrants, granted, refused)

bool LocalPermissions::IsGranted(const std::string& name) const {
    return std::ranges::count(_grants.granted, name) > 0;
}

void LocalPermissions::Request(std::vector<std::string> names, Action<void(PermissionState)> done) {
    Answer(_settings.permission, [=, this](DeviceResult result) {
        PermissionState worst = PermissionState::Granted;
        for (const std::string& name : names) worst = std::max(worst, Ask(name, bool(result)));
        Remember("Permissions.json", _grants);
        done(worst);
    });
}

PermissionState LocalPermissions::Ask(const std::string& name, bool isWilling) {
    const int lastQuestion = 2;
    if (IsGranted(name)) return PermissionState::Granted;
    if (std::ranges::count(_grants.refused, name) < lastQuestion) {
        (isWilling ? _grants.granted : _grants.refused).push_back(name);
        if (isWilling) return PermissionState::Granted;
    }
    return std::ranges::count(_grants.refused, name) < lastQuestion ? PermissionState::Denied
                                                                    : PermissionState::DeniedAndDontAsk;
}

void LocalPermissions::OpenSettings() {
    if (!_settings.permission.Result()) return;
    for (const std::string& name : std::exchange(_grants.refused, {}))
        if (!IsGranted(name)) _grants.granted.push_back(name);
    Remember("Permissions.json", _grants);
}
