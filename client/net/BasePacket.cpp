/*
 * Carries requests out and answers in for one message family. Send finds the header of a record,
 * writes the record as JSON to the connected service and returns what NetPacketChecker gives for
 * it. MsgProc goes the other way: first the receiver of the minor number runs, then the observers
 * of that number, who thus find the store already updated. ErrorProc goes to the observers alone.
 */
#include "client/net/BasePacket.h"

#include "client/base/ListExtension.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "engine/core/Json.h"
#include "protocol/PacketHeaderTable.h"

PendingRequest BasePacket::Send(const TypeInfo& type, const void* record, RequestOptions options) {
    const PacketHeaderData* packet = PacketHeaderTable::GetHeaderData(type);
    // A record without a header is a mistake in the program and throws; a missing connection is an
    // ordinary case and is reported through the PendingRequest.
    if (!packet) throw std::logic_error(type.name + " is not a request.");
    INetService* service = NetworkUtility::GetService(packet->ServiceType, packet->Protocol());
    if (!service || !service->IsConnected())
        return PendingRequest::WithoutConnection(packet->Header, packet->ServiceType, packet->Protocol());
    service->SendPacket(*packet, Json::Write(type, record), options.isDefaultExtHeader);
    return NetPacketChecker::Instance().SendPacket(packet->ServiceType, packet->Protocol(), packet->Header, options);
}

// Local to a function because NoteChange runs during static initialization, whose order across
// source files isn't fixed; a plain global might not be constructed yet.
static std::vector<const TypeInfo& (*)()>& ChangeRecords() {
    static std::vector<const TypeInfo& (*)()> records;
    return records;
}

bool BasePacket::NoteChange(RecordType record) {
    ChangeRecords().push_back(record);
    return true;
}

std::vector<PacketHeader> BasePacket::Changes() {
    std::vector<PacketHeader> changes;
    // Only now are the noted functions called and their headers looked up, not while statics are
    // still being set up. Records without a header are left out.
    for (const auto& record : ChangeRecords())
        if (const PacketHeaderData* packet = PacketHeaderTable::GetHeaderData(record()))
            changes.push_back(packet->Header);
    return changes;
}

void BasePacket::SetReceiver(const TypeInfo& record, Receiver receiver) {
    _packetReceiver[HeaderOf(record).Minor] = std::move(receiver);
}

void BasePacket::ShowResultError(const TypeInfo& record, int result) const {
    NetworkUtility::RecvPacketResultError(HeaderOf(record), result);
}

// Tries the minor numbers from 1 until the count wraps round to 0, so a record that arrives under
// minor 0 isn't found. Types are compared by address, and the lowest matching number wins.
PacketHeader BasePacket::HeaderOf(const TypeInfo& record) const {
    PacketHeader header(static_cast<uint8_t>(Major), 0);
    while (++header.Minor != 0)
        if (PacketHeaderTable::GetTotalResType(header) == &record) return header;
    throw std::logic_error(record.name + " does not arrive in the family " + EnumName(Major) + ".");
}

void BasePacket::MsgProc(uint8_t minor, int result, const AnyValue& data) {
    auto receiver = _packetReceiver.find(minor);
    // Without a receiver the observers aren't told either.
    if (receiver == _packetReceiver.end()) return;
    PacketHeader header(static_cast<uint8_t>(Major), minor);
    // What failed may come without a record; then it is an empty one.
    AnyValue record = data.Type() ? data : AnyValue(*PacketHeaderTable::GetTotalResType(header));
    Errors::Guard("an answer of a server", [&] { receiver->second(result, record.Data()); });
    Tell(minor, [&](IPacketCallbackBase& observer) { observer.PacketResultCallback(header, result); });
}

void BasePacket::ErrorProc(uint8_t minor, const std::string& errorMsg) {
    PacketHeader header(static_cast<uint8_t>(Major), minor);
    Tell(minor, [&](IPacketCallbackBase& observer) { observer.PacketErrorCallback(header, errorMsg); });
}

// Observers may come and go meanwhile.
void BasePacket::Tell(uint8_t minor, const std::function<void(IPacketCallbackBase&)>& call) {
    const std::vector<Ref<IPacketCallbackBase>>& observers = _resultCallback[minor];
    // Walks a copy but checks the live list before each call. If A removes B during its call, B is
    // still in the copy and gets skipped; an observer added meanwhile hears only of the next
    // message.
    for (const Ref<IPacketCallbackBase>& observer : std::vector(observers)) {
        if (!observer || std::ranges::find(observers, observer) == observers.end()) continue;
        Errors::Guard("an observer of the servers", [&] {
            if (observer->ValidPacketRecvState()) call(*observer);
        });
    }
}

void BasePacket::AddResultCallback(uint8_t minor, const Ref<IPacketCallbackBase>& observer) {
    ListExtension::AddOnce(_resultCallback[minor], observer);
}

void BasePacket::RemoveResultCallback(uint8_t minor, const Ref<IPacketCallbackBase>& observer) {
    std::erase(_resultCallback[minor], observer);
}
