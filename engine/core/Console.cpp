#include "engine/core/Console.h"

// Control characters are the first 32 but for line breaks and tabs, 127, and the two bytes of U+0080 to U+009F.
std::string Console::Plain(std::string_view text) {
    std::string plain(text);
    unsigned char before = 0;
    for (char& letter : plain) {
        const auto c = static_cast<unsigned char>(letter);
        const bool isControl = (c < ' ' && c != '\n' && c != '\t') || c == 127 || (before == 0xC2 && c < 0xA0);
        if (isControl) letter = '?';
        before = c;
    }
    return plain;
}
