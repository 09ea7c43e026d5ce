#pragma once

#include "client/base/CommonBehaviour.h"

// On a picture that fills the screen: of the stage behind it nothing could be seen, so it isn't drawn meanwhile.
class StageCurtain : public CommonBehaviour {
    COMPONENT(StageCurtain, CommonBehaviour)
protected:
    void OnEnabled() override;
    void OnDisabled() override;
};
