#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// With which level of reverse notes somebody dances; nothing for who doesn't.
class ReverseBadge : public CommonBehaviour {
    COMPONENT(ReverseBadge, CommonBehaviour)
public:
    void SetLevel(int level);

private:
    Ref<SceneObject> _reverseGroup;
    Ref<TextLabel> _levelText;
};
