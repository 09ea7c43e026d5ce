#pragma once

#include "protocol/PacketHeader.h"
#include "protocol/Result.h"

// How a request has ended:
//
//     RequestResult result = co_await PacketManager::GetPacketProc<FamPacket>().RequestFamEnter();
//     if (result.Is(FamEnterResult::NoMember)) …
//     if (!result.IsSuccess()) {
//         result.ShowLoss();   // a refusal has been shown by the service
//         co_return ClosePop();
//     }
class RequestResult {
public:
    static RequestResult Answered(PacketHeader header, int code);
    static RequestResult Lost(PacketHeader header, std::string errorMsg, bool isShown);
    static RequestResult Discarded(PacketHeader header);
    static RequestResult NotSent();

    bool IsSuccess() const { return _code && Succeeded(*_code); }
    bool IsAnswered() const { return _code.has_value(); } // with success or with a refusal
    bool Is(ResultName auto code) const { return _code == ResultNumber(code); }
    std::optional<int> Code() const { return _code; } // of the answer

    // No connection, a broken one, no answer within a minute, or a success that can't be read. The server may have
    // done what was asked all the same.
    bool IsLost() const { return _end == End::Lost; }
    bool IsDiscarded() const { return _end == End::Discarded; } // the client itself has closed the connection
    bool IsNotSent() const { return _end == End::NotSent; }     // the service saw no reason to ask
    const std::string& ErrorMsg() const { return _errorMsg; }   // why it is lost

    // Tells the player of a loss, unless a screen or the scene has done so. Does nothing after any other end.
    void ShowLoss() const;

private:
    enum class End { Answered, Lost, Discarded, NotSent };
    RequestResult(End end, PacketHeader header) : _end(end), _header(header) {}

    End _end;
    PacketHeader _header;
    std::optional<int> _code;
    std::string _errorMsg;
    bool _isShown = false;
};
