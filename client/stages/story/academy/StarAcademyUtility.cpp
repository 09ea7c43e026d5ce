#include "client/stages/story/academy/StarAcademyUtility.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "protocol/LordOfStarDataExtensions.h"

using namespace StarAcademyUtility;
using enum StarAcademyStageConditionType;

static std::string ValueAt(const std::vector<std::string>& values, size_t index) {
    return index < values.size() ? values[index] : std::string();
}

static int NumberAt(const std::vector<std::string>& values, size_t index) {
    return std::atoi(ValueAt(values, index).c_str());
}

static Shared<Sprite> GetSprite(const std::string& name) {
    return ResourceLoad::Load<Sprite>("Scene/StarAcademy/" + name);
}

// ---- Stages

StageRow StarAcademyUtility::GetStageTable(int index) {
    return CSVDataManager::STARACADEMY_STAGE.First([=](const auto& row) { return row.Index == index; });
}

Shared<Sprite> StarAcademyUtility::GetStageThumbSprite(int index) {
    StageRow stage = GetStageTable(index);
    return stage ? GetSprite(stage->StageThumbName) : nullptr;
}

static int GetPlayedEpisode() { // or one that he has begun just now
    using namespace LordOfStarDataExtensions;
    return std::max(GetHighestEpisode(NetDataManager::PlayerData().LordOfStarData),
                    GetEpisode(NetDataManager::LordOfStarNetData().LordOfStarIndex));
}

bool StarAcademyUtility::IsStageCondition(const StarAcademyStageCSVData& stageTable) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    int value = NumberAt(stageTable.ConditionValueArray, 0);
    switch (stageTable.ConditionType) {
    case OverShowDancerStage: return player.ShowDancerStageId >= value;
    case OverLoadOfStarStage: return GetPlayedEpisode() > value;
    case OverUserDancerGrade: return player.DancerGrade >= value;
    case OverUserLevel: return player.Level >= value;
    default: return false;
    }
}

std::string StarAcademyUtility::GetStageConditionDesc(StarAcademyStageConditionType type,
                                                      const std::vector<std::string>& values) {
    auto content = [&](std::string_view key) {
        return LanguageUtility::GetDescription(key) + " " + ValueAt(values, 0);
    };
    using LanguageUtility::GetDescriptionFormat;
    switch (type) {
    case OverShowPuzzleStage:
        return GetDescriptionFormat("staracademy_play_condition_01", content("contents_showpuzzle"));
    case OverShowDancerStage:
        return GetDescriptionFormat("staracademy_play_condition_01", content("contents_showdancer"));
    case OverLoadOfStarStage:
        return GetDescriptionFormat("staracademy_play_condition_02", content("contents_lordofstar"));
    case OverUserDancerGrade:
        return GetDescriptionFormat("staracademy_play_condition_03",
                                    DancerGradeUtility::GetGradeName(NumberAt(values, 0)));
    case OverUserLevel: return GetDescriptionFormat("staracademy_play_condition_04", ValueAt(values, 0));
    default: return {};
    }
}

void StarAcademyUtility::IsClearShowDancer(int stageId) {
    for (StageRow stage : CSVDataManager::STARACADEMY_STAGE)
        if (stage->ConditionType == OverShowDancerStage && NumberAt(stage->ConditionValueArray, 0) == stageId)
            SnackMessageUtility::SetSnackMessage(
                LanguageUtility::GetDescriptionFormat("staracademy_stage_open", stage->StageName()));
}

// ---- Rounds

RoundRows StarAcademyUtility::GetAllRoundList(int stageIndex) {
    RoundRows rounds =
        CSVDataManager::STARACADEMY_ROUND.Where([=](const auto& row) { return row.StarAcademyIndex == stageIndex; });
    auto isSamePlace = [](const RoundRow& a, const RoundRow& b) { return a->RoundIndex == b->RoundIndex; };
    rounds.erase(std::unique(rounds.begin(), rounds.end(), isSamePlace), rounds.end());
    return rounds;
}

