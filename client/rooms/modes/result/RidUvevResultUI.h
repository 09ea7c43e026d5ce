#pragma once

#include "client/rooms/modes/result/RidUvevResultBase.h"

// The result of all dances in rooms but those against a legend crew.
//
//     RidUvevResultUI::CreatePopup()->SetResultUI(resultData);
class RidUvevResultUI : public RidUvevResultBase {
    COMPONENT(RidUvevResultUI, RidUvevResultBase)
public:
    static Ref<RidUvevResultUI> CreatePopup() { return CreateFrom<RidUvevResultUI>(_RESOURCE_PATH); }
    void SetResultUI(const RidUvevResultData& resultData);
    // With whom the player danced as a couple; right after SetResultUI.
    void SetCoupleDanceResult(int otherSlotIndex, int64_t otherUserSeq, int synchroPerfectCount, int teamRank);
    void ClearCoupleResultAvatar();

private:
    static constexpr const char* _RESOURCE_PATH = "Popup/InGameResult/Pop_RidUvevResultUI";
};
