/*
 * Declares a profile panel that overrides only SetData, so the base's CheckActiveItem lets it show
 * for every user and OnSearchMore does nothing.
 */
#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class Slider;
class TextLabel;

// How much of the collections the user has.
class CharacterInfoContentsListPanelItem_Collection : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Collection, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;

private:
    Ref<TextLabel> _rateText;
    Ref<Slider> _rateSlider;
};
