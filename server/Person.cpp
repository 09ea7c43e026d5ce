#include "server/Person.h"

#include "server/Realm.h"

Person::Person(Realm& realm, int64_t userSeq)
    : World(realm.World), Tables(realm.Tables), UserSeq(userSeq), _realm(realm), _world(realm.World) {}

std::pair<int, std::string> Person::Send(const TypeInfo& request, std::string_view body) {
    Realm::Reply reply = _realm.Answer(UserSeq, request, body);
    return {reply.result, std::move(reply.body)};
}

DateTime Person::Now() const { return _realm.Clock.Now(); }
int Person::Random(int count) { return _realm.Random(count); }

void Person::After(double seconds, std::function<void(Person&)> behaviour) {
    _realm.Prompt(UserSeq, seconds, std::move(behaviour));
}
