/*
 * Gives the season pass tabs their shared parts: opening, the reaction to claim answers, and the
 * title, progress and time at the top. OpenTab calls the derived SetData, which picks the parts it
 * needs; a successful claim calls only RefreshScroll.
 */
#include "client/events/seasonpass/SeasonPassTabBase.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SeasonPassTabBase, _tabType, _infoGroup, _seasonTitleText, _levetText, _expSlider, _expSliderText, _timeText)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

void SeasonPassTabBase::OpenTab() {
    GetObject().SetActive(true);
    SetData();
}

void SeasonPassTabBase::PacketResultCallback(PacketHeader, int result) {
    // Any other result leaves the tab as it is.
    if (result == 0) RefreshScroll();
}

void SeasonPassTabBase::ShowTitle(std::string_view key) {
    // The title is the season's, on the mission tabs too.
    if (const auto season = SeasonPassUtility::GetSeasonPassData(Store().CurrentSeasonIndex))
        _seasonTitleText->SetText(
            LanguageUtility::GetDescriptionFormat(key, season->TitleDescription(), season->SeasonType));
}

void SeasonPassTabBase::ShowProgress() {
    // At least 1, because it divides below and LimitExp is 0 until a season is loaded.
    const int level = Store().CurrentSeasonLevel(), most = std::max(1, Store().LimitExp);
    // At the last level the bar stays full: with 100 points per level and a top level of 30, 3050
    // points show 100 of 100, not 50.
    const int points = level >= Store().SeasonMaxLevel ? most : Store().CurrentSeasonExp();
    _levetText->SetText(std::to_string(level));
    _expSlider->SetValue(static_cast<float>(points) / static_cast<float>(most));
    _expSliderText->SetText(LanguageUtility::GetDescriptionFormat("seasonpass_season_point_count", points, most));
    _infoGroup->SetActive(true);
}

void SeasonPassTabBase::ShowRemainTime(std::string_view key) {
    const Messages::SeasonPassInfo* info = Store().GetSeasonPassInfo(_tabType);
    if (info)
        Countdown::Show(*_timeText,
                        {.end = DateTime(info->EndDate), .keys = {std::string(key), "seasonpass_last_day_time"}});
}
