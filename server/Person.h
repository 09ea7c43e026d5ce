#pragma once

#include "engine/core/Json.h"
#include "protocol/Result.h"
#include "server/Caller.h"
#include "server/Hooks.h"

// One of the other people, when it is his turn. He is a player without a socket: he hears the notices that a client
// would get, and changes the world only by requests, which the same functions answer. A family gives all of them
// behaviour in its own file:
//
//     static void AcceptFriend(Person& me, const AddFriendRequestNtf& notice) {
//         me.After(2 + me.Random(3), [from = notice.UserSimpleInfo.UserSeq](Person& me) {
//             me.Send(AcceptFriendRequestReq{.UserSeq = from});
//         });
//     }
//     static const Behaviour behaviour(&AcceptFriend, &TalkNowAndThen);
class Person {
public:
    Person(Realm& realm, int64_t userSeq);

    const ::World& World; // he may look, where a player would have a screen
    ServerTables& Tables;
    const int64_t UserSeq;

    const UserAccount& Account() const { return World.Account(UserSeq); }
    template <class State> State& Memory() { return _world.Of<State>(UserSeq); } // a state that only behaviour uses

    // Gives the result.
    template <class Req> int Send(const Req& request) { return Send(TypeOf<Req>(), Json::Write(request)).first; }
    template <class Res, class Req> std::optional<Res> Ask(const Req& request) { // the answer, after a success
        auto [result, answer] = Send(TypeOf<Req>(), Json::Write(request));
        return Succeeded(result) ? std::optional(Json::Read<Res>(answer)) : std::nullopt;
    }

    DateTime Now() const;
    int Random(int count); // from 0 up to below it; in tests the same at every run
    using Lines = std::span<const char* const>;
    const char* OneOf(Lines lines);            // to say
    static bool IsThai(std::string_view text); // and wants an answer in Thai
    void After(double seconds, std::function<void(Person&)> behaviour);

private:
    std::pair<int, std::string> Send(const TypeInfo& request, std::string_view body);

    Realm& _realm;
    ::World& _world;
};

using Behaviour = Hooks<Person>;

// Each of them hears this once when the servers have started: habits begin here, and go on with After.
struct Woke {};
