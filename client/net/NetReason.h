#pragma once

#include <string>

// Why something didn't come over the network. The layers below say it in English; the player reads it in his language.
namespace NetReason {

// The sentence is the key of its text in Texts/Early/Network.csv. What stands behind a colon or a slash is for whoever
// helps the player, and stays: "The server answered with an error: 503".
std::string Translate(const std::string& errorMsg);

} // namespace NetReason
