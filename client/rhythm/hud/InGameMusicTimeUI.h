#pragma once

#include "client/base/CommonBehaviour.h"

class AudioSource;
class Image;
class TextLabel;

// How much of the song is left.
class InGameMusicTimeUI : public CommonBehaviour {
    COMPONENT(InGameMusicTimeUI, CommonBehaviour)
public:
    void SetMusicTimeUI(const Ref<AudioSource>& source);
    void SetEnableUI(bool enable);

protected:
    void Wake() override;

private:
    Task<> UpdateTime(Ref<AudioSource> source);
    void ShowTime(float playedTime, float length);

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _timeText;
    Ref<Image> _gaugeImage; // filled by what has been played
    TaskHandle _updateTime;
};
