/*
 * Gives the guide and tutorial rows their columns and turns their language keys into texts. The
 * two DESCRIBE_ENUM lists repeat the enumerators of the header, so a guide or direction that is
 * added there belongs here as well. The rows store only keys, and each text method asks
 * LanguageUtility anew, so a caller that needs a text often may want to keep it.
 */
#include "client/data/tables/TutorialTables.h"

#include "client/app/language/LanguageUtility.h"

// clang-format off: the long one stays in rows
DESCRIBE_ENUM(GuideType, None, showdancer_guide_btn, riduvev_guide_btn, shop_guide_btn, shoppinggrade_reward_guide_btn,
              shoppinggrade_condition_guide_btn, couple_guide_btn, fam_guide_btn, event_mission_guide_btn,
              stargrade_guide_btn, costumegacha_seasoncollection_guide_btn, costumegacha_collectionbook_guide_btn,
              event_attendance_guide_btn, Exchange_event_mission_guide_btn, Exchange_event_guide_btn,
              Daily_event_guide_btn, ShowPuzzle_guide_btn, collection_dressroom_guide_btn, presentgacha_guide_btn,
              Ranking_event_mission_guide_btn, gameroom_dancebattle_guide_btn, gameroom_oneside_guide_btn,
              gameroom_coupledance_guide_btn, gameroom_weddingparty_guide_btn, gameroom_extreme_guide_btn,
              gameroom_maxbeat_guide_btn, gameroom_freestyle_guide_btn, vip_guide_btn, training_guide_btn,
              couplestore_guide_btn, collection_guide_btn, gameroom_popstar_guide_btn, lordofstar_guide_btn,
              staracademy_guide_btn, roulette_event_guide_btn, dancergrade_promotion_guide_btn, Achievement_guide_btn,
              reverse_guide_btn, seasonpass_guide_btn, event_fam_mission_guide_btn,
              gameroom_legendcrew_dancebattle_guide_btn, gameroom_legendcrew_oneside_guide_btn,
              attend_challenge_guide_btn)
DESCRIBE_ENUM(TutorialDescriptDirType, None, Top_Left, Top_Right, Bottom_Left, Bottom_Right, Left_Top, Left_Bottom,
              Right_Top, Right_Bottom)
// clang-format on

DESCRIBE(GuideCSVData, GuideType, (_contentNameLanguageKey, Key("languageKeyName")),
         (_descriptionLanguageKey, Key("languageKeyDes")))
DESCRIBE(TutorialCSVData, (GroupId, Key("TutorialGroupId")), (Phase, Key("TutorialPhase")), (_npcName, Key("NpcName")),
         (NpcFileName, Key("NpcImage")), (IsNpcPositionLeft, Key("NpcPositionLeft")), (NpcTextList, Key("NpcText")),
         (SampleImageFileName, Key("TutorialImageFileName")),
         (IsSampleImagePositionLeft, Key("TutorialImagePositionLeft")), (_descriptText, Key("UIText")),
         (DescriptDirType, Key("UITextDirection")), UseTouchPoint, Reward)

std::string GuideCSVData::ContentName() const { return LanguageUtility::GetDescription(_contentNameLanguageKey); }
std::string GuideCSVData::Description() const { return LanguageUtility::GetDescription(_descriptionLanguageKey); }
// The name has no say in whether somebody speaks: UseNpc goes by NpcFileName alone, so ask that
// first and then fetch the name.
std::string TutorialCSVData::NpcName() const { return LanguageUtility::GetDescription(_npcName); }
// UseDescriptText calls this and compares the text that comes back, not the key, with "0". UseNpc
// and UseSampleImage compare their columns directly. A change to the lookup here therefore also
// changes whether a bubble counts as used.
std::string TutorialCSVData::DescriptText() const { return LanguageUtility::GetDescription(_descriptText); }
