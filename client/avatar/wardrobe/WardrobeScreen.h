#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"

class DressroomScene_FoldoutGroupUI;
enum class SceneType : int;

// What fills a scene in which the player dresses up.
class WardrobeScreen : public FollowsPlayer<CommonBehaviour>, public IPacketCallbackBase {
    COMPONENT(WardrobeScreen, FollowsPlayer<CommonBehaviour>)
public:
    virtual void Open();
    virtual void Close();
    // Every way out: asks whether he keeps what he has on, and leaves, for where he has come from or for another scene.
    TaskHandle CheckCloseAndAvatarChange(std::optional<SceneType> target = {});
    void FoldoutActionBtnGroup(bool appear, bool action); // its small menu, which chats want out of their way

protected:
    virtual void OnCostumesChanged() = 0; // those of the player, or of his couple, while the screen is open
    virtual void OnItemsChanged() {}
    void OnPlayerChanged(const PlayerChanges& news) final;
    virtual Task<bool> MayLeave(); // the question; see WardrobeUtility::CheckCloseAndAvatarChange
    virtual EquipAvatarInfo ShownOutfit() const { return {}; }
    virtual SceneType WayBack() const;
    virtual void SceneMove(SceneType target);

private:
    Task<> Leave(SceneType target);

    Ref<DressroomScene_FoldoutGroupUI> _foldoutGroupUI; // not every screen has one
    TaskHandle _leaving;
    bool _isOpen = false; // scenes are enabled long before
};
