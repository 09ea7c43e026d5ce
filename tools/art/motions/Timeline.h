#pragma once

#include <optional>
#include <vector>

// The way to a key, which arrives on its beat.
struct Move {
    enum class Manner {
        Stop,  // comes to rest there
        Flow,  // goes on into the next move, if that begins at once
        Steady // at one speed
    };
    float beat = 0;
    float travel = 1; // the beats that it takes, as far as the key before leaves them
    Manner manner = Manner::Stop;
    float snap = 0; // at 1 it first draws back, then overshoots and settles
};

// Says how much each key of a track counts at any time. Moves add up, so one still settles while the next begins.
class Timeline {
public:
    struct Share {
        int key;
        float weight; // all of them make 1; one that is overshot has more than that
    };
    struct Passage {
        int key; // that it leads to
        float start, progress;
    };

    // The place of the key among the others, and whether it is new; else it replaces one on the same beat.
    std::pair<int, bool> Add(const Move& move);
    float BeatOf(int key) const { return _moves[key].beat; }
    std::vector<Share> SharesAt(float beat) const;
    std::optional<Passage> PassageAt(float beat) const; // none between moves

private:
    int Count() const { return static_cast<int>(_moves.size()); }
    float Travel(int key) const;
    bool FlowsThrough(int key) const;
    void AddMomentum(int key, float amount, std::vector<float>& done) const;

    std::vector<Move> _moves;
};
