#pragma once

#include "protocol/Enums.h"

#include <array>
#include <bit>
#include <cstdint>

// How often what belongs to the player has changed, whatever has changed it: an answer, a notice, a login, or the end
// of what he has for a time. Screens hear of it as FollowsPlayer.
struct PlayerChanges {
    uint32_t Items = 0;    // of his fam's storage, too, and money
    uint32_t Costumes = 0; // also those of his couple, and their decorations
    uint32_t Collections = 0;
    uint32_t Condition = 0;
    uint32_t Profile = 0; // name, picture, level and grades
    uint32_t Notices = 0; // what has a red dot: mails, what is new in his fam, and rewards that wait
    // All was read anew, since an answer got lost. Only where the player stays in his scene after that have screens to
    // mind it: in a dance, say, or beside a text that he is writing.
    uint32_t Everything = 0;

    static PlayerChanges Now();
    static void Count(uint32_t PlayerChanges::* kind); // by the store that has changed
    static void Count(ObtainType obtainType);          // by the inventory

    // Nobody tells of these, so GameManager looks once a frame.
    static void TakeOffEnded(); // clothes, rings and frames that the player had for a time; counts all that ends
    static void CompareFields();

    friend bool operator==(const PlayerChanges&, const PlayerChanges&) = default;
    friend PlayerChanges operator-(const PlayerChanges& now, const PlayerChanges& then) {
        using Counts = std::array<uint32_t, sizeof(PlayerChanges) / sizeof(uint32_t)>; // every field is one
        Counts news = std::bit_cast<Counts>(now);
        for (size_t i = 0; i < news.size(); ++i) news[i] -= std::bit_cast<Counts>(then)[i];
        return std::bit_cast<PlayerChanges>(news);
    }
};
