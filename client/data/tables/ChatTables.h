#pragma once

#include "protocol/Enums.h"

enum class SlangType : uint8_t { None, Chat, Login, Both }; // where a word is banned; Login: in names
DESCRIBED_ENUM(SlangType)
enum class MacBoardTagType : uint8_t { None, Age, Hobby, Interest };
DESCRIBED_ENUM(MacBoardTagType)
// What the system says in a chat; the names are the keys of its texts.
enum class ChatSystemType : uint8_t {
    invite_chat,
    exit_chat,
    entrance_world,
    entrance_gameroom,
    exit_gameroom,
    game_end,
    transfer_gameroom,
    send_chat,
    entrance_couple,
    entrance_fam,
    entrance_promotion,
    entrance_user,
    master_warning_gameroom
};
DESCRIBED_ENUM(ChatSystemType)

struct SlangCSVData {
    RECORD(SlangCSVData)
    std::string Banword;
    SlangType Slangtype{};
};

struct ChatMessageColorCSVData {
    RECORD(ChatMessageColorCSVData)
    int Id = 0;
    std::string TextColor; // #RRGGBB
};

struct ChatMessageSystemTextKeyCSVData {
    RECORD(ChatMessageSystemTextKeyCSVData)
    std::string Chat_Type; // the name of a ChatSystemType
    std::string LanguageKey;
    int ChatMessageColorIndex = 0;
};

// What users of the bulletin board say of themselves.
struct MacBoardTagCSVData {
    RECORD(MacBoardTagCSVData)
    int Index = 0;
    int TagIndex = 0; // within its kind
    ::MacBoardTagType MacBoardTagType{};
    std::string LanguageKey;
};
