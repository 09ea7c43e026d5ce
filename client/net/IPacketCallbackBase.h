#pragma once

#include "protocol/PacketHeader.h"
#include "protocol/Result.h"

// Whoever wants to hear of answers and notices, mostly screens. It names them in its class:
//
//     class PopMailBox : public PopUpBase, public IPacketCallbackBase {
//         COMPONENT(PopMailBox, PopUpBase)
//         PACKET_CALLBACK(MAILBOX_MINOR::EnterMailBox, MAILBOX_MINOR::ReadMails)
//
// A popup is registered while it is open; others call AddPacketBaseCallback themselves. All are told when the data are
// already up to date.
class IPacketCallbackBase {
public:
    virtual ~IPacketCallbackBase() = default;
    virtual bool ValidPacketRecvState() { return true; } // whether it wants to be told now
    virtual void PacketResultCallback(PacketHeader header, int result) = 0;
    virtual void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {} // there will be no answer

    void AddPacketBaseCallback();
    void RemovePacketBaseCallback();

    // See PACKET_CALLBACK.
    virtual std::vector<PacketHeader> WantedPackets() const { return {}; }

protected:
    // What a class names comes on top of what its base has named.
    template <class Parent> std::vector<PacketHeader> WantedPacketsWith(std::vector<PacketHeader> own) const {
        if constexpr (std::derived_from<Parent, IPacketCallbackBase>) {
            auto inherited = static_cast<const Parent*>(this)->Parent::WantedPackets();
            own.insert(own.end(), inherited.begin(), inherited.end());
        }
        return own;
    }
};

#define PACKET_CALLBACK(...)                                                                                           \
public:                                                                                                                \
    std::vector<PacketHeader> WantedPackets() const override { return WantedPacketsWith<Base>({__VA_ARGS__}); }        \
                                                                                                                       \
private:
