#pragma once

#include <string>

class InputField;
class TextLabel;

// The title and the message that a player writes, the same in every form for mails.
namespace MailTexts {

void Prepare(InputField& title, InputField& message, TextLabel& count);
std::string Title(const std::string& typed); // without what the filter changes
std::string Message(const std::string& typed);
void ShowCount(TextLabel& count, const std::string& message);
bool IsValid(const std::string& title, const std::string& message, bool useErrorMsg);

} // namespace MailTexts
