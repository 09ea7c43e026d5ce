#pragma once

#include "client/rooms/modes/result/RidUvevResultBase.h"

class CoupleDanceResultUI;

// The result of all dances in rooms but those against a legend crew.
//
//     RidUvevResultUI::CreatePopup()->SetResultUI(resultData);
class RidUvevResultUI : public RidUvevResultBase {
    COMPONENT(RidUvevResultUI, RidUvevResultBase)
public:
    static Ref<RidUvevResultUI> CreatePopup() {
        return CreateFrom<RidUvevResultUI>("Popup/InGameResult/Pop_RidUvevResultUI");
    }
    void SetResultUI(const RidUvevResultData& resultData);
    // With whom the player danced as a couple; right after SetResultUI.
    void SetCoupleDanceResult(int otherSlotIndex, int64_t otherUserSeq, int synchroPerfectCount, int teamRank);

protected:
    void ShowDancer() override;
    void CountPoints() override;

private:
    bool IsCoupleDance() const { return Data().GameCategory == GameCategory::CoupleBattle; }

    Ref<Image> _titleBg;
    Shared<Sprite> _defaultSprite, _coupleSprite;
    Ref<ResultRewardUI> _starCoin, _cp;
    Ref<SceneObject> _coupleGradeGroup;
    Ref<Image> _coupleGradeImage;
    Ref<CoupleDanceResultUI> _coupleDanceResultUI; // in place of the player alone

    int _otherSlotIndex = 0, _synchroPerfectCount = 0, _teamRank = 0;
    int64_t _otherUserSeq = 0;
};
