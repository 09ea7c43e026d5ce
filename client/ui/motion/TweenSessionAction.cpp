/*
 * Plays the records listed in `tweens`, after an optional delay, and calls `complete` at half the
 * longest of their durations. A new Play replaces one that still waits. Cancel stops the waiting
 * tasks but not records that already move.
 */
#include "client/ui/motion/TweenSessionAction.h"

DESCRIBE(TweenSessionActionItem, index, reverse)
DESCRIBE(TweenSessionAction, tweenSession, delay, tweens, complete, Play, PlayDirect, Cancel)

void TweenSessionAction::Wake() {
    CommonBehaviour::Wake();
    if (!tweenSession) tweenSession = GetComponent<TweenSession>();
}

void TweenSessionAction::Play() {
    routine.Stop();
    if (delay > 0)
        routine = Invoke({this, &TweenSessionAction::PlayDirect}, delay);
    else
        PlayDirect();
}

void TweenSessionAction::PlayDirect() {
    routine = nullptr;
    float longest = 0;
    for (const TweenSessionActionItem& item : tweens) {
        // An index out of range gives the last record; null comes only from an empty list.
        TweenerSession* session = tweenSession->GetSession(item.index);
        if (!session) continue;
        longest = std::max(longest, session->TotalDuration());
        item.reverse ? session->PlayReverse() : session->Play();
    }
    if (complete.IsEmpty()) return;
    compRoutine.Stop();
    // With records of 0.4 and 1 second, `complete` comes after 0.5.
    if (longest > 0)
        compRoutine = Invoke({this, [this] { complete(); }}, longest / 2);
    else
        complete();
}

void TweenSessionAction::Cancel() {
    StopAllTasks();
    routine = compRoutine = nullptr;
}
