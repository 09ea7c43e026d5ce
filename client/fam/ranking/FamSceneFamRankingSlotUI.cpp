/*
 * Draws a fam with its rank, both for the rows of the ranking and for the player's own fam below
 * them. SetData first settles medal, number, background and colours from the rank, then writes the
 * texts. Every call sets each of these anew, so a slot can be reused for another fam without
 * traces of the last one.
 */
#include "client/fam/ranking/FamSceneFamRankingSlotUI.h"

#include "client/fam/FamCrestUI.h"
#include "client/fam/FamUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamSceneFamRankingSlotUI, _bgImage, _topRankingBgSprite, _defaultRankingBgSprite, _topRankingGroup,
         _topRankingObjects, _rankingTextGroup, _rankingText, _famCrest, _famNameText, _famLevelText,
         _dailyFamPointText, _weeklyFamPointText, _famMemberCountText)

using SlotUIInfo = FamSceneFamRankingSlotUI::SlotUIInfo;

// Indexed by rank minus 1. The number of entries also decides how many ranks count as top rows.
static constexpr SlotUIInfo TopRankingSlotUIInfos[] = {
    {{228, 220, 88, 76}, {255, 236, 148, 255}, {239, 188, 109, 255}, {255, 247, 194, 255}, {239, 188, 109, 255}},
    {{189, 212, 235, 76}, {218, 225, 243, 255}, {145, 166, 236, 255}, {239, 241, 248, 255}, {145, 166, 236, 255}},
    {{194, 148, 110, 76}, {227, 169, 157, 255}, {193, 127, 123, 255}, {255, 202, 191, 255}, {193, 127, 123, 255}},
};
static constexpr SlotUIInfo DefaultSlotUIInfo = {
    {255, 255, 255, 76}, {145, 166, 236, 255}, {145, 166, 236, 255}, {218, 225, 243, 255}, {145, 166, 236, 255}};
// Differs from the default colours only in the second one, that of the name.
static constexpr SlotUIInfo MyFamSlotUIInfo = {
    {255, 255, 255, 76}, {255, 255, 255, 255}, {145, 166, 236, 255}, {218, 225, 243, 255}, {145, 166, 236, 255}};

void FamSceneFamRankingSlotUI::SetData(const Slot& slotInfo, bool isScrollUI) {
    UpdateUI_RankingSlot(slotInfo, isScrollUI);
    UpdateUI_FamInfo(slotInfo);
}

void FamSceneFamRankingSlotUI::UpdateUI_RankingSlot(const Slot& slotInfo, bool isScrollUI) {
    // Rank 1 becomes index 0. A rank of 0 or -1 wraps to a huge number, which is why place counts
    // only together with IsValidRankingData().
    const auto place = static_cast<size_t>(slotInfo.Ranking) - 1;
    // Depends on how many medal objects are set up, not on the colour table. With three medals,
    // rank 3 gives index 2 and a medal, while rank 4 gives index 3 and a number.
    const bool hasMedal = slotInfo.IsValidRankingData() && place < _topRankingObjects.size();
    _topRankingGroup->SetActive(hasMedal);
    // Goes through all of them, so the medal of an earlier fam is switched off.
    for (size_t i = 0; i < _topRankingObjects.size(); ++i) _topRankingObjects[i]->SetActive(hasMedal && i == place);
    _rankingTextGroup->SetActive(!hasMedal);
    _rankingText->SetText(slotInfo.IsValidRankingData() ? std::to_string(slotInfo.Ranking) : "-");

    // The player's own fam never counts as a top row, even at rank 1, though it can still have the
    // medal.
    const bool isTopRow = isScrollUI && slotInfo.IsValidRankingData() && place < std::size(TopRankingSlotUIInfos);
    _bgImage->SetSprite(isTopRow ? _topRankingBgSprite : _defaultRankingBgSprite);
    // The table is indexed only when isTopRow holds, which has already checked the range. Outside
    // the list the rank plays no part in the colours.
    SetColors(!isScrollUI ? MyFamSlotUIInfo : isTopRow ? TopRankingSlotUIInfos[place] : DefaultSlotUIInfo);
}

void FamSceneFamRankingSlotUI::SetColors(const SlotUIInfo& colors) {
    _bgImage->SetColor(Color(colors.BgColor));
    _famNameText->SetColor(Color(colors.FamNameColor));
    _famLevelText->SetColor(Color(colors.FamLevelColor));
    _dailyFamPointText->SetColor(Color(colors.FamPointColor));
    _weeklyFamPointText->SetColor(Color(colors.FamPointColor));
    _famMemberCountText->SetColor(Color(colors.FamMemberCountColor));
}

void FamSceneFamRankingSlotUI::UpdateUI_FamInfo(const Slot& slotInfo) {
    _famCrest->SetFam(slotInfo.FamSimple.FamSeq);
    _famNameText->SetText(slotInfo.FamSimple.FamName);
    _famLevelText->SetText(FamUtility::GetLanguage_FamLevel(slotInfo.Level));
    _dailyFamPointText->SetText(Format("{0:n0}", slotInfo.DailyFp));
    _weeklyFamPointText->SetText(Format("{0:n0}", slotInfo.WeeklyFp));
    _famMemberCountText->SetText(FamUtility::GetLanguage_MemberCount(slotInfo.CurrUser, slotInfo.MaxUser));
}
