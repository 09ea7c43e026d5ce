#pragma once

#include <string>

// A letter as the store of the feature keeps it.
struct ExampleMail {
    std::string sender, title, text;
    int den = 0; // comes with it
    bool isRead = false;
};
