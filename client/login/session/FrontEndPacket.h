/*
 * Declares the requests to the session server and the handlers for its answers and notices.
 * Connecting comes first, since its answer brings the encryption key for this service. The NTF
 * handlers take notices that the server sends unasked.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Session.h"

// The session server, to which a player stays connected while playing.
class FrontEndPacket : public BasePacket {
public:
    FrontEndPacket();
    PendingRequest RequestConnectSession(int64_t userSeq, LanguageType languageType, OSType osType,
                                         const std::string& appVersion);

    // The answer replaces the locations in FrontEndNetData, so read them after it has arrived.
    PendingRequest RequestGetUserLocations(const std::vector<int64_t>& userList);

private:
    void RecvConnectSession(const Messages::ConnectSessionRes& data);
    void RecvNTFChangedApUpdateFrequencySec(const Messages::ChangedApUpdateFrequencySecNtf& data);
    void RecvNTFMessageNotification(const Messages::MessageNotificationNtf& data);
    void RecvNTFBundleVersionChanged(const Messages::BundleVersionChangedNtf& data);
    void RecvGetUserLocations(Messages::UserLocationsResult result, const Messages::GetUserLocationsRes& data);
};
