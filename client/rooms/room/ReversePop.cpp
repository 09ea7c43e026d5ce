/*
 * Lets a dancer choose a level of turned notes and sends the choice to the server. Clicks on a
 * level change only _selectLevel; the room's data follows once the server has agreed, and then the
 * popup closes. The highest level depends on the game mode, so the choice is capped at opening and
 * whenever the room changes.
 */
#include "client/rooms/room/ReversePop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/ReverseLevels.h"
#include "client/rooms/ReverseUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ReversePop, _infoText, _itemSlots, OnClickLevel, OnClickApply, OnClickGuide)
DESCRIBE(ReverseSlotItem, _selectImageObject, _infoText, _valueText, _currentItemLevel)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void ReversePop::OpenPop() {
    PopUpBase::OpenPop();
    // Starts from the level now in force. Without a slot of his own the last choice stays, and
    // ShowLevels still caps it.
    if (const Messages::RoomUserDancer* me = NetDataManager::GameRoomNetData().GetMyPlayUserInfo())
        _selectLevel = me->UserSlotData.ReverseNoteLevel;
    ShowLevels();
}

static int MostLevel() {
    const Messages::RoomSimpleOptions& options = NetDataManager::GameRoomNetData().RoomSimpleOptions;
    return ReverseLevels::GetMost(CSVDataManager::REVERSENOTE, options.GameMode);
}

void ReversePop::ShowLevels() {
    const int most = MostLevel();
    // Capped before anything is drawn. With level 3 chosen and a mode that allows 2, the choice
    // becomes 2, items 0 to 2 are shown and the rest are hidden.
    _selectLevel = std::min(_selectLevel, most);
    UpdateInfoText();
    for (int level = 0; level < std::ssize(_itemSlots); ++level) {
        _itemSlots[level]->GetObject().SetActive(level <= most);
        _itemSlots[level]->Initialized(level == _selectLevel);
    }
}

void ReversePop::OnRoomChanged() {
    if (!GetObject().IsActive()) return;
    // A highest level of 0 leaves only the normal one, so there is nothing to choose.
    if (MostLevel() > 0)
        ShowLevels();
    else
        ClosePop();
}

void ReversePop::UpdateInfoText() {
    _infoText->SetText(GetDescription(Format("reverse_select_text_lv{0}", _selectLevel)));
}

void ReversePop::OnClickLevel(int level) {
    _selectLevel = level;
    UpdateInfoText();
    // Only the marks move; the texts on the items don't depend on the choice.
    for (int i = 0; i < std::ssize(_itemSlots); ++i) _itemSlots[i]->UpdateUI(i == level);
}

void ReversePop::OnClickApply() {
    // One request at a time: clicks while one is running are dropped. The level goes along as a
    // copy, so choosing another meanwhile doesn't change what gets recorded.
    if (!_applying.IsRunning()) _applying = StartTask(Apply(_selectLevel));
}

Task<> ReversePop::Apply(int level) {
    auto& packet = PacketManager::GetPacketProc<GameRoomPacket>();
    if (!co_await packet.RequestSendGameRoomUserReverseChange(level).Succeeds()) co_return;
    GameRoomNetData& room = NetDataManager::GameRoomNetData(); // the notice may only be for the others
    // Looked up only after the wait, since the player may have lost his slot during it.
    if (Messages::RoomUserDancer* mine = room.PlaySlotData.Find(room.MySlotIndex()))
        mine->UserSlotData.ReverseNoteLevel = static_cast<uint8_t>(level);
    ClosePop();
}

void ReversePop::OnClickGuide() { GuideController::Instance()->Show(GuideType::reverse_guide_btn); }

void ReverseSlotItem::Initialized(bool isSelect) {
    // The text follows the item's own level, while ReversePop shows and marks items by their place
    // in the list, so the two must agree.
    const int level = static_cast<int>(_currentItemLevel);
    _infoText->SetText(level > 0 ? GetDescriptionFormat("pop_reverse_select_level", level)
                                 : GetDescription("reverse_button_normal"));
    if (_valueText)
        _valueText->SetText(
            "<color=#fdff7d>+</color>" +
            GetDescriptionFormat("pop_reverse_select_percent", ReverseUtility::GetReverseValueUI(level)));
    UpdateUI(isSelect);
}
