#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/ui/motion/TweenerSession.h"

// Spare: no screen uses it yet.
// Moves parts of a screen without code, all at once or one after the other:
//
//     <TweenSession playType="Continue" onFinished="PopReward.OnShown">
//         <sessions>
//             <Item targets="Panel" type="LocalMoveY" from="-80" duration="0.3" easing="easeOutCubic"/>
//             <Item targets="Stars/*" type="Scale" to="1 1 1" isMultiDelay="true" delays="0 0.1 0.2"/>
//         </sessions>
//     </TweenSession>
class TweenSession : public CommonBehaviour {
    COMPONENT(TweenSession, CommonBehaviour)
public:
    enum class PlayType : int { Everything, Continue, FirstOnly };

    void Play() { PlayEach(/*isReverse=*/false); }
    // From the last one to the first, each from its end to its start.
    void PlayReverse() { PlayEach(/*isReverse=*/true); }
    void PlayByName(std::string name); // those with that name, without telling anybody
    void PlayReverseByName(std::string name);
    void Stop();

    TweenerSession* GetSession(int index); // the last one when there is none at that place

protected:
    void Wake() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Prepare();
    void PlayEach(bool isReverse);
    void PlayNamed(const std::string& name, bool isReverse);
    Task<> PlayInTurn(bool isReverse);
    void CountFinished();

    PlayType playType = PlayType::Everything;
    bool playOnAwake = true; // whenever it becomes active
    BindableEvent<> OnStart, OnFinished;
    std::vector<TweenerSession> sessions;
    TaskHandle _playing;
    int _awaitedCount = 0; // that have to finish before all have
};
DESCRIBED_ENUM(TweenSession::PlayType)
