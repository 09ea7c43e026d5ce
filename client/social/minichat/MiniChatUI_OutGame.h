#pragma once

#include "client/social/minichat/MiniChatUI.h"
#include "engine/render/Sprite.h"

class CommonText;
class Image;
enum class ChatRoomType : uint8_t;

// The one of the lobby and all scenes beside a dance: it also says which room it shows.
class MiniChatUI_OutGame : public MiniChatUI {
    COMPONENT(MiniChatUI_OutGame, MiniChatUI)
public:
    void OpenUI(int64_t chatRoomSeq) override;
    void CloseUI() override;
    void ActiveButtonGroup(bool isActive);

private:
    void OnClickMiniChat(); // the large chat, with this room
    void SetRoomUI(ChatRoomType type);
    void Event_RemoveChatRoom(int64_t chatRoomSeq);

    Ref<Image> _miniChatIconImage;
    Shared<Sprite> _worldSprite, _waitRoomSprite, _coupleRoomSprite, _famRoomSprite, _promotionRoomSprite,
        _userChatRoomSprite;
    Ref<CommonText> _miniChatRoomNameText;
    Ref<SceneObject> _buttonGroup;
};

// The one during a dance.
class MiniChatUI_InGame : public MiniChatUI {
    COMPONENT(MiniChatUI_InGame, MiniChatUI)
};
