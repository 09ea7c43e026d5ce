/*
 * Ties the rows for banned words, chat colours, system messages and bulletin board tags to their
 * columns.
 */
#include "client/data/tables/ChatTables.h"

// The enum names are spelled as in the header, even the lower-case ones of ChatSystemType, because
// they serve as keys.
DESCRIBE_ENUM(SlangType, None, Chat, Login, Both)
DESCRIBE_ENUM(MacBoardTagType, None, Age, Hobby, Interest)
DESCRIBE_ENUM(ChatSystemType, invite_chat, exit_chat, entrance_world, entrance_gameroom, exit_gameroom, game_end,
              transfer_gameroom, send_chat, entrance_couple, entrance_fam, entrance_promotion, entrance_user,
              master_warning_gameroom)

DESCRIBE(SlangCSVData, Banword, (Slangtype, Key("Type")))
DESCRIBE(ChatMessageColorCSVData, (Id, Key("Index")), TextColor)
DESCRIBE(ChatMessageSystemTextKeyCSVData, Chat_Type, LanguageKey, ChatMessageColorIndex)
DESCRIBE(MacBoardTagCSVData, Index, TagIndex, MacBoardTagType, LanguageKey)
