/*
 * Plays the fades whose direction has come, each on the light it chose, after its own delay. Each
 * entry keeps the handle of its fade, so that a later direction can end it.
 */
#include "client/rhythm/stage/ChangeLightObject.h"

#include "engine/render/Light.h"

DESCRIBE(LightChange, _playType, _duration, _delay, _startIntensity, _endIntensity, _tweenType, _useCharacterLight)
DESCRIBE(ChangeLightObject, _objectLight, _characterLight, _lightChanges)

void ChangeLightObject::Wake() {
    Base::Wake();
    for (const Ref<Light>& light : {_objectLight, _characterLight})
        if (light) light->SetIntensity(0);
}

void ChangeLightObject::ObjectAction(StageDirectionPlayType type) {
    for (LightChange& change : _lightChanges) {
        // Cancelled before the direction is compared, so every new direction ends the fades of all
        // entries, also of those it doesn't start.
        change._tween.Cancel();
        Light* light = (change._useCharacterLight ? _characterLight : _objectLight).Get();
        if (change._playType != type || !light) continue;
        change._tween = Tween::Value(light, {change._startIntensity, change._endIntensity}, change._duration,
                                     [light](float intensity) { light->SetIntensity(intensity); },
                                     {.ease = change._tweenType, .delay = change._delay});
    }
}
