/*
 * Hands what a person does to the Realm. Send starts a piece of work of its own, so it throws
 * within one that is running; turns that come from the clock are outside of any.
 */
#include "server/Person.h"

#include "engine/core/Text.h"
#include "server/Realm.h"

Person::Person(Realm& realm, int64_t userSeq)
    : World(realm.World), Tables(realm.Tables), UserSeq(userSeq), _realm(realm), _world(realm.World) {}

std::pair<int, std::string> Person::Send(const TypeInfo& request, std::string_view body) {
    Realm::Reply reply = _realm.Answer(UserSeq, request, body);
    return {reply.result, std::move(reply.body)};
}

DateTime Person::Now() const { return _realm.Clock.Now(); }
int Person::Random(int count) { return _realm.Random(count); }
const char* Person::OneOf(Lines lines) { return lines[Random(static_cast<int>(lines.size()))]; }

bool Person::IsThai(std::string_view text) {
    // The Thai block of Unicode; one such character among Latin ones is enough.
    return std::ranges::any_of(Text::ToCodePoints(text), [](char32_t c) { return c >= 0x0E00 && c < 0x0E80; });
}

// The behaviour gets a new Person at its turn, so it must not keep a reference to the present one.
void Person::After(double seconds, std::function<void(Person&)> behaviour) {
    _realm.Prompt(UserSeq, seconds, std::move(behaviour));
}
