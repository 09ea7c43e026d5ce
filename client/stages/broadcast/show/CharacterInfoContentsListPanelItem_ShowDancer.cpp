/*
 * Turns the inherited user info into a label with the number of cleared stages.
 */
#include "client/stages/broadcast/show/CharacterInfoContentsListPanelItem_ShowDancer.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CharacterInfoContentsListPanelItem_ShowDancer, _showDancerNumText)

void CharacterInfoContentsListPanelItem_ShowDancer::SetData() {
    // A next stage of 8 gives 7; both 0 and 1 give 0.
    const int cleared = std::max(_curUserInfo.LastClearedStageId - 1, 0); // what the servers tell is the next stage
    _showDancerNumText->SetText(LanguageUtility::GetDescriptionFormat("number_count", Format("{0:n0}", cleared)));
}
