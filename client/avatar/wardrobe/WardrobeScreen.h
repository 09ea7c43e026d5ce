#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"

// What fills a scene in which the player dresses up.
class WardrobeScreen : public FollowsPlayer<CommonBehaviour>, public IPacketCallbackBase {
    COMPONENT(WardrobeScreen, FollowsPlayer<CommonBehaviour>)
public:
    virtual void Open();
    virtual void Close();
    void CheckCloseAndAvatarChange(); // every way out: asks whether he keeps what he has on, and leaves
    virtual void FoldoutActionBtnGroup(bool appear, bool action) {} // its small menu, which chats want out of their way

protected:
    virtual void OnCostumesChanged() = 0; // those of the player, or of his couple, while the screen is open
    virtual void OnItemsChanged() {}
    void OnPlayerChanged(const PlayerChanges& news) final;
    virtual Task<bool> MayLeave(); // the question; see WardrobeUtility::CheckCloseAndAvatarChange
    virtual EquipAvatarInfo ShownOutfit() const { return {}; }
    virtual void SceneMove() {}

private:
    Task<> Leave();
    TaskHandle _leaving;
    bool _isOpen = false; // scenes are enabled long before
};
