#pragma once

#include "client/base/DontDestroyOnLoadObject.h"

// The bar with what the player owns, in every scene.
class StatusBarUI : public DontDestroyOnLoadObject<StatusBarUI> {
    COMPONENT(StatusBarUI, DontDestroyOnLoadObject<StatusBarUI>)
public:
    void DisappearAction(bool action); // false: at once
    void SetApCalculateProcess();      // counts the condition points up anew
};
