/*
 * Checks through the type tables that messages survive JSON and that the packet table finds them.
 * Fill and FillMembers call each other to walk down a message and give its stored fields values;
 * the result is written, read into a second object and written again. The second test looks up the
 * table's entries by type, number and path.
 */
#include "engine/core/Json.h"
#include "protocol/Message.h"
#include "protocol/PacketHeaderTable.h"
#include "protocol/Player.h"

#include <gtest/gtest.h>

namespace {

// Runs on across all messages and is never reset, so texts and floats don't repeat.
int64_t next = 0;

void Fill(const TypeInfo& type, void* value);

void FillMembers(const TypeInfo& type, void* record) {
    if (type.base) FillMembers(type.base(), record);
    for (const Member& member : type.members)
        if (!member.IsMethod() && member.isStored) Fill(member.type(), member.In(record));
}

// A value of its own for every field, so that no two can be mistaken for each other.
void Fill(const TypeInfo& type, void* value) {
    switch (type.kind) {
    // Quotation marks, a line break and letters beyond ASCII make the writer and reader deal with
    // escapes and UTF-8.
    case TypeKind::Text: *static_cast<std::string*>(value) = "ผู้เล่น \"" + std::to_string(++next) + "\"\n"; return;
    case TypeKind::Float: ASSERT_TRUE(ParseText(type, std::to_string(++next) + ".5", value)); return;
    case TypeKind::Record: FillMembers(type, value); return;
    // Each list gets one element, so the type of its elements is tested too.
    case TypeKind::List: Fill(type.element(), type.append(value)); return;
    // Flips the default, so a flag that is lost on the way shows up as a difference.
    case TypeKind::Bool: WriteInteger(type, value, !ReadInteger(type, value)); return;
    case TypeKind::Enum:
    // Stays within 1 to 120, which fits even a signed byte and is never zero: a count of 119 gives
    // 120, and 120 gives 1.
    case TypeKind::Int: WriteInteger(type, value, ++next % 120 + 1); return;
    default: FAIL() << "No message carries a " << type.name;
    }
}

bool IsMessage(const TypeInfo& type) {
    return type.kind == TypeKind::Record && (type.DerivesFrom(Messages::RequestBase::StaticType()) ||
                                             type.DerivesFrom(Messages::ResponseBase::StaticType()) ||
                                             type.DerivesFrom(Messages::NtfBase::StaticType()));
}

TEST(Messages, ArriveAsTheyWereSent) {
    int count = 0;
    for (const TypeInfo* type : TypeInfo::All()) {
        if (!IsMessage(*type)) continue;
        AnyValue sent(*type), received(*type);
        Fill(*type, sent.Data());
        const std::string text = Json::Write(*type, sent.Data());
        Json::Read(*type, text, received.Data());
        // Compares texts, so the messages need no comparison of their own; a field that the reader
        // drops falls back to its default and changes the second text.
        EXPECT_EQ(Json::Write(*type, received.Data()), text) << type->name;
        ++count;
    }
    // Without a lower bound the test would also pass if no message type were registered.
    EXPECT_GT(count, 700);
}

TEST(Messages, AreFoundByNumberAndPath) {
    int requests = 0, notifications = 0;
    for (const PacketHeaderData& message : PacketHeaderTable::All()) {
        const TypeInfo& type = message.DataType();
        // Compares addresses: the lookup must lead back to this very entry, so two entries can't
        // share a type.
        EXPECT_EQ(PacketHeaderTable::GetHeaderData(type), &message);
        if (type.DerivesFrom(Messages::NtfBase::StaticType())) {
            EXPECT_EQ(PacketHeaderTable::GetTotalResType(message.Header), &type);
            ++notifications;
        } else {
            EXPECT_TRUE(PacketHeaderTable::GetTotalResType(message.Header)) << type.name << " has no answer";
            ++requests;
        }
    }
    EXPECT_GE(requests, 308) << "some are lost";
    EXPECT_GE(notifications, 110) << "some are lost";
    EXPECT_EQ(PacketHeaderTable::GetReqType("/api/player/get-data"), &Messages::GetPlayerDataReq::StaticType());
    // The path is found with and without its leading slash.
    EXPECT_EQ(PacketHeaderTable::GetReqType("api/player/get-data"), &Messages::GetPlayerDataReq::StaticType());
}

} // namespace
