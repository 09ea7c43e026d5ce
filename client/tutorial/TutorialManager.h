#pragma once

#include "client/tutorial/TutorialSenario.h"
#include "client/tutorial/TutorialTargetObjectInfo.h"

// The tutorials that the tables describe, and what their steps point at. Screens go through TutorialUtility.
namespace TutorialManager {

void Clear();                                                        // before the tables are loaded
void Initialize();                                                   // afterwards
std::shared_ptr<TutorialSenario> GetTutorial(TutorialType tutorial); // none when the tables have none

void AddTargetObject(const TutorialTargetObjectInfo& target); // in the place of an earlier one for the same step
std::optional<TutorialTargetObjectInfo> GetTargetObject(TutorialType tutorial, int phase); // one that is still there
void ClearTargetObjectList();

} // namespace TutorialManager
