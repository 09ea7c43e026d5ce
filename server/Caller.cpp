/*
 * Passes what a family asks for on to the realm, its clock and timers, and to the listeners, and
 * guards the way to the user's account.
 */
#include "server/Caller.h"

#include "protocol/EncryptProvider.h"
#include "server/GameServers.h"
#include "server/Listeners.h"
#include "server/Realm.h"

Caller::Caller(Realm& realm, int64_t userSeq)
    : Servers(realm.Servers), World(realm.World), Tables(realm.Tables), UserSeq(userSeq), _realm(realm) {}

UserAccount& Caller::Account() {
    // Checked first, so a user without an account is refused before World.Account is asked.
    Require(World.Accounts().contains(UserSeq), ResultCode::NotAuthorized);
    return World.Account(UserSeq);
}

std::string Caller::Connect(int64_t userSeq) {
    // Must be set before Account() runs, which reads it and refuses an unknown user; no key is
    // made then.
    UserSeq = userSeq;
    Account();
    return NewKey = EncryptProvider::CreateKey();
}

DateTime Caller::Now() const { return _realm.Clock.Now(); }
int Caller::Random(int count) { return _realm.Random(count); }

bool Caller::IsOnline(int64_t userSeq) const {
    return _realm.IsPerson(userSeq) || Servers.IsConnected(userSeq, NetServiceType::FrontEnd);
}

void Caller::Notify(int64_t userSeq, AnyValue notice) { _realm.Notify(userSeq, std::move(notice), Outbox::InTurn); }
void Caller::NotifyFirst(int64_t userSeq, AnyValue notice) {
    _realm.Notify(userSeq, std::move(notice), Outbox::AtOnce);
}
void Caller::Announce(const std::type_info& type, const void* news) { Listeners::Tell(*this, type, news); }

void Caller::After(double seconds, std::function<void(Caller&)> work) {
    // Keeps the realm and the user's number, not this Caller, which may be gone when the timer
    // fires.
    _realm.After(seconds, [&realm = _realm, userSeq = UserSeq, work = std::move(work)] { realm.Act(userSeq, work); });
}

void Caller::Prompt(int64_t person, double seconds, std::function<void(Person&)> behaviour) {
    _realm.Prompt(person, seconds, std::move(behaviour));
}
