#include "engine/core/Errors.h"

#include <gtest/gtest.h>

// An exception that ends a callback is only reported by the game. In a test it is a failure, unless the test expects it
// and listens itself.
class UnexpectedErrors : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        Errors::SetListener([](const std::string& message) { ADD_FAILURE() << "reported: " << message; });
    }
};

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    testing::UnitTest::GetInstance()->listeners().Append(new UnexpectedErrors);
    return RUN_ALL_TESTS();
}
