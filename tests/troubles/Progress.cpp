/*
 * Turns what the client knows of the player into a map from a subject to a text, and lists the
 * subjects whose texts differ between two such maps. The texts are copies, so one map can be taken
 * before the player's data are loaded again and compared with one taken afterwards. For that,
 * equal states must give equal texts, which is why some helpers sort or leave out what doesn't
 * count.
 */
#include "tests/troubles/Progress.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/events/EventNetData.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/friends/FriendNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/tutorial/TutorialNetData.h"
#include "engine/core/Json.h"
#include "engine/core/Text.h"

namespace {

// Each part is followed by a space, the last one too: Say("asked by", 7) gives "asked by 7 ".
// Texts of several calls can therefore be strung together without running into each other.
template <class... Parts> std::string Say(const Parts&... parts) {
    std::string text;
    ((text += Format("{0} ", parts)), ...);
    return text;
}

std::string Promotion() {
    const DancerGradePromotionNetData& promotion = NetDataManager::DancerGradePromotionNetData();
    // Without a running promotion the list of stages isn't read, so whatever is left in it makes
    // no difference.
    if (!promotion.IsPromotionExecute) return "none";
    // The set sorts the texts of the stages and drops equal ones. The same stages in another order
    // give the same text.
    std::set<std::string> stages;
    for (const auto& stage : promotion.PromotionStageInfoList)
        stages.insert(Say(stage.StageIndex, stage.IsClear, stage.ExpireTime));
    return Text::Join(std::vector(stages.begin(), stages.end()), ", ");
}

std::string Episodes() { // the client also notes seasons of which there is nothing yet
    const Messages::LordOfStarData& progress = NetDataManager::PlayerData().LordOfStarData;
    std::string text = Say(progress.LastId);
    for (const auto& season : progress.Items)
        if (!season.Episodes.empty()) text += Json::Write(season);
    return text;
}

std::string Academy() {
    const StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    constexpr int Rewards = 3;
    // The loop below adds the states of missions 0 to 2 behind these two numbers.
    std::string text = Say(stage.LastRoundIndex(), stage.TotalStarCount());
    for (int i = 0; i < Rewards; ++i) text += Say(static_cast<int>(stage.StarMissionState(i)));
    return text;
}

std::string Tutorials() {
    std::string text;
    // Goes through the declared values of the enum and not through what is complete, so the order
    // of the names is fixed and doesn't depend on when each was finished.
    for (const EnumValue& tutorial : TypeOf<TutorialType>().values)
        if (NetDataManager::Tutorial().IsComplete(static_cast<TutorialType>(tutorial.value)))
            text += Say(tutorial.name);
    return text;
}

std::string Friends() {
    std::string text;
    const FriendNetData& friends = NetDataManager::FriendNetData();
    // Only the keys are written, so news about a friend makes no difference here. The words before
    // those who have asked keep them apart: when a request becomes a friendship, the text changes.
    for (const auto& [user, info] : friends.FrienduserList) text += Say(user);
    for (const auto& [user, info] : friends.FriendResponseList) text += Say("asked by", user);
    return text;
}

} // namespace

Progress::Facts Progress::OfClient() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    return {
        {"name", Say(player.NickName, player.Comment)},
        {"level", Say(player.Level, player.LevelExp, player.DancerGrade, player.Vip)},
        {"training", Json::Write(player.TrainingInfoList)},
        {"show", Say(player.ShowDancerStageId)},
        {"promotion", Promotion()},
        {"episodes", Episodes()},
        {"academy", Academy()},
        {"season pass", Json::Write(NetDataManager::SeasonPassNetData().ProgressSeasonPassInfo)},
        {"events", Json::Write(NetDataManager::EventData().ProgressEventInfo())},
        {"tutorials", Tutorials()},
        {"fam", Say(player.Fam.FamSeq, player.Fam.FamName)},
        {"couple", Say(player.Couple.IsCouple(), player.Couple.CoupleUserSeq(), player.Couple.CoupleGrade())},
        {"friends", Friends()},
    };
}

// Both maps must have the same subjects, as two results of OfClient have. The loop follows the
// believed ones, and at() throws std::out_of_range for a subject that the other map lacks.
std::string Progress::ListDifferences(const Facts& believed, const Facts& known) {
    std::string differences;
    for (const auto& [what, text] : believed)
        if (known.at(what) != text)
            differences += Format("\n{0}: the client says {1}, and the servers {2}", what, text, known.at(what));
    return differences;
}
