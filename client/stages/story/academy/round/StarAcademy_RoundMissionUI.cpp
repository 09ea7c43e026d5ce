/*
 * Fills up to three mission lines of a round, each with a sprite for done or not done and a
 * description.
 */
#include "client/stages/story/academy/round/StarAcademy_RoundMissionUI.h"

DESCRIBE(StarAcademy_RoundMissionUI, _roundMissionImage, _missionOnSprite, _missionOffSprite, _missionDescText)

void StarAcademy_RoundMissionUI::SetMissionUI(const StarAcademyRoundCSVData& round, PveMissionState missionState) {
    using enum PveMissionState;
    constexpr PveMissionState States[] = {Mission1, Mission2, Mission3};
    const auto missions = StarAcademyUtility::GetRoundMissionList(round.Index);
    // Texts set the number of lines, so there must be an image for each of them, up to three. A
    // line beyond the round's missions gets an empty text.
    for (size_t i = 0; i < std::min(_missionDescText.size(), std::size(States)); ++i) {
        _roundMissionImage[i]->SetSprite(HasFlag(missionState, States[i]) ? _missionOnSprite : _missionOffSprite);
        _missionDescText[i]->SetText(i < missions.size() ? StarAcademyUtility::GetRoundMissionDesc(
                                                               missions[i]->RoundMissionType, missions[i]->ValueArray)
                                                         : "");
    }
}
