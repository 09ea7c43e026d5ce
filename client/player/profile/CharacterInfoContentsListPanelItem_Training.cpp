/*
 * Hands the whole training list to each slot, which picks out its own skill by type.
 */
#include "client/player/profile/CharacterInfoContentsListPanelItem_Training.h"

#include "client/player/profile/CharacterInfoTrainingSlotUI.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Training, _slotList)

void CharacterInfoContentsListPanelItem_Training::SetData() {
    for (const Ref<CharacterInfoTrainingSlotUI>& slot : _slotList) slot->SetData(_curUserInfo.TrainingInfo);
}
