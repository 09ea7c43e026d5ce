/*
 * Writes timed lines to text files. One shared log opens itself at its first message, while a
 * second log in this file follows the serial number and is opened and closed by SetSN. Close ends
 * both.
 */
#include "client/base/LogSystem.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"

#include <filesystem>

LogSystem& LogSystem::Instance() {
    static LogSystem instance;
    return instance;
}

bool LogSystem::Begin(const std::string& fileName, const std::string& fullPath) {
    // The old file is closed first, so after a failure no log is open.
    End();
    try {
        std::string folder = fullPath.empty() ? Files::DataFolder() + "/Log" : fullPath;
        std::filesystem::create_directories(folder);
        // Mode "w" empties an existing file of that name.
        _output = std::fopen(Files::Join(folder, fileName).c_str(), "w");
        if (!_output) throw std::system_error(errno, std::generic_category(), fileName);
    } catch (const std::exception&) {
        Errors::Report(std::current_exception(), "[Error] CreateFile Fail");
    }
    return IsOpen();
}

void LogSystem::End() {
    // The pointer is cleared along with closing, so a second End, as from the destructor, does
    // nothing.
    if (_output) std::fclose(std::exchange(_output, nullptr));
}

void LogSystem::Log(std::string_view message) {
    // If the file can't be opened the message is dropped, and the next one tries again.
    if (!IsOpen() && !Begin("Log.txt")) return;
    DateTime now = DateTime::Now();
    std::string line = Format("[{0}/{1}/{2} {3}:{4}:{5}.{6}] {7}\n", now.Day(), now.Month(), now.Year(), now.Hour(),
                              now.Minute(), now.Second(), now.Millisecond(), message);
    std::fwrite(line.data(), 1, line.size(), _output);
    std::fflush(_output); // the last line before a crash is the one that counts
}

static std::string serialNumber;
static LogSystem userLog;

const std::string& CommonLog::SN() { return serialNumber; }

void CommonLog::SetSN(std::string sn) {
    serialNumber = std::move(sn);
    userLog.End();
    if (!serialNumber.empty()) userLog.Begin("KVL_log_(" + serialNumber + ").txt");
}

void CommonLog::Close() {
    userLog.End();
    LogSystem::Instance().End();
}
