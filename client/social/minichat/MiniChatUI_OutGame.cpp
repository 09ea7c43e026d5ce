/*
 * Shows by an icon and a name which room the small chat displays, and moves on to the world room
 * when the displayed one is removed. OpenUI serves both the first opening and that switch, so it
 * has to bear being called again while the panel is open. The room's type, looked up in the chat
 * data, picks the icon and the name.
 */
#include "client/social/minichat/MiniChatUI_OutGame.h"

#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Image.h"

DESCRIBE(MiniChatUI_OutGame, _miniChatIconImage, _worldSprite, _waitRoomSprite, _coupleRoomSprite, _famRoomSprite,
         _promotionRoomSprite, _userChatRoomSprite, _miniChatRoomNameText, _buttonGroup, OnClickMiniChat)
DESCRIBE(MiniChatUI_InGame)

void MiniChatUI_OutGame::OpenUI(int64_t chatRoomSeq) {
    MiniChatUI::OpenUI(chatRoomSeq);
    // OpenUI runs again at each switch of room, so the old subscription goes first. Otherwise they
    // would pile up, and one removal would be handled several times.
    ChatEvents::OnRemoveChatRoom.RemoveAll(this);
    ChatEvents::OnRemoveChatRoom.Add(this, &MiniChatUI_OutGame::Event_RemoveChatRoom);
    // For a room that the chat data doesn't know, the icon and the name stay as they were.
    if (ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomSeq))
        SetRoomUI(room->ChatRoomType());
}

void MiniChatUI_OutGame::CloseUI() {
    // A closed panel must not react to a removal, since the handler would open it again.
    ChatEvents::OnRemoveChatRoom.RemoveAll(this);
    MiniChatUI::CloseUI();
}

void MiniChatUI_OutGame::SetRoomUI(ChatRoomType type) {
    struct Look {
        Shared<Sprite> icon;
        const char* nameKey;
    };
    const std::map<ChatRoomType, Look> looks{
        {ChatRoomType::World, {_worldSprite, "chat_pop_roomlist_title_world"}},
        {ChatRoomType::GameRoom, {_waitRoomSprite, "chat_pop_roomlist_pvp"}},
        {ChatRoomType::UserChat, {_userChatRoomSprite, ""}},
        {ChatRoomType::FamChat, {_famRoomSprite, "chat_pop_roomlist_fam"}},
        {ChatRoomType::CoupleChat, {_coupleRoomSprite, "chat_pop_roomlist_couple"}},
        {ChatRoomType::Promotion, {_promotionRoomSprite, "chat_pop_roomlist_pitch"}},
    };
    auto look = looks.find(type);
    // A type without an entry changes nothing on the screen.
    if (look == looks.end()) return;
    _miniChatIconImage->SetSprite(look->second.icon);
    _miniChatRoomNameText->SetText("");
    _miniChatRoomNameText->SetLanguage(look->second.nameKey);
}

void MiniChatUI_OutGame::Event_RemoveChatRoom(int64_t chatRoomSeq) {
    // The removal of another room doesn't concern this panel.
    if (chatRoomSeq == CurrentChatRoomSeq()) OpenUI(NetDataManager::ChatNetData().WorldChatRoomSeq());
}

void MiniChatUI_OutGame::ActiveButtonGroup(bool isActive) { _buttonGroup->SetActive(isActive); }
void MiniChatUI_OutGame::OnClickMiniChat() { ChatManager::Instance()->OnClickMiniChat(); }
