#pragma once

#include "client/rhythm/GameSystemBase.h"

class ExtremeFinishUI;
class ExtremeModeLightEffectController;
class ExtremeModePlaneEffectController;
class ExtremeTimeUI;
class ExtremeWarningUI;

// What happens around the extreme sections of a dance, in rooms and in campaigns: after a finish the dancers move twice
// as fast, each in a light of his own, until the section's own finish. Who misses loses his light until his next row.
class ExtremeSection : public CommonBehaviour {
    COMPONENT(ExtremeSection, CommonBehaviour)
public:
    void Initialize(GameSystemBase& game); // when the game has its song
    void GameStart();                      // before the song begins
    bool IsExtreme() const { return _isExtreme; }

    void ShowWarning(); // with the row of a finish, which a section may follow
    // The finish has been danced; a section may follow it. Only who dances himself is told that it begins.
    void PlayFinish(bool isFollowed, bool isPlayer);
    void SkipFinish(bool isPlayer); // it is sat out, but its section comes
    void PlayExtremeFinish(bool isSuccess);
    void ShowJudgement(int slotIndex, bool isMiss); // nothing outside of a section
    void Clear();                                   // the game is over

private:
    template <class F> TweenHandle After(int madiCount, F call);
    float Seconds(int madiCount) const { return _game->OnceBeatTime * static_cast<float>(madiCount); }
    void Begin(bool isPlayer);
    void ExtremeAction();
    void End();
    void PlayEffects(int slotIndex);

    Ref<ExtremeTimeUI> _extremeTimeUI;
    Ref<ExtremeFinishUI> _extremeFinishUI;
    Ref<ExtremeWarningUI> _extremeWarningUI;
    Ref<ExtremeModePlaneEffectController> _extremeModePlaneEffectController;
    Ref<ExtremeModeLightEffectController> _extremeModeLightEffectController;

    Ref<GameSystemBase> _game;
    bool _isExtreme = false;
    float _avatarAnimationSpeed = 1;               // outside of the sections
    TweenHandle _beginTween, _directionDelayTween; // what comes next
};
