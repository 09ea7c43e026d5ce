/*
 * Offers the emoticons of the dance places and sends the touched one into the game chat room.
 * OpenUI deals the list out to the items, an item checks its own emoticon on a touch, and Send
 * posts the message, tells the opener and closes the panel.
 */
#include "client/social/emoticons/ChatInGameEmoticon.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/OwnCostumeInfo.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Image.h"

DESCRIBE(ChatInGameEmoticonItem, _emoticonImage, _emptyImg, OnClickEmoticon)
DESCRIBE(ChatInGameEmoticon, _uiGroup, _ingameEmoticonItemList)

void ChatInGameEmoticonItem::Initialize(Shared<OwnCostumeInfo> info) {
    _info = std::move(info);
    _emoticonImage->SetSprite(_info ? EmoticonUtility::GetEmoticonThumb(_info->itemId) : nullptr);
    _emoticonImage->GetObject().SetActive(_info != nullptr);
    _emptyImg->SetActive(!_info);
}

void ChatInGameEmoticonItem::OnClickEmoticon() {
    auto tell = [](const char* key) { SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(key)); };
    // The order matters: an empty place has no Info that could be asked for its expiry.
    if (!_info) return tell("msg_snack_chat_emot_quick1");
    if (!_info->CheckExpireTime()) return tell("msg_snack_chat_emot_expired");
    GetComponentInParent<ChatInGameEmoticon>()->Send(_info->itemId);
}

void ChatInGameEmoticon::OpenUI(Action<void()> onTouchEmoticon) {
    _onTouchEmoticon = std::move(onTouchEmoticon);
    _uiGroup->SetActive(true);
    std::vector<Shared<OwnCostumeInfo>> emoticons = EmoticonUtility::GetIngameEmoticonList();
    std::erase(emoticons, nullptr); // the empty places come last
    // Gives each item an entry, so that old contents are cleared as well: with four items, places
    // holding 7, none, 9, none become 7, 9, none, none.
    emoticons.resize(_ingameEmoticonItemList.size());
    for (size_t i = 0; i < emoticons.size(); ++i) _ingameEmoticonItemList[i]->Initialize(emoticons[i]);
}

void ChatInGameEmoticon::CloseUI() {
    _onTouchEmoticon = {};
    _uiGroup->SetActive(false);
}

void ChatInGameEmoticon::Send(int64_t costumeIndex) {
    auto message = Messages::SendChatMessageData::CreateEmoticonData(static_cast<int>(costumeIndex));
    ChatSender::Send(ChatUtility::GAME_CHAT_ROOM_SEQ, message);
    // CloseUI empties the member, so a copy is called; the action stays alive even if the callback
    // closes this panel itself.
    Action<void()> onTouchEmoticon = _onTouchEmoticon;
    onTouchEmoticon();
    CloseUI();
}
