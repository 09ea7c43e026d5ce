/*
 * Adds rewards and a defeat to the common result popup. The base class supplies the rank and the
 * steps of the show, and the overrides here decide what a crew dance does in them.
 */
#pragma once

#include "client/rooms/modes/result/RidUvevResultBase.h"
#include "protocol/Models.h"

class ObtainItemListUI;

struct LegendCrewResultData : RidUvevResultData {
    LegendCrewResultData() = default;
    // Copies the common part only; RewardList starts empty and has to be filled separately.
    explicit LegendCrewResultData(const RidUvevResultData& result) : RidUvevResultData(result) {}
    std::vector<Messages::GiftItemInfo> RewardList;
};

// The result of a dance against a crew: a victory with its rewards, or a defeat.
class LegendCrewResult : public RidUvevResultBase {
    COMPONENT(LegendCrewResult, RidUvevResultBase)
public:
    static Ref<LegendCrewResult> CreatePopup() { return CreateFrom<LegendCrewResult>(_RESOURCE_PATH); }
    void SetResultUI(const LegendCrewResultData& resultData);
    void ClosePopUp(bool isUnconditional) override;

protected:
    // Only the first rank is a victory; ShowDefeat does nothing then.
    bool IsWin() const override { return MyRank() == 1; }
    Task<> ShowDefeat() override;
    Task<> ShowSpecialReward() override;

private:
    static constexpr const char* _RESOURCE_PATH = "Popup/InGameResult/Pop_LegendCrewResultUI";

    Ref<SceneObject> _failAnimationGroup;
    Ref<RectTransform> _appearLiveFail; // slides to the middle
    Ref<RectTransform> _appearSpecialRewardObject;
    Ref<ObtainItemListUI> _specialRewardSlots;
};
