#pragma once

#include "engine/animation/AnimationClip.h"

// A state or a parameter by its name, or by the number of the name, which callers may keep.
struct AnimatorName {
    AnimatorName(std::string_view name);
    AnimatorName(const std::string& name) : AnimatorName(std::string_view(name)) {}
    AnimatorName(const char* name) : AnimatorName(std::string_view(name)) {}
    AnimatorName(int hash) : hash(hash) {}

    int hash;
    std::string_view text; // for messages
};

// Plays a clip from a file of its own, or the one that is written in its place.
struct AnimatorState {
    RECORD(AnimatorState)
    std::string name;
    float speed = 1;
    Shared<AnimationClip> clip;
    AnimationClip own;
};

struct AnimatorTransition {
    RECORD(AnimatorTransition)
    std::string from; // none: any state
    std::string to;
    // What must hold, divided by ",": "Select", "!Select", "Speed > 0.5", "Action = 2". A trigger is used up.
    std::string when;
    float after = -1;   // how often the clip must have played; without it once, or not at all when there is a `when`
    float duration = 0; // seconds for the way from one state to the other

    struct Condition {
        int parameter;
        char comparison; // '<', '>' or '='; 0: it isn't 0
        bool isNegated;
        float value;
    };
    std::vector<Condition> conditions;
    int fromState = -1, toState = -1;
    bool hasTrigger = false;
};

// The states of an animator and how it gets from one to another. It begins in the first one, unless `start` names it.
//
//     <AnimatorController bools="Select" triggers="Hit">
//         <states>
//             <Item name="Idle" clip="Dancer/Idle"/>
//             <Item name="Selected" loop="true"><tracks>…</tracks></Item>
//         </states>
//         <transitions>
//             <Item from="Idle" to="Selected" when="Select" duration="0.2"/>
//             <Item from="Selected" to="Idle" when="!Select"/>
//         </transitions>
//     </AnimatorController>
class AnimatorController : public Asset {
public:
    RECORD(AnimatorController)

    std::string start;
    std::vector<std::string> bools, ints, floats, triggers;
    std::vector<AnimatorState> states;
    std::vector<AnimatorTransition> transitions;

    void Prepare(const std::string& place); // after its fields were set
    int FindState(AnimatorName name) const; // -1 when there is none
    int FindParameter(AnimatorName name) const;
    int CountParameters() const { return static_cast<int>(_parameters.size()); }
    bool IsTrigger(int parameter) const { return parameter >= _firstTrigger; }
    int StartState() const { return _startState; }

private:
    void PrepareConditions(AnimatorTransition& transition) const;

    std::vector<int> _states, _parameters; // their names as numbers; triggers are the last parameters
    int _firstTrigger = 0, _startState = 0;
};
