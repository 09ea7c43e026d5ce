#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/CampaignTables.h"
#include "engine/core/Asset.h"

class Sprite;

// The tables and rules of the academy. What isn't in a table is none, or an empty list.
//
// A stage is a path of rounds. `index` is the id of a row, `roundIndex` its place on the path, from 1; an event has
// several rows at one place, of which the player chooses one.
namespace StarAcademyUtility {

using StageRow = TableRow<StarAcademyStageCSVData>;
using RoundRow = TableRow<StarAcademyRoundCSVData>;
using RoundRows = std::vector<RoundRow>;
using BuffRows = std::vector<TableRow<StarAcademyBuffCSVData>>; // a buff has a row for each of its effects

StageRow GetStageTable(int index);
Shared<Sprite> GetStageThumbSprite(int index);
bool IsStageCondition(const StarAcademyStageCSVData& stageTable); // whether the stage is open
std::string GetStageConditionDesc(StarAcademyStageConditionType type, const std::vector<std::string>& values);
void IsClearShowDancer(int stageId); // tells the player which stages this broadcast opens

RoundRows GetAllRoundList(int stageIndex); // the first row of each place
RoundRows GetRoundTableList(int stageIndex, int roundIndex);
RoundRow GetRoundTable(int stageIndex, int roundIndex); // the first one there
RoundRow GetRoundTableByIndex(int stageIndex, int index);
RoundRow GetEventRoundTable(int index); // in any stage
RoundRow GetCurrentRoundTable();        // what the player dances next, or dances now: of an event what he has chosen
bool IsAllClear();                      // no round of the stage that is under way is left

std::vector<TableRow<StarAcademyRoundMissionCSVData>> GetRoundMissionList(int index);
std::string GetRoundMissionDesc(StarAcademyRoundMissionType type, const std::vector<std::string>& values);
std::vector<TableRow<StarAcademyStarMissionCSVData>> GetStarMissionList(int stageIndex);

std::vector<TableRow<StarAcademyDressCodeCSVData>> GetDressCodeList(int dressCodeIndex, GenderType gender);
std::string GetDressCodeBuffDescription(const StarAcademyStageCSVData& stageTable);
bool IsDressing();                          // the player has come from the academy to where he is
bool IsWantedCostume(int64_t costumeIndex); // by the dress code, while he dresses for it

BuffRows GetBuff(int buffIndex);
std::vector<BuffRows> GetBuffList(const std::vector<int>& buffIndexList); // those that the table has
std::string GetBuffDescription(const BuffRows& buff);                     // a line for each effect
Shared<Sprite> GetBuffBgSprite(int buffIndex);
Shared<Sprite> GetBuffBigBgSprite(int buffIndex);
Shared<Sprite> GetBuffIconSprite(int buffIndex);

// The price of the next time, after so many.
TableRow<StarAcademyResetPriceCSVData> GetStageResetPriceTable(int stageIndex, int resetIndex);
TableRow<StarAcademyResetPriceCSVData> GetBuffResetPriceTable(int stageIndex, int resetIndex);

} // namespace StarAcademyUtility
