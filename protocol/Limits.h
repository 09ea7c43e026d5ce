#pragma once

// How much the servers take. The game's fields and lists end there, too. Letters are counted in UTF-16 units.
namespace Limits {

constexpr int Nickname = 10, Comment = 60, CommentLines = 5; // of a player
constexpr int ReportReason = 200;
constexpr int Friends = 50, FriendRequests = 30, FavoriteFriends = 10;

constexpr int ChatLine = 40;                      // wherever it is written: in a chat, a room or a dance
constexpr int ChatRooms = 10, ChatRoomUsers = 10; // private ones that a player may have, and who is in each
constexpr int ChatPage = 50;                      // old lines come in pages of so many

constexpr int RoomName = 40, RoomCode = 12;
constexpr int RoomObservers = 30;

constexpr int FamName = 10, FamMessage = 80;
constexpr int CoupleName = 10, CoupleComment = 72;
constexpr int BoardPost = 100; // the fam's board, too
constexpr int MailTitle = 20, Mail = 150;

constexpr int OutfitTitle = 20, OutfitMemo = 100; // of a saved one
constexpr int ItemsAtOnce = 999;                  // that one request uses, opens, buys or makes
constexpr int Condition = 100;
constexpr int LocatedUsers = 100; // whose whereabouts one request asks for

} // namespace Limits
