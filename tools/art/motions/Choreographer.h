#pragma once

#include "tools/art/motions/Choreography.h"
#include "tools/art/motions/Cue.h"

// Turns cues into keys. Of two that say something of the same thing on the same beat, the later one counts.
// recipes/_Words.txt explains what they can say.
class Choreographer {
public:
    static Choreography Compose(const RecipeBook& book, const std::vector<Cue>& cues);

private:
    explicit Choreographer(const RecipeBook& book) : _book(book) {}

    void AddJump(const Cue& cue);
    void AddSwing(const Cue& cue);
    void AddKeys(const Cue& cue);
    void AddTrunk(const Cue& cue);
    void AddArm(const Cue& cue, Side side, const std::string& text);
    void AddFoot(const Cue& cue, Side side, const FootKey& foot);
    Move OnTheFloor(const Cue& cue, float usualTravel) const;
    RecipeLine Word(const Cue& cue, const char* kind, const std::string& name) const;

    const RecipeBook& _book;
    Choreography _result;
};
