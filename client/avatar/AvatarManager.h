#pragma once

#include "client/base/DontDestroyOnLoadObject.h"

// Keeps the avatars that scenes take and give back.
class AvatarManager : public DontDestroyOnLoadObject<AvatarManager> {
    COMPONENT(AvatarManager, DontDestroyOnLoadObject<AvatarManager>)
public:
    void Initialize();
};
