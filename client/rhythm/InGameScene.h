#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/social/chat/IChatBubbles.h"

class GameSystemBase;

// The scene in which all dances but the practice one take place.
class InGameScene : public SceneBase, public IChatBubbles {
    COMPONENT(InGameScene, SceneBase)
    SCENE_INFO(InGameScene, InGame)
public:
    const Ref<::GameSystemBase>& GameSystemBase() const { return _gameSystemBase; } // none until it is loaded
    bool isPauseBluetooth = false; // the game paused because the sound went to another device

    void PushChatMessage(int slotIndex, const std::string& message) override;
    void PushChatEmoticon(int slotIndex, int64_t emoticonIndex) override;

protected:
    bool AllowsMultiTouch() const override { return true; }

private:
    Ref<::GameSystemBase> _gameSystemBase;
};
