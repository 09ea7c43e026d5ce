/*
 * Pins the bytes of encrypted packets against fixed examples, in both directions. FromHex turns
 * readable digits into bytes, and Bytes lends them to the reader. The frames then build on the
 * cipher's results: the block for "{}" that the first test checks returns as the body in the
 * second.
 */
#include "protocol/PacketFrame.h"
#include "protocol/EncryptProvider.h"

#include <gtest/gtest.h>

namespace {

const PacketKeys Keys{"ZYXWVUTSRQPONMLKJIHGFEDCBA987654", "abcdefghijklmnopqrstuvwxyz012345"};

std::string FromHex(std::string_view digits) {
    std::string bytes;
    for (; digits.size() > 1; digits.remove_prefix(2)) {
        // A blank is skipped only in front of a pair, so pairs may be grouped freely; a single
        // digit left at the end is dropped.
        if (digits[0] == ' ') digits.remove_prefix(1);
        bytes += static_cast<char>(std::stoi(std::string(digits.substr(0, 2)), nullptr, 16));
    }
    return bytes;
}

// The span only borrows the text. A temporary passed in lives until the end of the whole
// expression, so the result may be used within a call but not kept.
std::span<const uint8_t> Bytes(const std::string& text) {
    return {reinterpret_cast<const uint8_t*>(text.data()), text.size()};
}

// The expected bytes come from another implementation of the cipher.
TEST(EncryptProvider, MatchesWhatTheServersSpeak) {
    // Sixteen bytes become 32, since padding adds a whole block when the text already fills its
    // last one. An empty text stays empty.
    const std::pair<const char*, const char*> cases[] = {
        {"", ""},
        {"{}", "e203c97c905bc73aa72153beabba3986"},
        {"sixteen bytes ok", "d244ddc2533a20c44170a98b5d7e96ad0d544aec2911fbf2d1ffeb69810ec74a"},
    };
    for (auto [text, hex] : cases) {
        EXPECT_EQ(EncryptProvider::EncryptAes256(Keys.Session, text), FromHex(hex));
        EXPECT_EQ(EncryptProvider::DecryptAes256(Keys.Session, FromHex(hex)), text);
    }
    EXPECT_ANY_THROW(EncryptProvider::DecryptAes256(Keys.Default, FromHex(cases[1].second)));
    EXPECT_ANY_THROW(EncryptProvider::DecryptAes256(Keys.Session, "not whole blocks"));
    EXPECT_ANY_THROW(EncryptProvider::EncryptAes256("", "{}"));
    EXPECT_EQ(EncryptProvider::EncryptAes256(EncryptProvider::CreateKey(), "{}").size(), 16u);
}

TEST(PacketFrame, HasTheServersForm) {
    PacketFrame request{.Header = FRONTEND_MINOR::ConnectSession, .RequestId = 0x0102, .Body = "{}"};
    // The length counts the whole frame, itself included: 1 + 4 + 2 + 2 + 16 = 25, or 0x19.
    // Numbers have their low byte first, so the id 0x0102 is written 02 01.
    EXPECT_EQ(request.Write(Keys), FromHex("01 19000000 03 01 0201 e203c97c905bc73aa72153beabba3986"));
    request.Body = "";
    EXPECT_EQ(request.Write(Keys), FromHex("01 09000000 03 01 0201"));

    // An answer has four more bytes for its result, hence 0x1d = 29; 96 ff ff ff is -106.
    PacketFrame answer =
        PacketFrame::Read(Bytes(FromHex("02 1d000000 03 01 0201 96ffffff e203c97c905bc73aa72153beabba3986")), Keys);
    EXPECT_EQ(answer.Header, PacketHeader(3, 1));
    EXPECT_EQ(answer.Result, -106);
    EXPECT_EQ(answer.Body, "{}");

    // Notices keep the default key.
    PacketFrame notice{.Kind = PacketKind::Ntf, .Header = COMMON_MINOR::NTFPingCheck, .Body = "{}"};
    std::string bytes = notice.Write(Keys);
    // A notice has no request id: 1 + 4 + 2 + 16 = 23, or 0x17.
    EXPECT_EQ(bytes.substr(0, 7), FromHex("03 17000000 64 01"));
    EXPECT_EQ(bytes.substr(7), EncryptProvider::EncryptAes256(Keys.Default, "{}"));
    EXPECT_EQ(PacketFrame::Read(Bytes(bytes), Keys).Body, "{}");
}

TEST(PacketFrame, RefusesWhatIsNoFrame) {
    // Among these are lengths that are too small, too large or all ones, and frames whose length
    // is right: one breaks off within the result, and the last has a body of one byte, which is no
    // whole cipher block.
    for (const char* hex : {"", "02", "04 07000000 03 01", "02 0c000000 03 01 0100 000000", "03 06000000 03 01",
                            "03 ffffffff 03 01", "03 20000000 03 01 00", "03 08000000 03 01 00"})
        EXPECT_ANY_THROW(PacketFrame::Read(Bytes(FromHex(hex)), Keys)) << hex;
}

} // namespace
