#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/shop/Store_TabGroup.h"

// The daily packages for this player, each with a tab of its own. A dot tells that one has something for him.
class DailyStore_TabGroup : public FollowsPlayer<Store_DynamicTabGroup> {
    COMPONENT(DailyStore_TabGroup, FollowsPlayer<Store_DynamicTabGroup>)
protected:
    void LoadTab() override;
    void OnPlayerChanged(const PlayerChanges& news) override { RefreshNotice(); }

private:
    // The package of the short cut, or the one with that place in the table; the first tab when there is neither.
    bool IsSelected(const Store_TabUI& tab, int tabIndex, int shortCutIndex) const override;
    void RefreshNotice();

    Ref<SceneObject> _emptyGroup, _tabs; // one in place of the other
};
