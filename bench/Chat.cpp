// The word filter against a long list, and the world room after a long evening.
#include "bench/Bench.h"
#include "client/data/CSVDataManager.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chatroom/ChattingScrollController.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "engine/app/Engine.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Layouts.h"

using namespace Messages;

// Replaces the global list of banned words by a generated one, then times the check of a single
// short message against it.
static void MeasureWordFilter() {
    std::string table = "Banword,Type\nstring,SlangType\n";
    for (int i = 0; i < 10'000; ++i) { // begins with all letters alike
        // Writes the number in base 26, lowest digit first. The 26 added keeps the word for i = 0
        // from having no letters: 26 gives "ab", so the word is "abxq". For i = 1, 7945 gives
        // "ptl".
        for (int letter = i * 7919 + 26; letter > 0; letter /= 26) table += static_cast<char>('a' + letter % 26);
        table += "xq,Both\n";
    }
    CSVDataManager::SLANG_BOTH =
        BannedWords(CSVList<SlangCSVData>(table).Where([](const SlangCSVData&) { return true; }));
    const std::string clean = "One more song and then to bed, I promise"; // 40 characters
    std::string changed;
    double time = Bench::Measure(
        [&] { StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Chat, clean, changed); });
    Bench::PrintTime("filtering a message against 10,000 words", time, 0.001);
}

// Makes messages from forty senders in turn. Those whose number is divisible by five get the
// longer text, so rows of different heights are mixed.
static ChatMessage Said(int64_t seq) {
    const std::string text =
        "Message " + std::to_string(seq) + (seq % 5 ? "" : ", which is so long that it needs two lines");
    ChatMessageData data = ChatMessageData::CreateTextData(2000 + seq % 40, "Dancer", text);
    data.IsIncludeProfile = true;
    data.Gender = GenderType::M;
    data.Level = 7;
    return {.MessageSeq = seq, .Data = data, .CreateTime = DateTime::UtcNow().ticks};
}

// Measures a bare frame first and takes it off the other two times, so that what is printed is the
// cost of opening or adding alone.
static void MeasureWorldRoom() {
    constexpr int64_t world = 1;
    constexpr int count = 2000;
    ChatNetData& chat = NetDataManager::ChatNetData();
    chat.InitializeChatRoom({.ChatRoomSeq = world, .Type = ChatRoomType::World}, {});
    for (int i = 1; i <= count; ++i) chat.AddChatRoomMessage(world, Said(i));

    auto& list = *ChatManager::Instance()->PopChatRoom()->GetComponentInChildren<ChattingScrollController>(
        /*withInactive=*/true);
    // Walks up to the root, because an object whose parent is inactive stays inactive itself.
    for (SceneObject* part = &list.GetObject(); part; part = part->Parent()) part->SetActive(true);
    auto pass = [&] {
        Engine::Step(0.01);
        Layouts::Refresh(list);
    };
    list.Initialize(world); // measures them all, once
    pass();
    const double still = Bench::Measure(pass);
    const double opened = Bench::Measure([&] {
        list.Initialize(world);
        pass();
    });
    Bench::PrintTime("opening a room with 2,000 messages again", opened - still, 0.016);

    // Goes on from the last number stored, so the first new message is 2001 and none repeats an
    // earlier number.
    int64_t seq = count;
    const double busy = Bench::Measure([&] {
        list.PushChat(chat.AddChatRoomMessage(world, Said(++seq)));
        pass();
    });
    // After the default 200 runs both have to be 2,200. A list that dropped or doubled messages
    // would make the times meaningless.
    if (std::ssize(list.TableData()) != seq)
        throw std::logic_error("the list has " + std::to_string(list.TableData().size()));
    Bench::PrintTime("a new message there", busy - still, 0.004);
}

int main() {
    Engine::Start({.title = "bench", .hasWindow = false});
    // The world room reaches its list through ChatManager::Instance(), so these objects have to be
    // there, and get a frame, before it is measured.
    for (const char* part : {"App/GameManager", "App/Cameras", "App/ChatManager"})
        Instantiate(*ObjectTemplate::Load(part));
    Engine::Step(0.01);
    MeasureWordFilter();
    MeasureWorldRoom();
    Engine::Shutdown();
}
