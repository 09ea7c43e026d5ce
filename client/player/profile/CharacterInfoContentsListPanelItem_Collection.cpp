/*
 * Shows the user's collection rate as a text and a slider.
 */
#include "client/player/profile/CharacterInfoContentsListPanelItem_Collection.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Collection, _rateText, _rateSlider)

void CharacterInfoContentsListPanelItem_Collection::SetData() {
    // The rate is in percent: 62.5 gives 63 in the text and 0.625 on the slider.
    const float percent = _curUserInfo.CollectionCompleteRate;
    _rateText->SetText(
        LanguageUtility::GetDescriptionFormat("collection_status_achievement_percent", std::lround(percent)));
    _rateSlider->SetValue(percent / 100);
}
