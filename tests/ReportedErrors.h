#pragma once

#include "engine/core/Errors.h"

// What the game says on the console from now on. Without one of these every report fails the test.
//
//     ReportedErrors reported;
//     …
//     EXPECT_TRUE(reported.Mention("can't read"));
class ReportedErrors {
public:
    ReportedErrors() {
        Errors::SetListener([text = _text](const std::string& message) { *text += message + "\n"; });
    }
    bool Mention(std::string_view words) const { return _text->find(words) != std::string::npos; }

private:
    std::shared_ptr<std::string> _text = std::make_shared<std::string>();
};
