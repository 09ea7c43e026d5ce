#pragma once

#include <cstdint>

// How far the creation of an avatar has come.
struct AvatarCreateNetData {
    uint8_t overlapResult = 0; // CheckNickResult, of the last check of a name
    uint8_t createResult = 0;
    bool IsCurrentPlayCreateAvatar = false; // one was created in this run

    void Clear() { *this = {}; }
};
