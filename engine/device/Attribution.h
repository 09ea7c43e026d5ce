#pragma once

#include <string>

// Tells the publisher which of his adverts brought the player.
class Attribution {
public:
    virtual ~Attribution() = default;
    virtual void Start(std::string applicationToken) = 0;
    virtual void SetPushToken(std::string token) = 0;
};
