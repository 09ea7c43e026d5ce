#pragma once

#include "engine/core/Describe.h"
#include "protocol/Enums.h"
#include "server/World.h"

class GameServers;

// Ends an answer with a result other than success.
struct Refusal {
    int result;
    explicit Refusal(ResultCode code) : result(static_cast<int>(code)) {}
    explicit Refusal(int result) : result(result) {} // some answers have results of their own
};

// Somebody who asks, and what goes back beside the record.
struct Caller {
    GameServers& Servers;
    ::World& World;
    int64_t UserSeq = 0; // 0 before the sign-in
    int Result = 0;
    std::string NewKey; // for what follows on this connection

    UserAccount& Account(); // a Refusal before the sign-in
    // The first request on a socket says who it is. Its answer has the key for what follows.
    std::string Connect(int64_t userSeq);
};

// How the servers answer. There is a file for each family of messages:
//
//     static void GateLogin(Caller& caller, const GateLoginReq& request, GateLoginRes& answer) { … }
//     static const Answers answers(&GateLogin, &GateAuth);
class Answers {
public:
    template <class... Req, class... Res> explicit Answers(void (*... answer)(Caller&, const Req&, Res&)) {
        (Add(TypeOf<Req>(), TypeOf<Res>(),
             [answer](Caller& caller, const void* request, void* response) {
                 answer(caller, *static_cast<const Req*>(request), *static_cast<Res*>(response));
             }),
         ...);
    }

    // The text of the answer.
    static std::string Give(const TypeInfo& request, std::string_view body, Caller& caller);

private:
    using Answer = std::function<void(Caller&, const void* request, void* response)>;
    static void Add(const TypeInfo& request, const TypeInfo& response, Answer answer);
};
