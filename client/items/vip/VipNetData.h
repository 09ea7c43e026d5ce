#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// What the servers have told about the player's VIP grade when its popup opened. It outlasts a new login.
class VipNetData {
public:
    struct VipPopSetData {
        int Vip = 0;
        int64_t VipValue = 0;                // points
        std::vector<int> RewardPossibleVips; // grades whose reward can be claimed
    };
    const std::optional<VipPopSetData>& GetVipData() const { return _currentVipData; }
    void UpdateVipPopData(VipPopSetData data) { _currentVipData = std::move(data); }
    void UpdateRewardPossibleVipsList(std::vector<int> list) {
        if (_currentVipData) _currentVipData->RewardPossibleVips = std::move(list);
    }

private:
    std::optional<VipPopSetData> _currentVipData;
};
