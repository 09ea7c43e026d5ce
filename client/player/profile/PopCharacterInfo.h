#pragma once

#include "client/ui/PopUpBase.h"

// The profile of any user:
//
//     if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(userSeq);
class PopCharacterInfo : public PopUpBase {
    COMPONENT(PopCharacterInfo, PopUpBase)
public:
    static Ref<PopCharacterInfo> CreatePopup();
    void OpenPopup(int64_t userSeq);
};
