#pragma once

#include "client/app/scenes/SceneType.h"
#include "client/tutorial/TutorialManager.h"

class Sprite;

// How a screen takes part in a tutorial: it names what the steps point at, and then asks for its steps.
//
//     void PopTraining::Open() {
//         OpenPop();
//         TutorialUtility::AddTargetObject({TutorialType::Training, SkillBtn, …});
//         TutorialUtility::CheckTutorialStart(TutorialType::Training, {PopTraining, SkillBtn});
//     }
//
// Nothing happens when that tutorial is done.
namespace TutorialUtility {

// The training that the tutorial asks for.
struct TrainingSkillInfo {
    SharedDefine_Skill::SkillType Skill;
    int Level;
};
constexpr TrainingSkillInfo TRAINING_SKILL_INFO{SharedDefine_Skill::SkillType::Bad, 1};

bool HasTutorial(TutorialType tutorial, bool checkPlay = false); // it isn't done or, with `checkPlay`, is being played
bool CheckTutorialStart(TutorialType tutorial);                  // from its first step
bool CheckTutorialStart(TutorialType tutorial, const std::vector<uint8_t>& phases);
template <class PhaseType> bool CheckTutorialStart(TutorialType tutorial, std::initializer_list<PhaseType> phases) {
    std::vector<uint8_t> numbers;
    for (PhaseType phase : phases) numbers.push_back(static_cast<uint8_t>(phase));
    return CheckTutorialStart(tutorial, numbers);
}
bool PlayTutorialType(TutorialType tutorial); // unless it is done, also while it is being played
bool PlayTutorialScene(SceneType scene);      // the lobby leads a new player through his tutorials

// Tells the server, unless it knows. When it can't be told, a step that waits for that gives up.
void RequestTutorialComplete(TutorialType tutorial);

template <class T> std::shared_ptr<T> GetTutorial(TutorialType tutorial) {
    return std::dynamic_pointer_cast<T>(TutorialManager::GetTutorial(tutorial));
}
void AddTargetObject(const TutorialTargetObjectInfo& target);
void ClearTargetObjectLIst();

std::vector<TutorialType> GetNewPlayerTutorialList();
std::vector<TableRow<TutorialCSVData>> GetTutorialGroupList(TutorialType tutorial);
TableRow<TutorialCSVData> GetTutorialTableData(TutorialType tutorial, int phase);
Shared<Sprite> GetSprite_Luna();                             // who explains the game
std::string GetDialogueText(const std::string& languageKey); // with the player's name where it says so
Shared<Sprite> GetSprite_NpcImage(const TutorialCSVData& row);
Shared<Sprite> GetSprite_SampleImage(const TutorialCSVData& row); // in the player's language

} // namespace TutorialUtility
