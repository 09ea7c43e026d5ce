/*
 * Turns the shared outcome of a request into a task, and builds two simpler waits on it: one for
 * success alone, one for a text that may have arrived although its answer was lost. The ServerWait
 * is made when the request is, not when somebody awaits it, and is asked before a result is handed
 * on.
 */
#include "client/net/PendingRequest.h"

#include "client/net/NetworkUtility.h"
#include "client/net/ServerWait.h"
#include "client/ui/messages/MessageBoxUtility.h"

namespace {

Task<RequestResult> WaitFor(std::shared_ptr<const PendingRequest::Outcome> outcome, ServerWait wait) {
    // The parameter lives in the coroutine's frame, so the captured reference stays good while the
    // task sleeps.
    co_await Wait::Until([&outcome] { return outcome->has_value(); });
    wait.StopIfLedAway((*outcome)->IsSuccess());
    co_return **outcome;
}

// Never in the same frame, or a loop that asks again would hang the game. And where the connection has only just
// broken, the scene hears of that first.
Task<RequestResult> Lose(PacketHeader header, NetServiceType service, ProtocolType protocol, ServerWait wait) {
    co_await Wait::NextFrame();
    // Looks the connection up at each check, because it may be removed meanwhile; a missing one
    // ends the wait too.
    co_await Wait::Until([=] {
        INetService* connection = NetworkUtility::GetService(service, protocol);
        return !connection || !connection->IsBreaking();
    });
    wait.StopIfLedAway(/*hasSucceeded=*/false);
    co_return RequestResult::Lost(header, INetService::Disconnected, /*isShown=*/false);
}

Task<RequestResult> EndAtOnce() { co_return RequestResult::NotSent(); }

Task<bool> WaitForSuccess(PendingRequest request) {
    const RequestResult result = co_await std::move(request);
    result.ShowLoss();
    co_return result.IsSuccess();
}

Task<bool> WaitForArrival(PendingRequest request, Task<bool> isThere) {
    const RequestResult result = co_await std::move(request);
    // Counted before `isThere` runs: if that opens a box itself, say the fifth after four, the
    // counts differ and the loss gets no second one. After an answer `isThere` is not awaited at
    // all.
    const int boxesBefore = MessageBoxUtility::RequestCount();
    if (result.IsLost() && co_await std::move(isThere)) co_return true;
    if (MessageBoxUtility::RequestCount() == boxesBefore) result.ShowLoss(); // one trouble, one box
    co_return result.IsSuccess();
}

} // namespace

PendingRequest::PendingRequest(std::shared_ptr<const Outcome> outcome)
    : Task(WaitFor(std::move(outcome), ServerWait())) {}

PendingRequest PendingRequest::NotSent() { return PendingRequest(EndAtOnce()); }

PendingRequest PendingRequest::WithoutConnection(PacketHeader header, NetServiceType service, ProtocolType protocol) {
    return PendingRequest(Lose(header, service, protocol, ServerWait()));
}

Task<bool> PendingRequest::Succeeds() && { return WaitForSuccess(std::move(*this)); }
Task<bool> PendingRequest::Arrives(Task<bool> isThere) && {
    return WaitForArrival(std::move(*this), std::move(isThere));
}
