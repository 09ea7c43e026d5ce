#pragma once

#include "protocol/Player.h"

// The machines that hand out costumes.
struct CostumeGachaNetData {
    std::vector<int64_t> CompleteGachaList; // whose last reward was claimed
    std::vector<Messages::CostumeGacha> OpenCostumeGachaInfo;

    void SetData(const Messages::UserCostumeGachaInfo& info) {
        CompleteGachaList = info.CostumeGachaCompletes;
        OpenCostumeGachaInfo = info.CostumeGachaInfos;
    }
    void Clear() { *this = {}; }
};
