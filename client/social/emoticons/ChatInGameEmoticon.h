#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class OwnCostumeInfo;

// One of the four.
class ChatInGameEmoticonItem : public CommonBehaviour {
    COMPONENT(ChatInGameEmoticonItem, CommonBehaviour)
public:
    void Initialize(Shared<OwnCostumeInfo> info); // none: an empty place

private:
    void OnClickEmoticon();

    Ref<Image> _emoticonImage;
    Ref<SceneObject> _emptyImg;
    Shared<OwnCostumeInfo> _info;
};

// Four emoticons within reach during a dance, for a moment. One touch sends one of them into the room.
class ChatInGameEmoticon : public CommonBehaviour {
    COMPONENT(ChatInGameEmoticon, CommonBehaviour)
public:
    void OpenUI(Action<void()> onTouchEmoticon); // called after one was sent
    void CloseUI();
    void Send(int64_t costumeIndex);

private:
    Ref<SceneObject> _uiGroup;
    std::vector<Ref<ChatInGameEmoticonItem>> _ingameEmoticonItemList;
    Action<void()> _onTouchEmoticon;
};
