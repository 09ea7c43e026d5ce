/*
 * Writes log lines to stderr, each built whole before one write, with the time, the kind and the
 * plain text.
 */
#include "client/base/CommonDebug.h"

#include "engine/core/Console.h"

static void Write(std::string_view kind, std::string_view text) {
    std::string line = Format("[{0}]{1}{2}\n", DateTime::Now(), kind, Console::Plain(text));
    std::fputs(line.c_str(), stderr);
}

void CommonDebug::Log(std::string_view text) { Write("", text); }
void CommonDebug::LogWarning(std::string_view text) { Write("warning: ", text); }
