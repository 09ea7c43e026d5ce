/*
 * Plays sounds on hover and click, and splits the base toggle's one change event into separate
 * lists for on and off. Wake hooks OnTurned to that event, and isSendEvent gates both these lists
 * and the one for repeated taps.
 */
#include "client/ui/widgets/AudibleToggle.h"

#include "client/app/sound/SoundManager.h"
#include "client/base/CommonUtility.h"
#include "engine/ui/ToggleGroup.h"

DESCRIBE(AudibleToggle, onSelected, onUnselected, onSelectedAgain, isSendEvent, isOnDefault, hoverSound, clickSound,
         hoverSoundVolume, clickSoundVolume)

void AudibleToggle::Wake() {
    Base::Wake();
    onValueChanged.Add(this, &AudibleToggle::OnTurned);
}

void AudibleToggle::OnTurned(bool isOn) {
    // Lowered while the listeners run, so a change they make to this toggle returns here. If it
    // was off before, it stays off.
    if (!std::exchange(isSendEvent, false)) return;
    (isOn ? onSelected : onUnselected).Execute();
    isSendEvent = true;
}

void AudibleToggle::OnPointerEnter(PointerEventData& data) {
    Base::OnPointerEnter(data);
    SoundManager::Instance().Play(hoverSound, hoverSoundVolume);
}

void AudibleToggle::OnPointerClick(PointerEventData& data) {
    // Read before the base handles the click, since afterwards a toggle just turned on looks like
    // one kept on.
    const bool wasOn = IsOn();
    Base::OnPointerClick(data);
    SoundManager::Instance().Play(clickSound, clickSoundVolume);
    if (wasOn && IsOn() && IsInteractable() && isSendEvent) onSelectedAgain.Execute();
}

void AudibleToggle::SettleInGroup() {
    auto settle = [this] {
        if (isOnDefault && !IsOn())
            SetOn(true);
        else if (IsOn() && Group())
            Group()->TurnOthersOff(*this);
    };
    CommonUtility::Invoke({this, settle}, InvokeDelayType::EndOfFrame);
}
