#pragma once

#include "protocol/Models.h"

// The machines that hand out costumes.
struct CostumeGachaNetData {
    std::vector<int64_t> CompleteGachaList; // whose last reward was claimed
    std::vector<Messages::CostumeGacha> OpenCostumeGachaInfo;

    void Clear() { *this = {}; }
};
