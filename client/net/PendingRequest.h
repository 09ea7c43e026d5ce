#pragma once

#include "client/net/RequestResult.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

// What every Request… of a service returns. The request is on its way whether or not anybody waits for it:
//
//     Task<> PopVip::Claim() {
//         if (co_await PacketManager::GetPacketProc<PlayerPacket>().RequestVipReward(_grade).Succeeds()) UpdateUI();
//     }
//     void PopVip::OnClickClaim() {
//         if (!_claim.IsRunning()) _claim = StartTask(Claim());
//     }
//
// Who tells more ends apart awaits the request itself, and gets a RequestResult. The wait always ends, after the store,
// the screens and the scene have heard. While a kick, a new login or a lost connection leads the player away, the
// waiting task is stopped instead: see ServerWait.
class PendingRequest : public Task<RequestResult> {
public:
    using Outcome = std::optional<RequestResult>; // none while the request is on its way

    explicit PendingRequest(std::shared_ptr<const Outcome> outcome);
    static PendingRequest NotSent(); // for a service whose own condition fails; it ends at once
    static PendingRequest WithoutConnection(PacketHeader header, NetServiceType service, ProtocolType protocol);

    // For who waits for success alone. The service has shown a refusal, and this shows a loss.
    Task<bool> Succeeds() &&;
    // The same for a text of the player's. When the answer gets lost, `isThere` asks the servers for the text: sent a
    // second time, it would be there twice.
    Task<bool> Arrives(Task<bool> isThere) &&;

private:
    explicit PendingRequest(Task<RequestResult> wait) : Task(std::move(wait)) {}
};
