#pragma once

#include "engine/device/Attribution.h"

class LocalAttribution : public Attribution {
public:
    void Start(std::string) override { isStarted = true; }
    void SetPushToken(std::string token) override { pushToken = std::move(token); }

    bool isStarted = false;
    std::string pushToken;
};
