#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/avatar/AvatarManager.h"
#include "client/player/FollowsPlayer.h"

class AppearDisappearMoveUIObject;
class MainCenterMenuUI;
class RotateCanvasAvatar;

// The lobby: the player in his room, and the doors to everything else. Whoever comes back from a dance leaves there
// what he had with the servers of the dance.
class MainScene : public FollowsPlayer<SceneBase> {
    COMPONENT(MainScene, FollowsPlayer<SceneBase>)
    SCENE_INFO(MainScene, Main)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void OnPacketResult(PacketHeader header, int result) override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    // The way in, step by step.
    Task<> StartTitle();
    void DisConnectSocketAndClearNetData();
    Task<> FadeIn_Before();
    Task<> LoadBanners();
    Task<> RequestBanners();
    void SetStatusBar();
    void MakeRoom();
    void ReopenPanel();
    Task<> FadeIn_After();
    void PlayMusic();
    void CheckAddSequencePopUpGroup();
    void AddConditionSequencePopUp(bool condition, SequencePopUpQueue::OpenPop onOpenPop);

    void SetCharacter();
    void SetSolo();
    void SetCouple();
    void FollowMusic();
    void ClearCharacter();
    AvatarManager::Loan TakeAvatar(GenderType gender, SceneObject& root);
    void OnClickAvatar();
    void PlayAnimation();

    std::vector<Ref<AppearDisappearMoveUIObject>> _appearDisappearObjectList;
    Ref<MainCenterMenuUI> _centerMenu;
    Ref<SceneObject> _roomRootObject;
    Ref<SceneObject> _soloCharacterRootObject, _maleCharacterRootObject, _femaleCharacterRootObject;
    Ref<RotateCanvasAvatar> _rotateCanvasAvatar;
    AvatarManager::Loan _maleAvatarWrapper, _femaleAvatarWrapper;
};
