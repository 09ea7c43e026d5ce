#pragma once

#include "protocol/Enums.h"

// clang-format off: the long one stays in rows

// Help panels, named as the rows of their texts are.
enum class GuideType : uint8_t {
    None, showdancer_guide_btn, riduvev_guide_btn, shop_guide_btn, shoppinggrade_reward_guide_btn,
    shoppinggrade_condition_guide_btn, couple_guide_btn, fam_guide_btn, event_mission_guide_btn, stargrade_guide_btn,
    costumegacha_seasoncollection_guide_btn, costumegacha_collectionbook_guide_btn, event_attendance_guide_btn,
    Exchange_event_mission_guide_btn, Exchange_event_guide_btn, Daily_event_guide_btn, ShowPuzzle_guide_btn,
    collection_dressroom_guide_btn, presentgacha_guide_btn, Ranking_event_mission_guide_btn,
    gameroom_dancebattle_guide_btn, gameroom_oneside_guide_btn, gameroom_coupledance_guide_btn,
    gameroom_weddingparty_guide_btn, gameroom_extreme_guide_btn, gameroom_maxbeat_guide_btn,
    gameroom_freestyle_guide_btn, vip_guide_btn, training_guide_btn, couplestore_guide_btn, collection_guide_btn,
    gameroom_popstar_guide_btn, lordofstar_guide_btn, staracademy_guide_btn, roulette_event_guide_btn,
    dancergrade_promotion_guide_btn, Achievement_guide_btn, reverse_guide_btn, seasonpass_guide_btn,
    event_fam_mission_guide_btn, gameroom_legendcrew_dancebattle_guide_btn, gameroom_legendcrew_oneside_guide_btn,
    attend_challenge_guide_btn
};
DESCRIBED_ENUM(GuideType)
// Where the bubble of a tutorial points.
enum class TutorialDescriptDirType : uint8_t {
    None, Top_Left, Top_Right, Bottom_Left, Bottom_Right, Left_Top, Left_Bottom, Right_Top, Right_Bottom
};
DESCRIBED_ENUM(TutorialDescriptDirType)

struct GuideCSVData {
    RECORD(GuideCSVData)
    std::string GuideType; // its name
    std::string _contentNameLanguageKey, _descriptionLanguageKey;

    std::string ContentName() const;
    std::string Description() const;
};

// A step of a tutorial: somebody speaks, a picture is shown, and a bubble points at something. "0" stands for none.
struct TutorialCSVData {
    RECORD(TutorialCSVData)
    TutorialType GroupId{};
    uint8_t Phase = 0;
    std::string _npcName, NpcFileName;
    bool IsNpcPositionLeft = false;
    std::vector<std::string> NpcTextList; // language keys, a page each
    std::string SampleImageFileName;
    bool IsSampleImagePositionLeft = false;
    std::string _descriptText;
    TutorialDescriptDirType DescriptDirType{};
    bool UseTouchPoint = false, Reward = false;

    std::string NpcName() const;
    std::string DescriptText() const;
    bool UseNpc() const { return NpcFileName != "0"; }
    bool UseSampleImage() const { return SampleImageFileName != "0"; }
    bool UseDescriptText() const { return DescriptText() != "0"; }
};
