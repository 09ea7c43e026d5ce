#pragma once

#include "engine/core/DateTime.h"
#include "server/ServerTables.h"
#include "server/World.h"

class GameServers;
class Person;
class Realm;

// Somebody who asks, and all that a family can do for him. Answers, listeners and timers each get one. What they do
// with it counts as a whole or not at all: after a Refusal no state has changed, no notice leaves, and no timer runs.
//
//     caller.Own<Friends>().Users.push_back(other);
//     caller.Notify(other, AcceptFriendRequestNtf{…});
//     caller.After(30, [room](Caller& later) { EndCountdown(later, room); });
class Caller {
public:
    Caller(Realm& realm, int64_t userSeq);

    GameServers& Servers; // their addresses
    ::World& World;
    ServerTables& Tables;
    int64_t UserSeq; // 0 before the sign-in, and where the servers act for nobody
    // For the few answers that carry a record beside a result other than success. Unlike a Refusal it undoes nothing.
    int Result = 0;
    std::string NewKey; // for what follows on this connection

    UserAccount& Account(); // a Refusal before the sign-in
    template <class State> State& Own() { return World.Of<State>(Account().UserSeq()); }
    Caller For(int64_t userSeq) const { return {_realm, userSeq}; } // to do something for another user meanwhile
    // The first request on a socket says who it is. Its answer has the key for what follows.
    std::string Connect(int64_t userSeq);

    DateTime Now() const;
    int Random(int count);                // from 0 up to below it; in tests the same at every run
    bool IsOnline(int64_t userSeq) const; // the other people always are

    // Notices leave after the answer, in their order, on the connection that their message belongs to. Who hasn't got
    // that misses them.
    template <class Ntf> void Notify(int64_t userSeq, const Ntf& notice) { Notify(userSeq, AnyValue::Of(notice)); }
    template <class Ntf> void NotifyFirst(int64_t userSeq, const Ntf& notice) { // before the answer
        NotifyFirst(userSeq, AnyValue::Of(notice));
    }
    void Notify(int64_t userSeq, AnyValue notice);
    void NotifyFirst(int64_t userSeq, AnyValue notice);

    // Tells the other families; see Listeners.h.
    template <class News> void Announce(const News& news) { Announce(typeid(News), &news); }

    // Timers end with the servers. What must outlast them is a date in the state, compared with Now().
    void After(double seconds, std::function<void(Caller&)> work);
    void Prompt(int64_t person, double seconds, std::function<void(Person&)> behaviour); // see Person.h

private:
    void Announce(const std::type_info& type, const void* news);

    Realm& _realm;
};
