#pragma once

#include "server/Refusal.h"
#include "server/UserAccount.h"

#include <map>

// How the servers are run at the moment.
struct Operation {
    RECORD(Operation)
    int Groups = 1;              // of servers, from which the player chooses
    int BlockedDays = 0;         // for which nobody may play
    int WaitCount = 0;           // players in the queue; at each check of a ticket one is let in
    bool IsMaintenance = false;  // of the first group
    bool IsClientTooOld = false; // it has to be fetched anew
    bool HasNewContent = false;  // since the gate was asked
    bool IsContentGone = false;  // nothing can be downloaded
    bool IsQuiet = false;        // the other people stand still, and go on afterwards
    RockScissorPaperRuleType RockRule = RockScissorPaperRuleType::MonetaryWithRate; // what a play costs in that event
};

// What the servers know: the accounts, and the state that each family declares in its own file.
//
//     struct Friends {
//         RECORD(Friends)
//         std::vector<int64_t> Users;
//         int64_t Visiting = 0;
//     };
//     DESCRIBE(Friends, Users) // what is named here is still there after a restart, under the record's name
//
//     world.Of<Friends>(userSeq).Users.push_back(other); // one for each account
//     world.Common<Rooms>()                              // one for the world
//
// State is made when it is first asked for. It holds plain values and numbers of users, no pointers, and references to
// it are good for one request: that is how a refusal can put everything back.
class World {
public:
    static constexpr int64_t FirstUserSeq = 1001; // the dancers of the Npc table have the numbers below

    World();
    World(const World&) = delete;

    template <class State> State& Of(int64_t userSeq) {
        Require(_accounts.contains(userSeq), ResultCode::UserNotFound);
        return Touch(All<State>(), userSeq);
    }
    template <class State> const State& Of(int64_t userSeq) const {
        static const State untouched;
        auto found = All<State>().find(userSeq);
        return found == All<State>().end() ? untouched : found->second;
    }
    template <class State> State& Common() { return Touch(All<State>(), Nobody); }
    template <class State> const State& Common() const { return Of<State>(Nobody); }

    UserAccount& Account(int64_t userSeq); // a Refusal when there is no such user
    const UserAccount& Account(int64_t userSeq) const;
    const std::map<int64_t, UserAccount>& Accounts() const { return _accounts; }
    UserAccount& AddAccount(); // with nothing but the next number
    const UserAccount* Find(Provider provider, std::string_view id) const;
    const UserAccount* FindByToken(std::string_view token) const;
    const UserAccount* FindByNick(std::string_view nick) const;

    ::Operation Operation; // ends with the servers

    // By the request that is running: who looks for its changes needn't compare all that there is.
    bool IsTouched(const auto& state) const { return _undo.contains(&state); }

    void Remember(const std::string& name); // for GoBack, which leaves only the tokens of the last sign-ins
    void GoBack(const std::string& name);

    // For the realm.
    void Change(const std::function<void()>& change); // all of it, or nothing when it throws
    std::string Write() const;
    void Read(std::string_view text); // into a new world; a Json::Error leaves it so

private:
    static constexpr int64_t Nobody = 0;

    static size_t Declare(TypeGetter states);
    template <class State> static inline const size_t PlaceOf = Declare(&TypeOf<std::map<int64_t, State>>);
    template <class State> std::map<int64_t, State>& All() const {
        return *static_cast<std::map<int64_t, State>*>(const_cast<void*>(_states[PlaceOf<State>].Data()));
    }

    template <class State> State& Touch(std::map<int64_t, State>& all, int64_t key) {
        auto [place, isNew] = all.try_emplace(key);
        State& state = place->second;
        if (!_isChanging || _undo.contains(&state)) return state;
        if (isNew)
            _undo[&state] = [&all, key] { all.erase(key); };
        else
            _undo[&state] = [&state, before = state] { state = before; };
        return state;
    }
    template <class F> const UserAccount* First(F isWanted) const;

    std::map<int64_t, UserAccount> _accounts;
    std::vector<AnyValue> _states; // for each kind a map by user number
    struct Memory {
        decltype(_accounts) accounts;
        decltype(_states) states;
    };
    std::map<std::string, Memory> _memories;
    bool _isChanging = false;
    std::map<const void*, std::function<void()>> _undo; // for all that the running change has touched
};
