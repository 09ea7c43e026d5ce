#include "client/social/chatroom/PopChatRoom_GlobalChatRoomTap.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatRoomInfo.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopChatRoom_GlobalChatRoomTap, _chatRoomType, _canvasGroup)

void PopChatRoom_GlobalChatRoomTap::SetTabUI(const ChatRoomInfo& chatRoomInfo) {
    _canvasGroup->SetAlpha(IsUsable() ? 1 : 0.4f);
    if (ChatMessageInfoPtr newest = chatRoomInfo.NewestMessageInfo())
        PushChat(*newest);
    else if (_chatRoomType == ::ChatRoomType::FamChat)
        _messageText->SetText(NetDataManager::PlayerData().Fam.FamName);
}

std::string PopChatRoom_GlobalChatRoomTap::LineOf(const ChatMessageInfo& info) const {
    const std::string line = PopChatRoom_ChatRoomTap::LineOf(info);
    return info.UserSeq() == 0 ? line : info.NickName() + ": " + line;
}

bool PopChatRoom_GlobalChatRoomTap::IsUsable() const {
    return _chatRoomType != ::ChatRoomType::World || GameManager::SceneCtr().CurrentScene() != SceneType::InGame;
}
