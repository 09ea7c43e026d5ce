#pragma once

#include "client/stages/story/episode/LordOfStarSupportData.h"
#include "protocol/PveIngame.h"

// The star-episode campaign, beside the player's progress in it (UserInfo). It outlasts a new login.
struct LordOfStarNetData {
    struct SlotDta {
        int Slot = 0;      // the player has 1
        int64_t Index = 0; // a friend's user number, or that of a dancer whom the computer plays
        LordOfStarSupportData UserData;
    };

    Messages::LordOfStarResultData LordOfStarResult;                      // of the last game
    std::vector<Messages::LordOfStarFriendUserData> LordOfStarFriendList; // the best first, then by name
    std::vector<SlotDta> SupporterList;                                   // of the game that was prepared
    int LordOfStarIndex = 0;                                              // likewise its stage
    bool isBackLordOfStar = false;                                        // the player has left it before its end
    bool IsRedDot = false;                                                // a reward was waiting, at the last look
    bool IsOpenMainMenu = false;                                          // he comes from the lobby's menu
    bool IsGameClearLordOfStar = false;                                   // he comes from a game's result

    void SetFriendList(std::vector<Messages::LordOfStarFriendUserData> friends);
    std::vector<Messages::LordOfStarFriendUserData> FriendsWho(bool rest) const; // rest now, or can help
    void CoolTimeResetFriendList(int64_t userSeq);                               // he can help again at once
};
