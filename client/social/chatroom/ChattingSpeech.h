#pragma once

#include "client/base/CommonBehaviour.h"

class ChatMessageInfo_GameRoomInvite;
class ChatUserMessageInfo;
class EmoticonView;
class Image;
class TextLabel;

// What a player says, in a bubble: a text, an emoticon or the invitation to a dance. The player's own bubbles and those
// of others have the same parts.
class ChattingSpeech : public CommonBehaviour {
    COMPONENT(ChattingSpeech, CommonBehaviour)
public:
    void Show(ChatUserMessageInfo& message);
    void PlayEmoticon();

private:
    void ShowInvitation(const ChatMessageInfo_GameRoomInvite& invitation);

    Ref<SceneObject> _messageObject;
    Ref<TextLabel> _messageText, _messageTimeText;
    Ref<EmoticonView> _emoticon;
    Ref<SceneObject> _promotionGroupObject; // below the text of an invitation
    Ref<Image> _promotionGameModeImage;
    Ref<TextLabel> _promotionTeamSettingText, _promotionRuleText, _promotionKeyText, _promotionBPMText;
};
