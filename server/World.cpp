/*
 * Holds the accounts and all declared kinds of state, and lets them be changed, remembered,
 * written and read as one. Kinds are declared before a World is built, and its constructor makes
 * one container for each in the same order. Change runs a function and undoes the recorded changes
 * if it throws. Write puts everything into one JSON object, and Read takes it apart member by
 * member.
 */
#include "server/World.h"

#include "engine/core/Json.h"
#include "server/IdentityLinks.h"

DESCRIBE(Operation, Groups, BlockedDays, WaitCount, IsMaintenance, IsClientTooOld, HasNewContent, IsContentGone,
         IsQuiet, RockRule)
DESCRIBE(IdentityLink, Provider, Id, UserSeq)
DESCRIBE(IdentityLinks, Links)

namespace {

constexpr const char* AccountsKey = "Accounts";

std::vector<TypeGetter>& Declared() {
    // Built at first use, so Declare also works from the static initialisers of other files.
    static std::vector<TypeGetter> kinds;
    return kinds;
}

const std::string& NameOf(const AnyValue& states) { return states.Type()->element().name; }

// No record knows all kinds of state, so the text is read as one that has just this member.
void ReadMember(std::string_view text, const char* name, TypeGetter type, void* value) {
    TypeInfo record{.name = "World"};
    record.members.push_back({.name = name, .key = name, .type = type});
    Json::Read(record, text, value);
}

} // namespace

size_t World::Declare(TypeGetter states) {
    Declared().push_back(states);
    // The number is also the place in _states, as the constructor goes through the kinds in this
    // order.
    return Declared().size() - 1;
}

World::World() {
    std::set<std::string> names{AccountsKey};
    for (TypeGetter kind : Declared()) {
        const std::string& name = NameOf(_states.emplace_back(kind()));
        // The names become keys beside "Accounts" in the written text, so a duplicate would make
        // it ambiguous.
        if (!names.insert(name).second) throw std::logic_error("two kinds of the servers' state are called " + name);
    }
}

UserAccount& World::Account(int64_t userSeq) {
    Require(_accounts.contains(userSeq), ResultCode::UserNotFound);
    return Touch(_accounts, userSeq);
}

const UserAccount& World::Account(int64_t userSeq) const {
    Require(_accounts.contains(userSeq), ResultCode::UserNotFound);
    return _accounts.at(userSeq);
}

UserAccount& World::AddAccount() {
    // Numbers continue after the highest one in use.
    int64_t userSeq = _accounts.empty() ? FirstUserSeq : _accounts.rbegin()->first + 1;
    UserAccount& account = Touch(_accounts, userSeq);
    account.Player.userInfo.UserSeq = userSeq;
    return account;
}

template <class F> const UserAccount* World::First(F isWanted) const {
    for (const auto& [userSeq, account] : _accounts)
        if (isWanted(account)) return &account;
    return nullptr;
}

const UserAccount* World::Find(Provider provider, std::string_view id) const {
    // Accounts that nobody can sign in to have an empty id, and an empty search would find one of
    // them.
    if (id.empty()) return nullptr;
    // Links are searched before the accounts' own identities, so a link wins if both fit.
    for (const IdentityLink& link : Common<IdentityLinks>().Links)
        if (link.Provider == provider && link.Id == id) return &Account(link.UserSeq);
    return First([&](const UserAccount& account) { return account.Provider == provider && account.Id == id; });
}

const UserAccount* World::FindByToken(std::string_view token) const {
    return First([&](const UserAccount& account) { return !token.empty() && account.Token == token; });
}

const UserAccount* World::FindByNick(std::string_view nick) const {
    return First([&](const UserAccount& account) { return !nick.empty() && account.Nick() == nick; });
}

void World::Change(const std::function<void()>& change) {
    // A nested call throws inside the outer change; unless caught there, that undoes the outer one
    // as well. The flag is cleared by the outer call.
    if (std::exchange(_isChanging, true)) throw std::logic_error("a change of the world within another one");
    _undo[&Operation] = [this, before = Operation] { Operation = before; };
    // The exception is held back so that the clean-up below runs on success and failure alike.
    std::exception_ptr failure;
    try {
        change();
    } catch (...) {
        failure = std::current_exception();
        for (const auto& [state, undo] : _undo) undo();
    }
    _undo.clear();
    _isChanging = false;
    if (failure) std::rethrow_exception(failure);
}

static std::vector<AnyValue> CopyOf(const std::vector<AnyValue>& states) {
    std::vector<AnyValue> copies;
    for (const AnyValue& users : states) copies.push_back(users.Copy());
    return copies;
}

void World::Remember(const std::string& name) { _memories[name] = {_accounts, CopyOf(_states)}; }

void World::GoBack(const std::string& name) {
    if (!_memories.contains(name)) throw std::logic_error("nothing was remembered");
    std::map<int64_t, std::string> tokens;
    // Tokens are taken from the present and put back below, so going back doesn't revive old
    // sign-ins. An account that has vanished since then returns with an empty token.
    for (const auto& [userSeq, account] : _accounts) tokens[userSeq] = account.Token;
    _accounts = _memories[name].accounts;
    // Copied rather than moved, so the same memory can be returned to again.
    for (size_t i = 0; i < _states.size(); ++i) _states[i] = _memories[name].states[i].Copy();
    for (auto& [userSeq, account] : _accounts) account.Token = tokens[userSeq];
}

std::string World::Write() const {
    std::string text = "{\"" + std::string(AccountsKey) + "\":" + Json::Write(_accounts);
    for (const AnyValue& states : _states) {
        text += ",\n\"" + NameOf(states) + "\":";
        Json::Write(*states.Type(), states.Data(), text);
    }
    return text + "}\n";
}

void World::Read(std::string_view text) {
    // Everything is parsed into locals first; a parsing error leaves the world untouched.
    decltype(_accounts) accounts;
    ReadMember(text, AccountsKey, &TypeOf<decltype(_accounts)>, &accounts);
    if (accounts.empty()) throw Json::Error("it has no accounts");
    std::vector<AnyValue> states;
    for (TypeGetter kind : Declared()) {
        AnyValue& read = states.emplace_back(kind());
        ReadMember(text, NameOf(read).c_str(), kind, read.Data());
    }
    _states = std::move(states);
    // These go in before the renumbering below, so AddAccount continues above them and can't hand
    // out a number that the text already uses.
    _accounts.insert(accounts.lower_bound(FirstUserSeq), accounts.end());
    for (const auto& [userSeq, old] : accounts) { // the first worlds counted from 1, and had no other state
        if (userSeq >= FirstUserSeq) break;
        UserAccount& account = AddAccount();
        // The next assignment overwrites the whole account, including its number, so the new one
        // is kept here and restored afterwards.
        int64_t newUserSeq = account.UserSeq();
        account = old;
        account.Player.userInfo.UserSeq = newUserSeq;
    }
}
