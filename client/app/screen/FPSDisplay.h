#pragma once

#include "client/base/DontDestroyOnLoadObject.h"

class TextLabel;

// Shows how long a frame takes. For developers: it removes itself as it wakes in the game that players have.
class FPSDisplay : public DontDestroyOnLoadObject<FPSDisplay> {
    COMPONENT(FPSDisplay, DontDestroyOnLoadObject<FPSDisplay>)
public:
    static std::string Describe(float frameTime); // "20.0 ms (50 fps)"
    static bool IsGood(float frameTime);          // 30 to 60 frames a second

protected:
    void OnAwake() override;
    void OnEnabled() override;
    void Update() override;

private:
    Task<> Refresh();

    Ref<TextLabel> txt;
    float deltaTime = 0; // smoothed
};
