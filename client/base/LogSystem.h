#pragma once

#include "engine/core/Format.h"

#include <cstdio>

// Spare: no screen uses it yet.
// A text file for developers, one line a call, each with the time. The game as players have it writes none.
class LogSystem {
public:
    static LogSystem& Instance();
    LogSystem() = default;
    LogSystem(const std::string& fileName, const std::string& fullPath) { Begin(fileName, fullPath); }
    ~LogSystem() { End(); }
    LogSystem(const LogSystem&) = delete;
    LogSystem& operator=(const LogSystem&) = delete;

    // Replaces the file. Without a path it lies in "Log" of the data folder. False, and a line on the console, when it
    // can't.
    bool Begin(const std::string& fileName, const std::string& fullPath = {});
    void End();
    bool IsOpen() const { return _output; }
    void Log(std::string_view message); // into "Log.txt" when none is open
    template <class... T> void Log(std::string_view pattern, const T&... values) { Log(Format(pattern, values...)); }

private:
    std::FILE* _output = nullptr;
};

// The logs of the system and of one phone, by its serial number.
namespace CommonLog {

const std::string& SN();
void SetSN(std::string serialNumber); // opens that phone's log; empty closes it
void Close();

} // namespace CommonLog
