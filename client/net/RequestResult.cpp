/*
 * Builds each end of a request through a factory of its own, so that a code exists only after an
 * answer and an error text only after a loss. ShowLoss passes on just a loss that nobody has
 * shown.
 */
#include "client/net/RequestResult.h"

#include "client/net/NetworkUtility.h"

RequestResult RequestResult::Answered(PacketHeader header, int code) {
    RequestResult result(End::Answered, header);
    result._code = code;
    return result;
}

RequestResult RequestResult::Lost(PacketHeader header, std::string errorMsg, bool isShown) {
    RequestResult result(End::Lost, header);
    result._errorMsg = std::move(errorMsg);
    result._isShown = isShown;
    return result;
}

RequestResult RequestResult::Discarded(PacketHeader header) { return {End::Discarded, header}; }
RequestResult RequestResult::NotSent() { return {End::NotSent, PacketHeader()}; }

void RequestResult::ShowLoss() const {
    if (IsLost() && !_isShown) NetworkUtility::RecvPacketError(_header, _errorMsg);
}
