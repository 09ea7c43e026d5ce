/*
 * Describes the story's records and enums for reading from a file, and answers what a slot asks of
 * a line: who stands there, whether he speaks, and whether he is the one from before.
 */
#include "client/tutorial/senario/Senario.h"

namespace SenarioEnums {
DESCRIBE_ENUM(ActiveAvatarSlotType, None, L, R, M, ALL)
DESCRIBE_ENUM(AvatarType, None, UserAvatar, Npc)
DESCRIBE_ENUM(AvatarSlotType, None, L, R)
DESCRIBE_ENUM(StampType, None, effect_talk_angry, effect_talk_sad, effect_talk_surpirse, effect_talk_happy,
              effect_talk_love)
} // namespace SenarioEnums
using namespace SenarioEnums;

DESCRIBE(SenarioAvatar, avatarType, slotType, npcIndex, stampType, motion)
DESCRIBE(SenarioDialogue, dialogue, activeSlotType, avatars)
DESCRIBE(Senario, bgName, dialouge)

bool SenarioAvatar::IsSamePerson(const SenarioAvatar& other) const {
    // None is nobody, so it doesn't match even another None.
    if (avatarType == AvatarType::None || avatarType != other.avatarType) return false;
    // There is one player, so npcIndex counts only between NPCs: 3 and 5 are two people.
    return avatarType == AvatarType::UserAvatar || npcIndex == other.npcIndex;
}

bool SenarioDialogue::IsActive(AvatarSlotType slotType) const {
    switch (activeSlotType) {
    case ActiveAvatarSlotType::L: return slotType == AvatarSlotType::L;
    case ActiveAvatarSlotType::R: return slotType == AvatarSlotType::R;
    case ActiveAvatarSlotType::ALL: return true;
    // None and M activate neither side.
    default: return false;
    }
}

std::optional<SenarioAvatar> SenarioDialogue::GetAvatarInfo(AvatarSlotType slotType) const {
    // If two entries name the same slot, the first one wins.
    auto found = std::ranges::find(avatars, slotType, &SenarioAvatar::slotType);
    return found != avatars.end() ? std::optional(*found) : std::nullopt;
}
