#pragma once

#include "protocol/Enums.h"
#include "protocol/PacketHeader.h"

// One kind of message: the record that the client sends, or the notification that it gets.
struct PacketHeaderData {
    PacketHeader Header;
    TypeGetter DataType;
    NetServiceType ServiceType;  // None: any socket service
    const char* RequestUri = ""; // HTTP requests only, all of them POST

    ProtocolType Protocol() const { return *RequestUri ? ProtocolType::Http : ProtocolType::Tcp; }
};

// Every message there is. Made once from the lists beside the records, then only read, also by the connections'
// threads.
namespace PacketHeaderTable {

// How a request or a notification travels; none for any other record.
const PacketHeaderData* GetHeaderData(const TypeInfo& record);
// The record that arrives at the client under this id, an answer or a notification; none when there is no such message.
const TypeInfo* GetTotalResType(PacketHeader header);
// The request of this id, or of this HTTP path; none when there is none.
const TypeInfo* GetReqType(PacketHeader header);
const TypeInfo* GetReqType(std::string_view path);
const std::vector<PacketHeaderData>& All();

} // namespace PacketHeaderTable

// Stands beside the records of a family and adds their messages to the table.
class MessageList {
public:
    MessageList(std::initializer_list<PacketHeaderData> messages);
};
