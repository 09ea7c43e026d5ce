#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Describe.h"

class Sprite;

// A short conversation before a stage, as its file has it.
namespace SenarioEnums {
enum class ActiveAvatarSlotType : int { None, L, R, M, ALL }; // whose line it is
DESCRIBED_ENUM(ActiveAvatarSlotType)
enum class AvatarType : int { None, UserAvatar, Npc };
DESCRIBED_ENUM(AvatarType)
enum class AvatarSlotType : int { None, L, R };
DESCRIBED_ENUM(AvatarSlotType)
enum class StampType : int {
    None,
    effect_talk_angry,
    effect_talk_sad,
    effect_talk_surpirse,
    effect_talk_happy,
    effect_talk_love
};
DESCRIBED_ENUM(StampType)
} // namespace SenarioEnums

struct SenarioAvatar {
    RECORD(SenarioAvatar)
    SenarioEnums::AvatarType avatarType{};
    SenarioEnums::AvatarSlotType slotType{};
    int npcIndex = 0;
    SenarioEnums::StampType stampType{};
    std::string motion; // none: empty

    bool IsSamePerson(const SenarioAvatar& other) const;
};

struct SenarioDialogue {
    RECORD(SenarioDialogue)
    std::string dialogue; // the key of its text; empty: nobody speaks
    SenarioEnums::ActiveAvatarSlotType activeSlotType{};
    std::vector<SenarioAvatar> avatars; // who is on stage meanwhile

    bool IsActive(SenarioEnums::AvatarSlotType slotType) const;
    std::optional<SenarioAvatar> GetAvatarInfo(SenarioEnums::AvatarSlotType slotType) const;
};

struct Senario {
    RECORD(Senario)
    std::string bgName;
    std::vector<SenarioDialogue> dialouge;
    Shared<Sprite> SenarioBgSprite; // not in the file
};
