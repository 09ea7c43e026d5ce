/*
 * Declares the page that switches between a couple's view and a single player's. Preparation,
 * packet results and player changes lead to the private update methods, which take no arguments
 * and read the player's data afresh.
 */
#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/statusbar/StatusBarScene.h"

class AvatarWindow;
class CoupleInfoUI;
class CoupleSceneSlideUI;
class CoupleSceneSoloUI;
class CoupleWindow;
class Image;

// The page of the player's couple. Who has none finds here who has proposed to him.
class CoupleScene : public FollowsPlayer<StatusBarScene> {
    COMPONENT(CoupleScene, FollowsPlayer<StatusBarScene>)
    SCENE_INFO(CoupleScene, Couple)
public:
    // Hides the figures as well as leaving the scene.
    void SceneExit() override;

protected:
    Task<> Prepare() override;
    void OnPlayerChanged(const PlayerChanges& news) override;
    void OnPacketResult(PacketHeader header, int result) override;
    void OnNetworkError(PacketHeader header, const std::string& errorMsg) override;

private:
    void UpdateUI();
    void ShowName();
    void SetCharacter();
    void SetUIType();
    void OnClickCoupleGuide();
    Task<> ReadAnew();

    // This and _solo exclude each other; SetCharacter activates one and hides the other.
    Ref<CoupleWindow> _couple;
    Ref<AvatarWindow> _solo;
    Ref<Image> _coupleWallpaperImage;
    Ref<CoupleSceneSlideUI> _coupleSceneSlideUI;
    Ref<CoupleSceneSoloUI> _coupleSceneSoloUI;
    Ref<CoupleInfoUI> _coupleInfoUI;
    // Kept so that a newer change can stop a reading that is still waiting.
    TaskHandle _readingAnew;
};
