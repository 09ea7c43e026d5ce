#pragma once

#include "server/Caller.h"
#include "server/Outbox.h"

#include <random>

// The servers without their sockets: it runs one piece of work after the other on the world, each as a whole or not at
// all, and keeps the world in its file. Families see it through Caller and Person. All on the servers' thread.
class Realm {
public:
    struct Settings {
        std::string worldFile;
        std::string contentFolder;
        bool isRepeatable = false;
    };
    // A world file that can't be read is an error; a damaged one is kept beside a new world.
    Realm(GameServers& servers, ServerClock& clock, Outbox& outbox, Settings settings);
    void Start(); // once the servers have their addresses, which families hand out
    void Save();

    struct Reply {
        int result = 0;
        std::string body;
        std::string newKey;
    };
    // Where the request says who asks, `identified` hears of it before any notice leaves.
    Reply Answer(int64_t userSeq, const TypeInfo& request, std::string_view body,
                 const std::function<void(int64_t userSeq)>& identified = {});
    int Act(int64_t userSeq, const std::function<void(Caller&)>& work); // the result
    void Skip(TimeSpan time);

    // Within a piece of work these wait for its success.
    void Notify(int64_t userSeq, AnyValue notice, Outbox::Order order);
    void After(double seconds, std::function<void()> call);
    void Prompt(int64_t person, double seconds, std::function<void(Person&)> behaviour);
    void GiveMissedTurns(); // to those who had to be quiet: a habit would end with its first one

    bool IsPerson(int64_t userSeq) const;
    int Random(int count);

    GameServers& Servers;
    ServerClock& Clock;
    ::World World;
    ServerTables Tables;

private:
    void Load();
    void WhenDone(std::function<void()> effect);
    void SaveSoon();

    Outbox& _outbox;
    const std::string _worldFile;
    std::mt19937 _random;
    std::optional<std::vector<std::function<void()>>> _effects; // of the work that is running
    std::vector<std::pair<int64_t, std::function<void(Person&)>>> _missedTurns;
    bool _isSaveDue = false;
};
