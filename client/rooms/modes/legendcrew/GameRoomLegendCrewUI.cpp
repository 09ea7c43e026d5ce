/*
 * Shows the crew of a room by its table index, as a banner picture with a line of name and
 * difficulty. A touch opens the chooser, which is kept here so that a newly set crew also reaches
 * it while it is open.
 */
#include "client/rooms/modes/legendcrew/GameRoomLegendCrewUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rooms/modes/legendcrew/LegendCrewRoomInfoPop.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GameRoomLegendCrewUI, _bannerImage, _crewText, OnClickBanner)

void GameRoomLegendCrewUI::SetBanner(int64_t crewIndex) {
    // Comes before the table lookup, so an open chooser is refreshed even when the index has no
    // row.
    if (_chooser) _chooser->ShowChosen();
    TableRow<LegendCrewCSVData> crew = LegendCrewUtility::GetLegendCrewData(crewIndex);
    if (!crew) return;
    _bannerImage->SetSprite(LegendCrewUtility::GetLegendCrewBannerSprite(crew->Banner));
    if (crew->Difficulty == LegendCrewDifficulty::None) return;
    _crewText->SetText(LanguageUtility::GetDescription(crew->CrewGroupDes) +
                       LegendCrewUtility::GetDifficultyTitle(crew->Difficulty));
}

void GameRoomLegendCrewUI::OnClickBanner() {
    _chooser = LegendCrewRoomInfoPop::CreatePopup();
    if (_chooser) _chooser->OpenPop();
}
