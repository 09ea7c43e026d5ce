/*
 * Smooths the frame time in Update, while a task started on enabling writes it to the label once a
 * second.
 */
#include "client/app/screen/FPSDisplay.h"

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/scene/Styles.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FPSDisplay, txt)

std::string FPSDisplay::Describe(float frameTime) {
    return Format("{0:0.0} ms ({1:0.} fps)", frameTime * 1000, 1 / frameTime);
}

// More than 60 is not good either: 10 ms are 100 fps and get the "bad" colour.
bool FPSDisplay::IsGood(float frameTime) { return 1 / frameTime >= 30 && 1 / frameTime <= 60; }

void FPSDisplay::OnAwake() {
    if (!std::getenv("KIVENDO_FPS")) DestroyNow(GetObject());
}

void FPSDisplay::OnEnabled() {
    DontDestroyOnLoadObject::OnEnabled();
    StartTask(Refresh());
}

void FPSDisplay::Update() {
    DontDestroyOnLoadObject::Update();
    // Each frame moves a tenth of the way: from 20 ms, one frame of 30 ms gives 21.
    deltaTime += (Clock::UnscaledDeltaTime() - deltaTime) * 0.1f;
}

Task<> FPSDisplay::Refresh() {
    for (;;) {
        co_await Wait::Seconds(1);
        txt->SetText(Describe(deltaTime));
        txt->SetColor(Styles::FindColor(IsGood(deltaTime) ? "good" : "bad").value_or(Color()));
    }
}
