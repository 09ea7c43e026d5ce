#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Models.h"

class FamCrestUI;
class Image;
class TextLabel;

// A fam with its rank.
class FamSceneFamRankingSlotUI : public CommonBehaviour {
    COMPONENT(FamSceneFamRankingSlotUI, CommonBehaviour)
public:
    struct Slot {
        int Ranking = 0; // below 1 it has none
        Messages::FamSimple FamSimple;
        int Level = 0, DailyFp = 0, WeeklyFp = 0;
        int CurrUser = 0, MaxUser = 0;

        bool IsValidRankingData() const { return Ranking > 0; }
    };
    // The colours of a row.
    struct SlotUIInfo {
        Color32 BgColor, FamNameColor, FamLevelColor, FamPointColor, FamMemberCountColor;
    };

    void SetData(const Slot& slotInfo, bool isScrollUI); // false: below the list, for the player's own fam

private:
    void UpdateUI_RankingSlot(const Slot& slotInfo, bool isScrollUI);
    void UpdateUI_FamInfo(const Slot& slotInfo);
    void SetColors(const SlotUIInfo& colors);

    Ref<Image> _bgImage;
    Shared<Sprite> _topRankingBgSprite, _defaultRankingBgSprite;
    Ref<SceneObject> _topRankingGroup;
    std::vector<Ref<SceneObject>> _topRankingObjects; // the medals, that of the first one before the others
    Ref<SceneObject> _rankingTextGroup;
    Ref<TextLabel> _rankingText;
    Ref<FamCrestUI> _famCrest;
    Ref<TextLabel> _famNameText, _famLevelText, _dailyFamPointText, _weeklyFamPointText, _famMemberCountText;
};
