#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/stages/broadcast/show/ShowDancerFamSupprotInfo.h"
#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class AvatarWindow;
class BroadcastPlayUI;
class Button;
class Image;
class ShowDancerAIChat;
class ShowDancerSupporterScrollController;
class SkeletonGraphic;
class TextLabel;
enum class ShowDancerChatType : uint8_t;

// The next stage on air: the player chooses two others who dance beside him, while the first viewers chat.
class ShowDancer : public FollowsPlayer<PopUpBase> {
    COMPONENT(ShowDancer, FollowsPlayer<PopUpBase>)
public:
    // A place on the stage, beside the player.
    struct SlotInfo {
        RECORD(SlotInfo)
        Ref<AvatarWindow> _avatar;
        std::optional<ShowDancerFamSupprotInfo> _supporterInfo;
    };

    void Open();
    void ClosePopUp(bool isUnconditional) override;                          // leads to the lobby
    void OnSelectSupporter(const ShowDancerFamSupprotInfo& selectCharacter); // onto the stage, or off it
    bool IsSelectSupporter(const ShowDancerFamSupprotInfo& supporter) const;

protected:
    void OnDestroyed() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    bool IsCompleteAll() const; // there is no further stage
    bool IsValidSelectedSupporter() const;

    void UpdateUI_Stage();
    Task<> EnterShowDancer();
    void UpdateUI();
    void StartChat();
    void FillSlots(const std::vector<ShowDancerFamSupprotInfo>& supporters);
    void UpdatePlayButton();
    void StartTutorial();

    void PlaceSupporter(SlotInfo& slot, const ShowDancerFamSupprotInfo& supporter);
    void RemoveSupporter(SlotInfo& slot);
    void PushChat(ShowDancerChatType type, const ShowDancerFamSupprotInfo& supporter);
    void OnChangePlay(bool isPlay);
    void ApplyPlay();

    void OnClickPlay();
    Task<> Play();
    Task<bool> AskForCondition();
    Task<bool> PrepareAndConnect();

    Ref<TextLabel> _stageText;
    Ref<Image> _stageImage;
    Ref<SkeletonGraphic> _onAirSpine;
    Ref<BroadcastPlayUI> _playUI; // pauses what is seen
    Ref<AvatarWindow> _myAvatar;
    std::vector<SlotInfo> _avatarSlots;
    Ref<SceneObject> _supporterLoading;
    Ref<ShowDancerSupporterScrollController> _supporterScroll;
    Ref<ShowDancerAIChat> _aiChat;
    Ref<Button> _playButton;
    Ref<SceneObject> _playEffect; // asks to press it
    Ref<RectTransform> _tutorial_supporterObject;

    int _showDacnerStageId = 0;
    TaskHandle _playActionCor;
};
