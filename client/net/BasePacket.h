#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/net/PendingRequest.h"
#include "client/net/RequestOptions.h"
#include "engine/core/Object.h"

// The service of a feature: it sends the requests of one family of messages and brings what the servers answer into the
// feature's store. It has a Request… for each request, a Recv… for each answer and a RecvNTF… for each notice:
//
//     MagazinePacket::MagazinePacket() : BasePacket(MAJOR::Magazine) { Receive(&MagazinePacket::RecvMagazineEnter); }
//     PendingRequest MagazinePacket::RequestMagazineEnter() { return RequestPacket(MagazineEnterReq()); }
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

    static std::vector<PacketHeader> Changes(); // all that any service sends with RequestChange

protected:
    // While the server isn't connected nothing is sent, and only who awaits the request learns of it.
    template <class T> PendingRequest RequestPacket(const T& record, RequestOptions options = {}) {
        return Send(TypeOf<T>(), &record, options);
    }

    // The same for whatever changes something that the client goes on with. The servers may have done it although their
    // answer gets lost. The player is told so, all is read anew, and he comes back to his scene as if he had just
    // entered it: no screen shows what isn't so any more, and none hears of the loss.
    //
    // `keepsScreens`: nothing closes, and who awaits it learns of the loss. So does one without a loading block. It is
    // for what carries a text of the player's, which would be lost, and for what a scene sends when it is entered,
    // which would lead him in circles.
    template <class T> PendingRequest RequestChange(const T& record, RequestOptions options = {}) {
        options.changesPlayer = isChange<T>;
        return RequestPacket(record, options);
    }

    // The record tells which message a handler is for. Either it hears of every result, as a number or as the
    // enumeration that names them, or of success only, and the player sees the number of any other result. A success
    // without a readable record is an error.
    template <class... Handlers> void Receive(Handlers... handlers) { (ReceiveWith(handlers), ...); }

private:
    using Receiver = std::function<void(int result, const void* data)>;

    template <class Service, class Result, class Record>
    void ReceiveWith(void (Service::*handler)(Result result, const Record& data)) {
        SetReceiver(TypeOf<Record>(), [this, handler](int result, const void* data) {
            (static_cast<Service*>(this)->*handler)(static_cast<Result>(result), *static_cast<const Record*>(data));
        });
    }
    template <class Service, class Record> void ReceiveWith(void (Service::*handler)(const Record& data)) {
        SetReceiver(TypeOf<Record>(), [this, handler](int result, const void* data) {
            if (!Succeeded(result)) return ShowResultError(TypeOf<Record>(), result);
            (static_cast<Service*>(this)->*handler)(*static_cast<const Record*>(data));
        });
    }

    using RecordType = const TypeInfo& (*)();
    static bool NoteChange(RecordType record);
    template <class T> inline static const bool isChange = NoteChange(&TypeOf<T>); // noted when the game starts

    PendingRequest Send(const TypeInfo& type, const void* record, RequestOptions options);
    void SetReceiver(const TypeInfo& record, Receiver receiver);
    void ShowResultError(const TypeInfo& record, int result) const;
    PacketHeader HeaderOf(const TypeInfo& record) const;
    void Tell(uint8_t minor, const std::function<void(IPacketCallbackBase&)>& call);

    std::map<uint8_t, Receiver> _packetReceiver;
    std::map<uint8_t, std::vector<Ref<IPacketCallbackBase>>> _resultCallback;
};
