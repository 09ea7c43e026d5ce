#pragma once

#include "client/player/PlayerChanges.h"

#include <optional>

// A screen, or a part of one, that shows what belongs to the player. It is told of every change, once a frame and while
// it is enabled; what has changed before that, it hears then. No answer has to be named for that.
//
//     class PopStore : public FollowsPlayer<PopUpBase> {
//         COMPONENT(PopStore, FollowsPlayer<PopUpBase>)
//     protected:
//         void OnPlayerChanged(const PlayerChanges& news) override { if (news.Items) UpdateWallet(); }
template <class Parent> class FollowsPlayer : public Parent {
public:
    using Parent::Parent;

protected:
    // Not 0 is what has changed. Keep the place of lists, and what is selected.
    virtual void OnPlayerChanged(const PlayerChanges& news) = 0;

    void OnEnabled() override {
        Parent::OnEnabled();
        if (!_known) _known = PlayerChanges::Now(); // which it is about to show
    }
    void LateUpdate() override {
        Parent::LateUpdate();
        const PlayerChanges now = PlayerChanges::Now();
        if (_known == now) return;
        const PlayerChanges news = now - _known.value_or(PlayerChanges());
        _known = now;
        OnPlayerChanged(news);
    }

private:
    std::optional<PlayerChanges> _known;
};
