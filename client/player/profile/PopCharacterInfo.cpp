#include "client/player/profile/PopCharacterInfo.h"

DESCRIBE(PopCharacterInfo)

Ref<PopCharacterInfo> PopCharacterInfo::CreatePopup() {
    return CreateFrom<PopCharacterInfo>("Popup/CharacterInfo/PopCharacterInfo");
}

void PopCharacterInfo::OpenPopup(int64_t userSeq) { OpenPop(); }
