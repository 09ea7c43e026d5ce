#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "engine/core/Object.h"

// The service of a feature: it sends the requests of one family of messages and brings what the servers answer into the
// feature's store. It has a Request… for each request, a Recv… for each answer and a RecvNTF… for each notice:
//
//     MagazinePacket::MagazinePacket() : BasePacket(MAJOR::Magazine) { Receive(&MagazinePacket::RecvMagazineEnter); }
//     void MagazinePacket::RequestMagazineEnter() { RequestPacket(MagazineEnterReq()); }
//     void MagazinePacket::RecvMagazineEnter(const MagazineEnterRes& data) { … }
class BasePacket {
public:
    explicit BasePacket(MAJOR major) : Major(major) {}
    virtual ~BasePacket() = default;
    const MAJOR Major;

    void MsgProc(uint8_t minor, int result, const AnyValue& data);
    void ErrorProc(uint8_t minor, const std::string& errorMsg);
    void AddResultCallback(uint8_t minor, const Ref<IPacketCallbackBase>& observer);
    void RemoveResultCallback(uint8_t minor, const Ref<IPacketCallbackBase>& observer);

protected:
    // Nothing is sent, and nobody is told, while the server isn't connected.
    template <class T> void RequestPacket(const T& record, bool useLoading = true, bool isDefaultExtHeader = true) {
        Send(TypeOf<T>(), &record, useLoading, isDefaultExtHeader);
    }

    // The record tells which message the handler is for. Either it hears of every result, or of success only, and the
    // player sees the number of any other result. A success without a readable record is an error.
    template <class Service, class Record> void Receive(void (Service::*handler)(int result, const Record& data)) {
        SetReceiver(TypeOf<Record>(), [this, handler](int result, const void* data) {
            (static_cast<Service*>(this)->*handler)(result, *static_cast<const Record*>(data));
        });
    }
    template <class Service, class Record> void Receive(void (Service::*handler)(const Record& data)) {
        SetReceiver(TypeOf<Record>(), [this, handler](int result, const void* data) {
            if (result != 0) return ShowResultError(TypeOf<Record>(), result);
            (static_cast<Service*>(this)->*handler)(*static_cast<const Record*>(data));
        });
    }

private:
    using Receiver = std::function<void(int result, const void* data)>;
    void Send(const TypeInfo& type, const void* record, bool useLoading, bool isDefaultExtHeader);
    void SetReceiver(const TypeInfo& record, Receiver receiver);
    void ShowResultError(const TypeInfo& record, int result) const;
    PacketHeader HeaderOf(const TypeInfo& record) const;
    void Tell(uint8_t minor, const std::function<void(IPacketCallbackBase&)>& call);

    std::map<uint8_t, Receiver> _packetReceiver;
    std::map<uint8_t, std::vector<Ref<IPacketCallbackBase>>> _resultCallback;
};
