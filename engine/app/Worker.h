#pragma once

#include "engine/core/Action.h"

// Runs `work` on a worker thread and hands its result to `done` on the main thread, in a later frame, unless the owner
// is gone by then. An exception in the work is reported to `failed`, or to the console when there is none.
namespace Worker {

void RunUntyped(std::function<std::shared_ptr<void>()> work, std::function<void(std::shared_ptr<void>)> done,
                std::function<void(std::exception_ptr)> failed);

template <class R> void Run(std::function<R()> work, Action<void(R)> done, Action<void(std::string)> failed = {}) {
    RunUntyped([work = std::move(work)] { return std::static_pointer_cast<void>(std::make_shared<R>(work())); },
               [done](std::shared_ptr<void> result) { done(std::move(*std::static_pointer_cast<R>(result))); },
               [failed, isHandled = bool(failed)](std::exception_ptr error) {
                   if (isHandled)
                       failed(Errors::Message(error));
                   else
                       Errors::Report(error, "a worker");
               });
}

// From any thread: calls on the main thread at the start of the next frame, in order.
void Post(std::function<void()> call);

void DeliverResults(); // called by the engine once a frame
bool IsBusy();         // something is still running or undelivered
bool IsWorking();      // something is still running
void WaitForAll();     // at the end of the program and in tests

} // namespace Worker
