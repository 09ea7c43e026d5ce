/*
 * Runs each piece of work as one change of the world and holds back its outside effects until it
 * has succeeded. Act opens the list of effects, and WhenDone adds notices and timers to it; a
 * failure drops the list, a success runs it and plans a save. Outside of work, effects happen at
 * once. People get their turns from the clock, when no work is running, and so can send requests
 * themselves.
 */
#include "server/Realm.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"
#include "engine/core/Json.h"
#include "protocol/PacketHeaderTable.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/Person.h"

#include <iostream>

namespace {

constexpr double SaveInterval = 2, TimeToHear = 0.1; // seconds

// So that time doesn't run backwards at a restart.
struct SkippedTime {
    RECORD(SkippedTime)
    TimeSpan Total;
};
DESCRIBE(SkippedTime, Total)

std::string KeepAside(const std::string& file, const std::string& text) {
    // Takes the first free name, ".damaged", then ".damaged2", ".damaged3", so that a file kept
    // earlier isn't overwritten.
    std::string aside = file + ".damaged";
    for (int number = 2; Files::Exists(aside); ++number) aside = file + ".damaged" + std::to_string(number);
    Files::Write(aside, text);
    return aside;
}

} // namespace

Realm::Realm(GameServers& servers, ServerClock& clock, Outbox& outbox, Settings settings)
    : Servers(servers),
      Clock(clock),
      Tables(settings.contentFolder),
      _outbox(outbox),
      _worldFile(std::move(settings.worldFile)),
      _random(settings.isRepeatable ? std::mt19937::default_seed : std::random_device()()) {
    Load();
}

void Realm::Start() {
    // Before any work, which may ask for the time. It is the clock alone that skips here: through
    // Realm::Skip the total would double at every start.
    Clock.Skip(World.Common<SkippedTime>().Total);
    int result = Act(0, [](Caller& caller) {
        People::MakeMissing(caller);
        caller.Announce(ServersStarted());
    });
    if (!Succeeded(result)) throw std::runtime_error("the world can't be set up: result " + std::to_string(result));
    for (int64_t person : People::All(World))
        Prompt(person, TimeToHear, [woke = Woke()](Person& me) { Behaviour::Tell(me, typeid(Woke), &woke); });
}

void Realm::Load() {
    std::optional<std::string> saved = _worldFile.empty() ? std::nullopt : Files::Read(_worldFile);
    try {
        if (saved) World.Read(*saved);
    } catch (const Json::Error& error) {
        std::cerr << "The local servers begin anew, since their world is damaged (" << error.what()
                  << "). It is kept as " << KeepAside(_worldFile, *saved) << ".\n";
    }
}

void Realm::Save() {
    _isSaveDue = false;
    if (!_worldFile.empty()) Files::Write(_worldFile, World.Write());
}

void Realm::SaveSoon() {
    // The first change starts the timer, and those that follow within the interval share its save
    // without putting it off.
    if (!_worldFile.empty() && !std::exchange(_isSaveDue, true)) Clock.After(SaveInterval, [this] { Save(); });
}

Realm::Reply Realm::Answer(int64_t userSeq, const TypeInfo& request, std::string_view body,
                           const std::function<void(int64_t userSeq)>& identified) {
    Reply reply;
    reply.result = Act(userSeq, [&](Caller& caller) {
        std::string answer = Answers::Give(request, body, caller);
        // Put in front of the notices that the work has already queued, so that the reply is ready
        // and the asker known before they leave. If the work fails this never runs, and the reply
        // has a result but no body.
        _effects->insert(_effects->begin(), [&, answer, key = caller.NewKey, asker = caller.UserSeq] {
            reply = {.body = answer, .newKey = key};
            if (identified && asker != userSeq) identified(asker);
        });
    });
    return reply;
}

int Realm::Act(int64_t userSeq, const std::function<void(Caller&)>& work) {
    if (_effects) throw std::logic_error("a request within a request: call the family's function instead");
    _effects.emplace();
    Caller caller(*this, userSeq);
    try {
        World.Change([&] {
            work(caller);
            // Still inside the change: if a listener refuses here, the work is undone as well.
            caller.Announce(WorkDone());
            Bag::TellChanges(caller);
        });
    } catch (const Refusal& refusal) {
        // A refusal is an ordinary result and isn't reported, unlike the other exceptions below.
        _effects.reset();
        return refusal.result;
    } catch (...) {
        _effects.reset();
        Errors::Report(std::current_exception(), "a local server");
        return ResultNumber(ResultCode::ServerError);
    }
    // The list is closed before its effects run, so that an effect which calls Notify or After
    // acts directly instead of adding to the list being walked through, and may even start new
    // work.
    std::vector<std::function<void()>> effects = *std::exchange(_effects, std::nullopt);
    for (const std::function<void()>& effect : effects) effect();
    SaveSoon();
    return caller.Result;
}

void Realm::Skip(TimeSpan time) {
    // The total is kept in the world, from where Start skips it again after a restart.
    TimeSpan& total = World.Common<SkippedTime>().Total;
    total = total + time;
    Clock.Skip(time);
    SaveSoon();
}

void Realm::WhenDone(std::function<void()> effect) {
    if (!_effects) return effect();
    _effects->push_back(std::move(effect));
}

void Realm::Notify(int64_t userSeq, AnyValue notice, Outbox::Order order) {
    const TypeInfo& type = *notice.Type();
    if (!type.DerivesFrom(TypeOf<Messages::NtfBase>()) || !PacketHeaderTable::GetHeaderData(type))
        throw std::logic_error(type.name + " isn't a notice");
    // A person has no connection, so the outbox and the order don't matter to him; he hears the
    // notice a moment later as a turn of his own.
    if (IsPerson(userSeq))
        Prompt(userSeq, TimeToHear,
               [notice](Person& me) { Behaviour::Tell(me, *notice.Type()->native, notice.Data()); });
    else
        WhenDone([this, userSeq, notice, order] { _outbox.Post(userSeq, notice, order); });
}

void Realm::After(double seconds, std::function<void()> call) {
    WhenDone([this, seconds, call = std::move(call)] { Clock.After(seconds, call); });
}

// Within work the delay counts from its success. Whether people must be quiet is looked up when
// the turn comes, not when it is asked for.
void Realm::Prompt(int64_t person, double seconds, std::function<void(Person&)> behaviour) {
    if (!IsPerson(person)) return;
    After(seconds, [this, person, behaviour = std::move(behaviour)] {
        if (World.Operation.IsQuiet) return _missedTurns.push_back({person, behaviour});
        Person me(*this, person);
        behaviour(me);
        // A behaviour may have changed its Memory without sending a request, and then no Act has
        // planned a save.
        SaveSoon();
    });
}

void Realm::GiveMissedTurns() {
    // The list is emptied first, since a turn that meets quiet again is put back into it.
    for (auto& [person, behaviour] : std::exchange(_missedTurns, {})) Prompt(person, 0, std::move(behaviour));
}

bool Realm::IsPerson(int64_t userSeq) const {
    return World.Accounts().contains(userSeq) && World.Account(userSeq).IsPerson();
}

// From 0 to count - 1; a count of 0 or less gives 0 and draws no number.
int Realm::Random(int count) { return count > 0 ? static_cast<int>(_random() % static_cast<unsigned>(count)) : 0; }
