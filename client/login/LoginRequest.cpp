/*
 * Turns the outcome of a request into a plain return or a LoginError: Answer deals with a missing
 * answer, and Succeed adds Fail for a refusal.
 */
#include "client/login/LoginRequest.h"

#include "client/net/NetReason.h"

Task<RequestResult> LoginRequest::Answer(PendingRequest request) {
    RequestResult result = co_await std::move(request);
    if (!result.IsAnswered()) throw LoginError{LoginErrorType::PacketError, NetReason::Translate(result.ErrorMsg())};
    co_return result;
}

// With known results {3, 5}, code 5 throws known.error, while code 7 throws PacketError.
void LoginRequest::Fail(const RequestResult& refusal, const Refusals& known) {
    const bool isKnown = std::ranges::find(known.results, refusal.Code()) != known.results.end();
    throw LoginError{isKnown ? known.error : LoginErrorType::PacketError};
}

Task<> LoginRequest::Succeed(PendingRequest request, Refusals known) {
    RequestResult result = co_await Answer(std::move(request));
    if (!result.IsSuccess()) Fail(result, known);
}
