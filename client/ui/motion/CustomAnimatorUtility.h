#pragma once

#include "engine/animation/Animator.h"
#include "engine/task/Task.h"

// Spare: no screen uses it yet.
// Waits for a state of an animator. Nobody is called when the animator is missing or goes.
namespace CustomAnimatorUtility {

using StateCallback = Action<void(std::string state)>;
// Until the animator is in the state or on its way to it.
Task<> WaitAnimationStateEnter(Ref<Animator> animator, std::string state, StateCallback onEnter = {});
// Until it has been there and is wholly in another one.
Task<> WaitAnimationStateExit(Ref<Animator> animator, std::string state, StateCallback onExit = {});

} // namespace CustomAnimatorUtility
