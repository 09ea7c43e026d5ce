#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"

// What fills a scene in which the player dresses up.
class WardrobeScreen : public CommonBehaviour, public IPacketCallbackBase {
    COMPONENT(WardrobeScreen, CommonBehaviour)
public:
    virtual void Open() { AddPacketBaseCallback(); }
    virtual void Close() { RemovePacketBaseCallback(); }
    void CheckCloseAndAvatarChange(); // every way out: asks whether he keeps what he has on, and leaves
    virtual void FoldoutActionBtnGroup(bool appear, bool action) {} // its small menu, which chats want out of their way

protected:
    virtual Task<bool> MayLeave(); // the question; see WardrobeUtility::CheckCloseAndAvatarChange
    virtual EquipAvatarInfo ShownOutfit() const { return {}; }
    virtual void SceneMove() {}

private:
    Task<> Leave();
    TaskHandle _leaving;
};
