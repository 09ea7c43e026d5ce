#pragma once

#include <cstdint>

// How far the creation of an avatar has come.
struct AvatarCreateNetData {
    uint8_t overlapResult = 0; // of the last check of a name: 1 when it is taken
    uint8_t createResult = 0;
    bool IsCurrentPlayCreateAvatar = false; // one was created in this run

    void Clear() { *this = {}; }
};
