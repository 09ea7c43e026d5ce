/*
 * Shows the newest lines of one chat room and opens the ways to answer: keyboard, macros or
 * emoticons. OpenUI fills it from the messages stored for the room; later ones come through
 * PushChat into a queue, from which Update shows one per frame. ShowLine keeps the number of lines
 * within _maxChatCount by using the oldest again.
 */
#include "client/social/minichat/MiniChatUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/emoticons/ChatEmoticon.h"
#include "client/social/minichat/ChatMacro.h"
#include "client/social/voice/MiniChatVoiceUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/device/AskDevice.h"
#include "engine/device/Device.h"
#include "engine/device/Keyboard.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(MiniChatUI, _uiGroup, _chatParent, _chatOrigin, _maxChatCount, _voiceChat, _chatMacro, _chatEmoticon,
         OnClickChatting, OnClickMacro, OnClickEmoticon)

void MiniChatUI::OpenUI(int64_t chatRoomSeq) {
    _uiGroup->SetActive(true);
    ClearMiniChat();
    _currentChatRoomSeq = chatRoomSeq;
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomSeq);
    if (!room) return;
    const std::vector<ChatMessageInfoPtr> messages = room->ChatMessageInfoList();
    // Begins with the oldest line that still fits: of 50 messages with room for 20, those from 30
    // to 49 are shown. With only 5 messages std::min makes the start 0; a plain subtraction would
    // wrap round, as the sizes are unsigned.
    for (size_t i = messages.size() - std::min<size_t>(messages.size(), _maxChatCount); i < messages.size(); ++i)
        ShowLine({messages[i]->GetMiniChat(), messages[i]->ColorIndex()});
}

void MiniChatUI::CloseUI() {
    _uiGroup->SetActive(false);
    ClearMiniChat();
    _voiceChat->CloseUI();
    _chatMacro->CloseUI();
    _chatEmoticon->CloseUI();
}

bool MiniChatUI::IsOpen() const { return _uiGroup->IsActive(); }

void MiniChatUI::PushChat(int64_t chatRoomSeq, const std::string& message, int colorIndex) {
    // Lines for another room or a closed chat are dropped; OpenUI reads the stored messages
    // anyway.
    if (IsOpen() && chatRoomSeq == _currentChatRoomSeq) _chatQueue.push_back({message, colorIndex});
}

void MiniChatUI::Update() {
    CommonBehaviour::Update();
    if (_chatQueue.empty()) return;
    ShowLine(_chatQueue.front());
    _chatQueue.pop_front();
}

void MiniChatUI::ShowLine(const MiniChatData& line) {
    const bool isFull = std::ssize(_lines) >= _maxChatCount;
    // With 20 lines allowed, the 21st takes over the object of the first. _maxChatCount has to be
    // at least 1, or front() would be asked of an empty list.
    Ref<SceneObject> shown = isFull ? _lines.front() : Ref<SceneObject>(&Instantiate(*_chatOrigin, _chatParent.Get()));
    if (isFull) _lines.pop_front();
    shown->SetActive(false); // what moves it begins anew
    Ref<TextLabel> label = shown->GetComponentInChildren<TextLabel>(/*withInactive=*/true);
    label->SetText(line.Message);
    label->SetColor(ChatUtility::GetChatColor(line.ColorIndex));
    shown->SetActive(true);
    shown->SetAsLastSibling();
    _lines.push_back(shown);
}

void MiniChatUI::ClearMiniChat() {
    // The queue goes too, or waiting lines of the former room would appear in the next one.
    _chatQueue.clear();
    for (const Ref<SceneObject>& line : _lines) Destroy(*line);
    _lines.clear();
}

void MiniChatUI::InitVoiceChatUI() { _voiceChat->OpenUI(); }

void MiniChatUI::OnClickChatting() {
    if (!Device::Keyboard().IsSupported())
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("chat_no_touch_keyboard"));
    // A second touch while the keyboard is still being waited for starts nothing.
    if (!_keyboard.IsRunning()) _keyboard = StartTask(TouchScreenKeyboardProc());
}

Task<> MiniChatUI::TouchScreenKeyboardProc() {
    auto [result, text] =
        co_await AskDevice<std::string>([](auto done) { Device::Keyboard().Open(Limits::ChatLine, done); });
    std::string filtered;
    using Filter = StringFilterUtility::FilterType;
    // A cancelled input or a refused text sends nothing. What passes goes out in its filtered
    // form, and to the game's room whichever room is shown.
    if (result && StringFilterUtility::IsValidString(Filter::Chat, text, filtered, {.useErrorMsg = true}))
        ChatSender::Send(ChatUtility::GAME_CHAT_ROOM_SEQ, Messages::SendChatMessageData::CreateTextData(filtered));
}

// Both open in the same place.
void MiniChatUI::OnClickMacro() {
    _chatEmoticon->CloseUI();
    _chatMacro->OpenUI(ChatUtility::GAME_CHAT_ROOM_SEQ);
}
void MiniChatUI::OnClickEmoticon() {
    _chatMacro->CloseUI();
    _chatEmoticon->OpenUI(/*isInGameMiniPop=*/false);
}
