/*
 * Lets the master pick the crew for the room, while the others look on. ShowChosen collects the
 * crews of the room's category and starts from the room's own one; arrows move between groups and
 * buttons between the difficulties of a group. Both only change _csvData and redraw through
 * SetCrewData. Nothing leaves the client until the master confirms.
 */
#include "client/rooms/modes/legendcrew/LegendCrewRoomInfoPop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(LegendCrewDifficultyButton, Difficulty, Button, Lock)
DESCRIBE(LegendCrewRoomInfoPop, _crewThumbnailImage, _ticketImage, _gameModeImage, _levelText, _crewNameText,
         _ticketInfoText, _ruleText, _keyText, _bpmText, _leftArrowButton, _rightArrowButton, _difficultyButtons,
         _rewardList, OnClickConfirm, OnClickLeftButton, OnClickRightButton, ChangeDifficulty)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

static bool IsMaster() { return NetDataManager::GameRoomNetData().IsMaster(); }

// The base opens first, because ShowChosen may close the popup again when there is no crew to
// show.
void LegendCrewRoomInfoPop::OpenPop() {
    PopUpBase::OpenPop();
    ShowChosen();
}

void LegendCrewRoomInfoPop::ShowChosen() {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    _currentCSVList = room.RoomSimpleOptions.Category == GameCategory::DanceBattle_LegendCrew
                          ? LegendCrewUtility::GetLegendCrewDanceBattle()
                          : LegendCrewUtility::GetLegendCrewOneSide();
    for (const TableRow<LegendCrewCSVData>& crew : _currentCSVList) {
        // Each group enters once, in table order, also when this runs again: rows of the groups 5,
        // 5, 7 give the list 5, 7.
        if (std::ranges::find(_currentCrewGroupIdList, crew->CrewGroupId) == _currentCrewGroupIdList.end())
            _currentCrewGroupIdList.push_back(crew->CrewGroupId);
        // With nothing shown yet the first crew stands in, until the row with the room's index
        // replaces it.
        if (!_csvData || crew->Index == room.LegendCrewIndex) _csvData = crew;
    }
    if (!_csvData) return ClosePop(); // no crew plays that
    _currentIndex = std::ranges::find(_currentCrewGroupIdList, _csvData->CrewGroupId) - _currentCrewGroupIdList.begin();
    SetCrewData();
}

// Needs a crew in _csvData, since it is read without a test.
void LegendCrewRoomInfoPop::SetCrewData() {
    const LegendCrewCSVData& crew = *_csvData;
    const ItemDefine::Item ticket = LegendCrewUtility::GetTicket(crew.GameCategory);
    _crewThumbnailImage->SetSprite(LegendCrewUtility::GetLegendCrewThumbnailSprite(crew.CrewThumbnail));
    _ticketImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(ticket.ObtainType, ticket.Index));
    _gameModeImage->SetSprite(GameModeResourceUtility::GetGameCategoryDefaultIcon(crew.GameCategory));
    _levelText->SetText(GetDescriptionFormat("riduvev_legendcrew_pop_lv", crew.Level));
    _crewNameText->SetText(GetDescription(crew.CrewGroupDes));
    _ticketInfoText->SetText(GetDescriptionFormat("riduvev_legendcrew_pop_ticket_number", crew.TicketCount));
    _ruleText->SetText(GetDescription("riduvev_legendcrew_pop_rule") + " " +
                       GameModeResourceUtility::GetGameModeGroupName(crew.GameCategory, crew.Gamemode));
    _keyText->SetText(
        GetDescription("riduvev_legendcrew_pop_key") + " " +
        GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(crew.GameCategory, crew.Gamemode));
    _bpmText->SetText(GetDescription("riduvev_legendcrew_pop_bpm") + " " +
                      GameModeUtility::GetBPMTypeDescription(static_cast<BpmType>(crew.MusicBpm)));
    _rewardList->SetItemList(ObtainItemInfo::ListOf(crew.RewardInfoList()));
    SetButtons();
}

// Everybody sees what is chosen; only the master can touch the rest.
void LegendCrewRoomInfoPop::SetButtons() {
    for (const LegendCrewDifficultyButton& choice : _difficultyButtons) {
        // The shown difficulty can't be pressed again. The others stay interactable for everybody,
        // and ChangeDifficulty turns away who isn't master.
        choice.Button->SetInteractable(choice.Difficulty != _csvData->Difficulty);
        choice.Lock->SetActive(!IsMaster() && choice.Difficulty != _csvData->Difficulty);
    }
    _leftArrowButton->GetObject().SetActive(IsMaster() && _currentIndex > 0);
    // With a single group both arrows are hidden: 0 > 0 and 0 + 1 < 1 both fail.
    _rightArrowButton->GetObject().SetActive(IsMaster() && _currentIndex + 1 < std::ssize(_currentCrewGroupIdList));
}

void LegendCrewRoomInfoPop::Browse(int step) {
    const int64_t index = _currentIndex + step;
    // Steps past either end are ignored, not wrapped: with three groups, a step of 1 from place 2
    // gives 3 and is refused.
    if (!IsMaster() || index < 0 || index >= std::ssize(_currentCrewGroupIdList)) return;
    _currentIndex = index;
    // Takes the first row of the new group, so a difficulty picked before isn't carried over.
    _csvData = *std::ranges::find(_currentCSVList, _currentCrewGroupIdList[index],
                                  [](const TableRow<LegendCrewCSVData>& crew) { return crew->CrewGroupId; });
    SetCrewData();
}

void LegendCrewRoomInfoPop::ChangeDifficulty(LegendCrewDifficulty difficulty) {
    if (!IsMaster()) return;
    // Stays within the shown group, so _currentIndex remains right. If the group has no such
    // difficulty, nothing changes.
    for (const TableRow<LegendCrewCSVData>& crew : _currentCSVList)
        if (crew->CrewGroupId == _csvData->CrewGroupId && crew->Difficulty == difficulty) {
            _csvData = crew;
            return SetCrewData();
        }
}

void LegendCrewRoomInfoPop::OnClickConfirm() {
    // Sends the row's index, which stands for group and difficulty together. For the others the
    // button merely closes.
    if (IsMaster()) PacketManager::GetPacketProc<GameRoomPacket>().RequestSetLegendCrewInfo(_csvData->Index);
    ClosePop();
}
