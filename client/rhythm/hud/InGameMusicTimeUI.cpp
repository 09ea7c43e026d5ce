/*
 * Shows the time left of a song and how much has been played. One task looks at the audio source
 * about every 0.2 seconds until the source is gone or the display is switched off.
 */
#include "client/rhythm/hud/InGameMusicTimeUI.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(InGameMusicTimeUI, _uiGroup, _timeText, _gaugeImage)

void InGameMusicTimeUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _gaugeImage->SetFillAmount(0);
}

void InGameMusicTimeUI::SetMusicTimeUI(const Ref<AudioSource>& source) {
    // Two tasks at once would write the times of two songs in turn.
    _updateTime.Stop();
    _updateTime = StartTask(UpdateTime(source));
}

void InGameMusicTimeUI::SetEnableUI(bool enable) {
    _uiGroup->SetActive(enable);
    // Switching on again doesn't bring the task back; SetMusicTimeUI has to be called for that.
    if (!enable) _updateTime.Stop();
}

Task<> InGameMusicTimeUI::UpdateTime(Ref<AudioSource> source) {
    for (bool isNew = true; source; isNew = false) { // what has ended doesn't stand at its beginning again
        if (source->Clip() && (isNew || source->IsPlaying()))
            ShowTime(source->PlaybackTime(), source->Clip()->Length());
        co_await Wait::Seconds(0.2f);
    }
}

void InGameMusicTimeUI::ShowTime(float playedTime, float length) {
    // Never below 0, and cut to whole seconds: 200 long with 74.5 played leaves 125, shown as
    // 2:05.
    int left = static_cast<int>(std::max(length - playedTime, 0.0f));
    int seconds = left % 60;
    _timeText->SetText(Format("{0}:{1}{2}", left / 60 % 10, seconds / 10, seconds % 10));
    _gaugeImage->SetFillAmount(length > 0 ? playedTime / length : 0);
}
