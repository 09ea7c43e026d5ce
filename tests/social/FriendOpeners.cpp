/*
 * Gives names to popups and small chats so that a script can open them with "open" and the name.
 * Each Opener is a static object that takes its name and a function when it is made. Both mini
 * chat openers go through OpenMiniChat, which shows the chat first and then prepares its voice
 * part.
 */
#include "client/social/chat/ChatManager.h"
#include "client/social/friends/PopReport.h"
#include "client/social/minichat/PopChatMacroEdit.h"
#include "tests/playing/Opener.h"

static const Opener report("PopReport",
                           [] { PopReport::CreatePopup()->OpenPopup({.UserSeq = 1002, .NickName = "Jun"}); });
static const Opener macros("PopChatMacroEdit", [] { PopChatMacroEdit::CreatePopup()->OpenPopup({}); });

// The small chats as the scenes open them; that of a room has buttons.
static void OpenMiniChat(MiniChatFormat format, ChatRoomType room) {
    ChatManager::Instance()->OpenMiniChatUI(format, room);
    ChatManager::Instance()->InitMiniChatVoiceChatUI(format);
}
// The next word of the script picks the room: "open MiniChatOutGame GameRoom" opens the chat of a
// game room, and anything else opens that of the world.
static const Opener outGame("MiniChatOutGame", [](Player&, Words& words) {
    OpenMiniChat(MiniChatFormat::OutGame, words.Take() == "GameRoom" ? ChatRoomType::GameRoom : ChatRoomType::World);
});
static const Opener inGame("MiniChatInGame", [] { OpenMiniChat(MiniChatFormat::InGame, ChatRoomType::GameRoom); });
static const Opener quickEmoticons("ChatInGameEmoticon", [] {
    ChatManager::Instance()->SetActivePopChatInGameEmoticon(/*active=*/true, {});
});
