/*
 * Turns the described fields of an animator into what can be looked up while it plays: names
 * become numbers, the names in transitions become places in the list of states, and each `when`
 * becomes a list of conditions. States and parameters are numbered first, because the transitions
 * are resolved against them. Prepare appends to these lists without clearing them, so it expects a
 * controller that wasn't prepared yet.
 */
#include "engine/animation/AnimatorController.h"

#include "engine/content/Content.h"
#include "engine/core/Text.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(AnimatorState, name, speed, clip, (own, Embedded))
DESCRIBE(AnimatorTransition, from, to, when, after, duration)
DESCRIBE_ASSET(AnimatorController, start, bools, ints, floats, triggers, states, transitions)

AnimatorName::AnimatorName(std::string_view name) : text(name) {
    // This is 32-bit FNV-1a. The unsigned types let the product wrap and keep bytes above 127 from
    // turning negative.
    uint32_t number = 2166136261;
    for (unsigned char c : name) number = (number ^ c) * 16777619;
    hash = static_cast<int>(number);
}

static int IndexOf(const std::vector<int>& names, AnimatorName name) {
    // The first match wins, so a second state or parameter of the same name can't be found by it.
    auto found = std::find(names.begin(), names.end(), name.hash);
    return found == names.end() ? -1 : static_cast<int>(found - names.begin());
}

int AnimatorController::FindState(AnimatorName name) const { return IndexOf(_states, name); }
int AnimatorController::FindParameter(AnimatorName name) const { return IndexOf(_parameters, name); }

void AnimatorController::Prepare(const std::string& place) {
    if (states.empty()) throw TemplateError(place + ": an animator needs a state");
    for (AnimatorState& state : states) {
        _states.push_back(AnimatorName(state.name).hash);
        if (state.clip) continue;
        state.clip = std::make_shared<AnimationClip>(std::move(state.own));
        state.clip->SetPath(state.name);
        state.clip->Prepare(place + ": state \"" + state.name + "\"");
    }
    for (const auto* names : {&bools, &ints, &floats, &triggers}) {
        // Set anew before each list, so it ends as the count of everything before the triggers: 2
        // bools, 1 int and no floats give 3.
        _firstTrigger = CountParameters();
        for (const std::string& name : *names) _parameters.push_back(AnimatorName(name).hash);
    }
    auto find = [&](const std::string& name) {
        int state = FindState(name);
        if (state < 0) throw TemplateError(place + ": there is no state \"" + name + "\"");
        return state;
    };
    _startState = start.empty() ? 0 : find(start);
    for (AnimatorTransition& transition : transitions) {
        if (!transition.from.empty()) transition.fromState = find(transition.from);
        transition.toState = find(transition.to);
        // A negative number stands for "not given" and is settled here, once `when` is known.
        if (transition.after < 0) transition.after = transition.when.empty() ? 1 : 0;
        try {
            PrepareConditions(transition);
        } catch (const std::exception& error) {
            throw TemplateError(place + ": the transition to \"" + transition.to + "\": " + error.what());
        }
    }
}

void AnimatorController::PrepareConditions(AnimatorTransition& transition) const {
    for (const std::string& part : Text::Split(transition.when, ",")) {
        std::string text = Text::Trim(part);
        if (text.empty()) continue;
        AnimatorTransition::Condition condition{-1, 0, text[0] == '!', 0};
        // Without a comparison this is the end of the text, and the name takes all of it. In
        // "Speed > 0.5" it is 6, which leaves "Speed" before it and 0.5 after it.
        size_t sign = std::min(text.find_first_of("<>="), text.size());
        // `isNegated` counts as 1 here, which skips the "!".
        std::string name = Text::Trim(text.substr(condition.isNegated, sign - condition.isNegated));
        condition.parameter = FindParameter(name);
        if (condition.parameter < 0) throw std::runtime_error("there is no parameter \"" + name + "\"");
        if (sign < text.size()) {
            condition.comparison = text[sign];
            if (!ParseText(TypeOf<float>(), Text::Trim(text.substr(sign + 1)), &condition.value))
                throw std::runtime_error("\"" + text + "\" compares with no number");
        }
        transition.hasTrigger |= IsTrigger(condition.parameter);
        transition.conditions.push_back(condition);
    }
}