RoundRows StarAcademyUtility::GetRoundTableList(int stageIndex, int roundIndex) {
    return CSVDataManager::STARACADEMY_ROUND.Where(
        [=](const auto& row) { return row.StarAcademyIndex == stageIndex && row.RoundIndex == roundIndex; });
}

RoundRow StarAcademyUtility::GetRoundTable(int stageIndex, int roundIndex) {
    return CSVDataManager::STARACADEMY_ROUND.First(
        [=](const auto& row) { return row.StarAcademyIndex == stageIndex && row.RoundIndex == roundIndex; });
}

RoundRow StarAcademyUtility::GetRoundTableByIndex(int stageIndex, int index) {
    return CSVDataManager::STARACADEMY_ROUND.First(
        [=](const auto& row) { return row.StarAcademyIndex == stageIndex && row.Index == index; });
}

RoundRow StarAcademyUtility::GetEventRoundTable(int index) {
    return CSVDataManager::STARACADEMY_ROUND.First([=](const auto& row) { return row.Index == index; });
}

RoundRow StarAcademyUtility::GetCurrentRoundTable() {
    const StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    RoundRow round = GetRoundTable(stage.CurrStageIndex(), stage.CurrRoundIndex());
    bool isEvent = round && round->RoundType == StarAcademyRoundType::Event;
    return isEvent ? GetEventRoundTable(stage.SelectEventRoundIndex) : round;
}

bool StarAcademyUtility::IsAllClear() {
    const StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    const RoundRows rounds = GetAllRoundList(stage.CurrStageIndex());
    return !rounds.empty() && stage.CurrRoundIndex() > rounds.back()->RoundIndex;
}

// ---- Missions

std::vector<TableRow<StarAcademyRoundMissionCSVData>> StarAcademyUtility::GetRoundMissionList(int index) {
    return CSVDataManager::STARACADEMY_ROUNDMISSION.Where([=](const auto& row) { return row.RoundIndex == index; });
}

std::string StarAcademyUtility::GetRoundMissionDesc(StarAcademyRoundMissionType type,
                                                    const std::vector<std::string>& values) {
    using LanguageUtility::GetDescription, LanguageUtility::GetDescriptionFormat;
    using enum StarAcademyRoundMissionType;
    std::string first = ValueAt(values, 0), second = ValueAt(values, 1);
    switch (type) {
    case Victory: return GetDescription("staracademy_round_target_01");
    case OverScore: return GetDescriptionFormat("staracademy_round_target_02", NumberAt(values, 0));
    case OverRank: return GetDescriptionFormat("staracademy_round_target_03", first);
    case OverScoreGap: return GetDescriptionFormat("staracademy_round_target_04", NumberAt(values, 0));
    case NoCostumeBuff: return GetDescription("staracademy_round_target_05");
    case OverJudgementCount: return GetDescriptionFormat("staracademy_round_target_06", first, second);
    case UnderJudgementCount: return GetDescriptionFormat("staracademy_round_target_07", first, second);
    case UnderXPerfectCount: return GetDescriptionFormat("staracademy_round_target_08", first);
    case FinishJudgementCount: return GetDescriptionFormat("staracademy_round_target_09", first, second);
    case NoFinishJudgement: return GetDescription("staracademy_round_target_10");
    default: return {};
    }
}

std::vector<TableRow<StarAcademyStarMissionCSVData>> StarAcademyUtility::GetStarMissionList(int stageIndex) {
    return CSVDataManager::STARACADEMY_STARMISSION.Where([=](const auto& row) { return row.StageIndex == stageIndex; });
}

// ---- Dress code and buffs

std::vector<TableRow<StarAcademyDressCodeCSVData>> StarAcademyUtility::GetDressCodeList(int dressCodeIndex,
                                                                                        GenderType gender) {
    return CSVDataManager::STARACADEMY_DRESSCODE.Where(
        [=](const auto& row) { return row.DressCodeIndex == dressCodeIndex && row.GenderType == gender; });
}

