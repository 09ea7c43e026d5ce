#pragma once

#include "server/Caller.h"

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

    // The text of the answer, or a Refusal.
    static std::string Give(const TypeInfo& request, std::string_view body, Caller& caller);

private:
    using Answer = std::function<void(Caller&, const void* request, void* response)>;
    static void Add(const TypeInfo& request, const TypeInfo& response, Answer answer);
};
