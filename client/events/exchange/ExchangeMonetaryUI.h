#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Image;
class TextLabel;

// How many points of a kind the player has.
class ExchangeMonetaryUI : public CommonBehaviour {
    COMPONENT(ExchangeMonetaryUI, CommonBehaviour)
public:
    void SetExchangeMonetaryInfo(ObtainType type, int64_t id);

private:
    Ref<Image> _iconImg;
    Ref<TextLabel> _haveTxt;
};
