/*
 * Fills the list of channels and the panel for the recommended one from ChannelNetData. The
 * controller hands only ids to the table, and each cell looks its channel up when it draws, so no
 * cell keeps channel data that could grow old. The selected id reaches the cells through
 * SelectContent and decides their text, colour and button. A click goes to the pop-up, which does
 * the rest.
 */
#include "client/rooms/hall/ChannelScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/hall/ChannelListPopUp.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ChannelScrollController, _baseheight, _recommandChannelValidUIGroup, _recommandChannelInValidUIGroup,
         _recommandChannelButton, _recommandChannelText, _recommandChannelStateText, _connectChannelTextColor,
         _channelOpenedTextColor, _channelWarningTextColor, _channelFullTextColor)
DESCRIBE(ChannelScrollItem, _channelListPop, _channelScrollController, _channelText, _channelStateText, _selectedImage,
         _selectButton, OnClickChannelSelect)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void ChannelScrollController::LoadData(bool scrollInit) {
    // Only a fresh opening goes back to the start; a reload under the player's eyes leaves his
    // place alone.
    if (scrollInit) ResetScrollPosition();
    TableViewController::LoadData(NetDataManager::ChannelNetData().GetChannelIDLIst());
}

void ChannelScrollController::SelectedChannel(int channelID, int recommandChannelID) {
    SelectContent(channelID);
    SetRecommnadChannelUI(recommandChannelID);
}

void ChannelScrollController::SetRecommnadChannelUI(int recommandChannelID) {
    const Messages::ChannelSimpleInfo* channel = NetDataManager::ChannelNetData().GetChannelInfo(recommandChannelID);
    // The pointer serves as a yes or no here: without a channel the button is off and the group
    // for no recommendation is shown.
    _recommandChannelButton->SetInteractable(channel);
    _recommandChannelValidUIGroup->SetActive(channel);
    _recommandChannelInValidUIGroup->SetActive(!channel);
    if (!channel) return;
    // Only two states are told apart here: Warning reads as crowded and anything else as smooth,
    // unlike in the cells below.
    const bool isBusy = channel->State == ChannelState::Warning;
    _recommandChannelText->SetText(GetDescriptionFormat("riduvev_channel_name", channel->Number, channel->Name));
    _recommandChannelStateText->SetText(
        GetDescription(isBusy ? "channel_state_confusion" : "channel_state_smoothness"));
    _recommandChannelStateText->SetColor(isBusy ? _channelWarningTextColor : _channelOpenedTextColor);
}

void ChannelScrollItem::UpdateContent(int channelID) {
    // Stored before the lookup, so the cell knows its new id even if the channel is gone.
    _currentChannelID = channelID;
    const Messages::ChannelSimpleInfo* channel = NetDataManager::ChannelNetData().GetChannelInfo(channelID);
    if (!channel) return; // it has just been closed
    const ChannelState state = channel->State;
    const auto show = [this](const std::string& text, Color color) {
        _channelStateText->SetText(text);
        _channelStateText->SetColor(color);
    };
    _channelText->SetText(GetDescriptionFormat("riduvev_channel_name_1", channel->Number, channel->Name));
    // Tested before the states, so the player's own channel reads as the current one even when it
    // is full.
    if (IsSelect())
        show(GetDescription("channel_state_curr"), _channelScrollController->ConnectTextColor());
    else if (state == ChannelState::Full)
        show(GetDescription("channel_state_full"), _channelScrollController->FullTextColor());
    else if (state == ChannelState::Warning)
        show(GetDescription("channel_state_confusion"), _channelScrollController->WarningTextColor());
    else if (state == ChannelState::Opened)
        show(GetDescription("channel_state_smoothness"), _channelScrollController->OpenedTextColor());
    else
        show("-", _channelScrollController->ConnectTextColor());
    const bool isOpen = state == ChannelState::Opened || state == ChannelState::Warning;
    // A full channel can't be chosen, nor one of another state, nor the one where the player
    // already is.
    _selectButton->SetInteractable(isOpen && !IsSelect());
    _selectedImage->SetActive(IsSelect());
}

void ChannelScrollItem::SelectContent(int selectChannelID) {
    _selectedChannelID = selectChannelID;
    // The selection touches text, colour, button and image, so the whole cell is drawn again, both
    // for the newly selected one and for the one that loses it.
    UpdateContent(_currentChannelID);
}

void ChannelScrollItem::RefreshContent() {
    // Cells whose channel carries no mark skip the work. The mark isn't taken off here.
    if (NetDataManager::ChannelNetData().IsUpdateChannel(_currentChannelID)) UpdateContent(_currentChannelID);
}

void ChannelScrollItem::OnClickChannelSelect() { _channelListPop->SetSelectChannel(_currentChannelID); }
