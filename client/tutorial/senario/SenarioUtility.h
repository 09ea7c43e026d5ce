#pragma once

#include "client/tutorial/senario/Senario.h"

// Where the conversations of the story lie: in the package "Senario", or built in.
namespace SenarioUtility {

enum class SenarioType : int { None, LoadOfStar }; // who uses them

// None when there is no such file, or one that can't be read.
std::optional<Senario> GetSenarioData(SenarioType senarioType, bool isDefaultResource, const std::string& fileName);

} // namespace SenarioUtility
