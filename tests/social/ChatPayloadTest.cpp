/*
 * Checks how chat payloads, texts whose parts are divided by bars, are read and written. Messages
 * that a client receives throw ChatFormatError when they are malformed, which Read turns into "-".
 * What players send is read by other methods, which return false instead. Neither part needs a
 * server or a scene.
 */
#include "protocol/Chat.h"

#include <gtest/gtest.h>

namespace {

using namespace Messages;

// What a reader makes of a text, its parts divided by blanks; "-" when it refuses.
template <class... Parts> std::string Read(const char* data, void (ChatMessageData::*read)(Parts&...) const) {
    ChatMessageData message{.Data = data};
    // The tuple starts its parts at zero or empty; their types come from the parameters of the
    // reader that is passed in.
    std::tuple<Parts...> parts;
    try {
        std::apply([&](auto&... part) { (message.*read)(part...); }, parts);
    } catch (const ChatFormatError&) {
        // Catches this error alone; another exception would still fail the test.
        return "-";
    }
    std::ostringstream text;
    // Puts a blank before a part once something has been written, so an empty last part still
    // shows, as in "5 Ann ".
    std::apply([&](const auto&... part) { ((text << (text.tellp() > 0 ? " " : "") << part), ...); }, parts);
    return text.str();
}

TEST(ChatPayload, IsReadPartByPart) {
    using Data = ChatMessageData;
    struct Case {
        const char *data, *read;
    };
    // The last part takes all that is left, so "a|b" keeps its bar. The long number has 20 digits,
    // more than 64 bits can hold.
    for (auto [data, read] : std::initializer_list<Case>{{"5|Ann|a|b", "5 Ann a|b"},
                                                         {"5|Ann|", "5 Ann "},
                                                         {"5|Ann", "5 Ann Ann"}, // the last part is read again
                                                         {"5|", "-"},
                                                         {"", "-"},
                                                         {"x|Ann|a", "-"},
                                                         {"99999999999999999999|Ann|a", "-"}})
        EXPECT_EQ(Read(data, &Data::ReadTextData), read) << data;
    // Blanks and a plus sign around the number are accepted.
    EXPECT_EQ(Read("5|Ann| +12 ", &Data::ReadEmoticonData), "5 Ann 12");
    // This number would fit into 64 bits, unlike the one above, and is refused all the same.
    EXPECT_EQ(Read("5|Ann|9999999999|hi", &Data::ReadMotionTextData), "-") << "no motion has so long a number";
    EXPECT_EQ(Read("3|k|x|y", &Data::ReadSystemTextKeyValueData), "3 k x|y");
}

TEST(ChatPayload, AnInvitationSaysWhereToGo) {
    // Sets the location between the sender and the other fields of the invitation, and checks that
    // the text at the end is found whatever the location is like.
    auto placeOf = [](const char* location) {
        ChatMessageData message{.Data = std::string("5|Ann|") + location + "|4|1|1|12|0|Come!"};
        int64_t user = 0;
        std::string name, text;
        ChatGameRoomInviteData invite;
        message.ReadGameRoomInviteChatData(user, name, invite, text);
        EXPECT_EQ(text, "Come!");
        return invite.SessionLocation.ToString();
    };
    EXPECT_EQ(placeOf("2:100:3:abc"), "2:100:3:abc");
    // A location with three parts instead of four doesn't refuse the message; the location just
    // stays at its defaults.
    EXPECT_EQ(placeOf("2:100:3"), "0:0:0:");
}

TEST(ChatPayload, WhoHasLeftComesBackWhole) {
    const ChatUserData left{.UserSeq = 7,
                            .Name = "Bo",
                            .Gender = GenderType::F,
                            .Profile = {.ImageIndex = -1, .ProfileUrl = "http://a/b", .HashKey = "h", .FrameIndex = 3},
                            .Level = 12};
    ChatUserData read;
    int color = 0;
    std::string key, value;
    // Writes and reads in one go, so the two methods must agree on the order of the fields.
    ChatMessageData::CreateSystemLeavePrivateChatData(2, "k", "v", left)
        .ReadSystemLeavePrivateChatData(color, key, value, read);
    EXPECT_EQ(read.Profile.ProfileUrl, left.Profile.ProfileUrl);
    EXPECT_EQ(read.Profile.FrameIndex, 3);
    EXPECT_EQ(read.Level, 12);
}

TEST(ChatPayload, WhatPlayersSendNeverFails) {
    int64_t motion = 5;
    std::string text;
    EXPECT_TRUE(SendChatMessageData{.Data = "12|hi|there"}.ReadMotionTextData(motion, text));
    // Only the first bar divides here: the motion is 12 and the text "hi|there".
    EXPECT_EQ(std::to_string(motion) + text, "12hi|there");
    EXPECT_FALSE(SendChatMessageData{.Data = "hi"}.ReadMotionTextData(motion, text));
    // A failed read also clears what the variables held, here 12 and "hi|there" from the read
    // before.
    EXPECT_EQ(std::to_string(motion) + text, "0");
    int emoticon = 1;
    EXPECT_FALSE(SendChatMessageData{.Data = "smile"}.ReadEmoticonData(emoticon));
    EXPECT_FALSE(SendChatMessageData().ReadTextData(text));
}

} // namespace
