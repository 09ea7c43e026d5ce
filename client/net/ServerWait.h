#pragma once

// The one limit of all waits for a server. While a kick, a new login or the scene's reaction to a lost connection leads
// the player away, whoever waited must neither show a box nor change the scene: a second scene change would replace
// the first. So his task ends where it waits, as if it had been stopped.
class ServerWait {
public:
    ServerWait(); // the wait begins
    // It has ended. A success only counts for nothing when the session is over, or the way leads to the title.
    void StopIfLedAway(bool hasSucceeded) const;

private:
    int _session;
};
