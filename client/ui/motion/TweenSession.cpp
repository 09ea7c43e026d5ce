/*
 * Plays a list of TweenerSession records together, in turn, or only the first. Wake prepares the
 * records and listens to their ends; each play first stops what still runs and prepares them
 * again. Playing together counts the ends down in CountFinished, while playing in turn is a task
 * that tells OnFinished itself.
 */
#include "client/ui/motion/TweenSession.h"

DESCRIBE_ENUM(TweenSession::PlayType, Everything, Continue, FirstOnly)
DESCRIBE(TweenSession, playType, playOnAwake, (OnStart, Key("onStart")), (OnFinished, Key("onFinished")), sessions,
         Play, PlayReverse, PlayByName, PlayReverseByName, Stop)

void TweenSession::Wake() {
    CommonBehaviour::Wake();
    for (TweenerSession& session : sessions) {
        session.Init(*this);
        // Added here and not in Prepare, which runs before every play and would add it again each
        // time.
        session.OnFinished.Add(this, &TweenSession::CountFinished);
    }
}

void TweenSession::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (playOnAwake) Play();
}

void TweenSession::OnDisabled() {
    CommonBehaviour::OnDisabled();
    Stop();
}

void TweenSession::Stop() {
    _playing.Stop();
    // At 0 CountFinished ignores the ends of records, as it has to when they play in turn, by name
    // or alone.
    _awaitedCount = 0;
    for (TweenerSession& session : sessions) session.Stop();
}

void TweenSession::Prepare() {
    Stop();
    for (TweenerSession& session : sessions) session.Init(*this);
}

static void Play(TweenerSession& session, bool isReverse) { isReverse ? session.PlayReverse() : session.Play(); }

void TweenSession::PlayEach(bool isReverse) {
    if (sessions.empty()) return;
    Prepare();
    OnStart();
    if (playType == PlayType::Continue) {
        _playing = StartTask(PlayInTurn(isReverse));
    } else if (playType == PlayType::FirstOnly) {
        ::Play(sessions.front(), isReverse);
    } else {
        // Set before the first record plays, so that one which ends during the call is counted
        // too.
        _awaitedCount = static_cast<int>(sessions.size());
        for (TweenerSession& session : sessions) ::Play(session, isReverse);
    }
}

Task<> TweenSession::PlayInTurn(bool isReverse) {
    for (size_t i = 0; i < sessions.size(); ++i) {
        TweenerSession& session = sessions[isReverse ? sessions.size() - 1 - i : i];
        ::Play(session, isReverse);
        // A last record with isContinue isn't waited for either, so OnFinished can come while it
        // still moves.
        if (!session.isContinue) co_await Wait::Until([&session] { return session.IsCompleted(); });
    }
    OnFinished();
}

void TweenSession::CountFinished() {
    if (_awaitedCount > 0 && --_awaitedCount == 0) OnFinished();
}

void TweenSession::PlayByName(std::string name) { PlayNamed(name, /*isReverse=*/false); }
void TweenSession::PlayReverseByName(std::string name) { PlayNamed(name, /*isReverse=*/true); }

void TweenSession::PlayNamed(const std::string& name, bool isReverse) {
    Prepare();
    for (TweenerSession& session : sessions)
        if (session.name == name) ::Play(session, isReverse);
}

TweenerSession* TweenSession::GetSession(int index) {
    if (sessions.empty()) return nullptr;
    bool isThere = index >= 0 && index < static_cast<int>(sessions.size());
    return isThere ? &sessions[index] : &sessions.back();
}
