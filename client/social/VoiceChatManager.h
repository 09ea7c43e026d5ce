#pragma once

// Talking with the others of a room.
namespace VoiceChatManager {

void Logout(); // leaves every channel

} // namespace VoiceChatManager
