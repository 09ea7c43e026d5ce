#pragma once

#include "client/base/CommonBehaviour.h"

class ProviderComponent;

// Where the player chooses how to sign in.
class LoginPop : public CommonBehaviour {
    COMPONENT(LoginPop, CommonBehaviour)
public:
    void Active(bool isActive);

private:
    void MakeProviders();

    Ref<ProviderComponent> _baseComponent; // the others are copies of it
    Ref<SceneObject> _parents;
    std::vector<Ref<ProviderComponent>> _providerComponents;
};
