/*
 * Films the player's avatar into a texture and shows that texture in the UI. The texture is made
 * one frame after Start. ShowPlayer borrows an avatar, SetPlay halts or resumes its motion, and
 * the loan is released when the component is destroyed.
 */
#include "client/minigames/showpuzzle/ShowPuzzleScreenUI.h"

#include "client/avatar/AvatarController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/render/Camera.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/RawImage.h"

DESCRIBE(ShowPuzzleScreenUI, _renderImg, _renderTextureTargetCamera, _avatarparent)

void ShowPuzzleScreenUI::Start() {
    Base::Start();
    StartTask(SetRenderTexture());
}

// The layout has given the picture its size by then.
Task<> ShowPuzzleScreenUI::SetRenderTexture() {
    co_await Wait::NextFrame();
    const Vector2 size = _renderImg->GetRect().Size();
    // One pixel for each unit of the picture's size, with fractions cut off: 512.7 gives 512.
    auto texture = std::make_shared<RenderTexture>(static_cast<int>(size.x), static_cast<int>(size.y));
    _renderTextureTargetCamera->SetTarget(texture);
    _renderImg->SetTexture(texture);
}

void ShowPuzzleScreenUI::ShowPlayer() {
    constexpr int AvatarOrder = 1; // before the wall
    constexpr int MotionSeed = 1;
    const PlayerInfo& player = NetDataManager::PlayerData();
    // Borrowed once and then kept; later calls only dress it anew and restart its motion. If there
    // is no manager or the loan is empty, the next call tries again.
    if (!_avatarPool && AvatarManager::Instance())
        _avatarPool = AvatarManager::Instance()->Take(player.Gender, &_avatarparent->GetObject(), 0, AvatarOrder);
    if (!_avatarPool) return;
    _avatarPool.Value()->SetAvatarEquipInfo(player.EquipAvatar);
    _avatarPool.Value()->SetShowPuzzleMotion(MotionSeed);
}

void ShowPuzzleScreenUI::SetPlay(bool isPlay) {
    if (_avatarPool)
        _avatarPool.Value()->SetAniResumePause(isPlay, /*springActiveControll=*/false, /*decoActiveControll=*/false);
}

void ShowPuzzleScreenUI::OnDestroyed() {
    _avatarPool.Release();
    Base::OnDestroyed();
}
