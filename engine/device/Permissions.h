#pragma once

#include "engine/core/Action.h"

#include <string>
#include <vector>

enum class PermissionState { Granted, Denied, DeniedAndDontAsk };

// What the player lets this application do, by the phone's names ("android.permission.CAMERA").
class Permissions {
public:
    virtual ~Permissions() = default;
    virtual bool IsGranted(const std::string& name) const = 0;
    // Asks the player for those that he hasn't granted yet, and gives the worst of his answers. After two refusals the
    // phone doesn't ask again; only its settings page helps then.
    virtual void Request(std::vector<std::string> names, Action<void(PermissionState)> done) = 0;
    virtual void OpenSettings() = 0; // the phone's page about this application
};
