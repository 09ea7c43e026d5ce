#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Button;
class Image;
class TextLabel;

// The button of a way to sign in. On the title the player chooses with it, in the options he changes to it.
class ProviderComponent : public CommonBehaviour {
    COMPONENT(ProviderComponent, CommonBehaviour)
public:
    void SetProvider(Provider provider, bool isOption);
    Provider ProvierType() const { return _provider; }
    void IsActive(bool isActive) { GetObject().SetActive(isActive); }
    Ref<Button> ProviderButton() const { return _button; }

private:
    void OnClick();
    void ChooseProvider();
    void ChangeProvider();

    Ref<Button> _button;
    Ref<Image> _image;
    Ref<TextLabel> _nameText; // may be missing
    Vector2 _loginPopSize{128, 128}, _optionPopSize{84, 84};
    Provider _provider = Provider::None;
    bool _isOption = false;
};