std::string StarAcademyUtility::GetDressCodeBuffDescription(const StarAcademyStageCSVData& stageTable) {
    const std::vector<int>& buffs = stageTable.DressCodeBuffIds;
    return buffs.empty() ? std::string() : GetBuffDescription(GetBuff(buffs.front()));
}

bool StarAcademyUtility::IsDressing() { return GameManager::SceneCtr().PrevGeneralScene() == SceneType::StarAcademy; }

bool StarAcademyUtility::IsWantedCostume(int64_t costumeIndex) {
    StageRow stage = GetStageTable(NetDataManager::StarAcademyNetData().StageInfo.CurrStageIndex());
    if (!stage || !IsDressing()) return false;
    return std::ranges::any_of(GetDressCodeList(stage->DressCodeId, NetDataManager::PlayerData().Gender),
                               [=](const auto& row) { return row->CostumeIndex == costumeIndex; });
}

BuffRows StarAcademyUtility::GetBuff(int buffIndex) {
    return CSVDataManager::STARACADEMY_BUFF.Where([=](const auto& row) { return row.BuffIndex == buffIndex; });
}

std::vector<BuffRows> StarAcademyUtility::GetBuffList(const std::vector<int>& buffIndexList) {
    std::vector<BuffRows> buffs;
    for (int buffIndex : buffIndexList)
        if (BuffRows buff = GetBuff(buffIndex); !buff.empty()) buffs.push_back(buff);
    return buffs;
}

std::string StarAcademyUtility::GetBuffDescription(const BuffRows& buff) {
    std::string text;
    for (const TableRow<StarAcademyBuffCSVData>& row : buff)
        text += (text.empty() ? "" : "\n") + row->BuffDescription();
    return text;
}

static Shared<Sprite> GetBuffSprite(int buffIndex, std::string StarAcademyBuffCSVData::* name) {
    BuffRows buff = GetBuff(buffIndex);
    return buff.empty() ? nullptr : GetSprite(*buff.front().*name);
}
Shared<Sprite> StarAcademyUtility::GetBuffBgSprite(int buffIndex) {
    return GetBuffSprite(buffIndex, &StarAcademyBuffCSVData::BuffBgName);
}
Shared<Sprite> StarAcademyUtility::GetBuffBigBgSprite(int buffIndex) {
    return GetBuffSprite(buffIndex, &StarAcademyBuffCSVData::BuffBigBgName);
}
Shared<Sprite> StarAcademyUtility::GetBuffIconSprite(int buffIndex) {
    return GetBuffSprite(buffIndex, &StarAcademyBuffCSVData::BuffIconName);
}

// ---- Prices

static TableRow<StarAcademyResetPriceCSVData> GetPriceTable(int stageIndex, int resetIndex,
                                                            std::vector<int> StarAcademyStageCSVData::* prices) {
    StageRow stage = GetStageTable(stageIndex);
    if (!stage || resetIndex < 0 || resetIndex >= std::ssize(*stage.*prices)) return {};
    int price = (*stage.*prices)[resetIndex];
    return CSVDataManager::STARACADEMY_RESETPRICE.First([=](const auto& row) { return row.Index == price; });
}
TableRow<StarAcademyResetPriceCSVData> StarAcademyUtility::GetStageResetPriceTable(int stageIndex, int resetIndex) {
    return GetPriceTable(stageIndex, resetIndex, &StarAcademyStageCSVData::StageResetPriceIndexArray);
}
TableRow<StarAcademyResetPriceCSVData> StarAcademyUtility::GetBuffResetPriceTable(int stageIndex, int resetIndex) {
    return GetPriceTable(stageIndex, resetIndex, &StarAcademyStageCSVData::BuffResetPriceIndexArray);
}
