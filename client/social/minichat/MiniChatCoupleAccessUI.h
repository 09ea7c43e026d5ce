#pragma once

#include "client/base/CommonBehaviour.h"

// Whether the player's partner is in the game.
class MiniChatCoupleAccessUI : public CommonBehaviour {
    COMPONENT(MiniChatCoupleAccessUI, CommonBehaviour)
public:
    void SetEnableCoupleAccessUI(bool isCouple, bool isCoupleAccess);

private:
    Ref<SceneObject> _coupleAccessUIGroup, _coupleOnUIGroup, _coupleOffUIGroup;
};
