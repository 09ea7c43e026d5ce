#pragma once

#include "client/base/CommonBehaviour.h"

class Sprite;

// The faces of the viewers.
class ReactionUISprite : public CommonBehaviour {
    COMPONENT(ReactionUISprite, CommonBehaviour)
public:
    Shared<Sprite> GetRandomProfileSprite() const; // none without any

private:
    std::vector<Shared<Sprite>> _profileSprites;
};
