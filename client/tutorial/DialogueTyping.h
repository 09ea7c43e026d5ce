#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/task/Task.h"

class TextLabel;

// How a line of a story appears: three characters a frame, and coloured words as a whole. Its label reads mark-up.
//
//     _typing = StartTask(DialogueTyping::Type(_dialogueText, DialogueTyping::TextOf(key)));
namespace DialogueTyping {

std::string TextOf(const std::string& languageKey); // with the player's name where it says so
Task<> Type(Ref<TextLabel> label, std::string talk);

} // namespace DialogueTyping
