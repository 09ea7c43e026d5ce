#pragma once

#include "protocol/Enums.h"

// The languages that this build offers.
namespace SupportLanguageInfo {

const std::vector<LanguageType>& SupportLanguageTypeList(); // as the options show them
LanguageType DefaultLanguageType();                         // where the phone's own language isn't offered
LanguageType TableLanguageType(); // names the folder of those data tables that differ by language
void Init(LanguageTargetType languageTargetType);

} // namespace SupportLanguageInfo
