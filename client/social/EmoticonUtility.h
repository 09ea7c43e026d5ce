#pragma once

// The rules of emoticons.
namespace EmoticonUtility {

void ClearEmoticonBundle(); // releases the packages

} // namespace EmoticonUtility
