/*
 * Polls an animator until a named state comes or has gone, then calls back if the animator still
 * exists.
 */
#include "client/ui/motion/CustomAnimatorUtility.h"

Task<> CustomAnimatorUtility::WaitAnimationStateEnter(Ref<Animator> animator, std::string state,
                                                      StateCallback onEnter) {
    co_await Wait::Until([&] {
        const AnimatorState* next = animator ? animator->NextState() : nullptr;
        return !animator || animator->IsIn(state) || (next && next->name == state);
    });
    if (animator) onEnter(state);
}

Task<> CustomAnimatorUtility::WaitAnimationStateExit(Ref<Animator> animator, std::string state, StateCallback onExit) {
    co_await WaitAnimationStateEnter(animator, state);
    // The first wait may end while the state is still being blended in; without the transition
    // test this one could end before it arrived.
    co_await Wait::Until([&] { return !animator || (!animator->IsInTransition() && !animator->IsIn(state)); });
    if (animator) onExit(state);
}
