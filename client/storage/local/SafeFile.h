#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

// A file that the player can't do without. Its copy lies beside it, and counts when the file itself is missing, damaged
// or can't be read.
class SafeFile {
public:
    enum class Readers { Everybody, Owner };
    explicit SafeFile(const std::string& path, Readers readers = Readers::Everybody);

    // The first of both that is whole; the other one is made like it. None when neither is, but an error when one can't
    // be read: it may be whole next time.
    std::optional<std::string> Read(const std::function<bool(const std::string& bytes)>& isWhole) const;
    // After an error the old bytes count. So they do for the rest of the run when Read has raised one.
    void Write(std::string_view bytes) const;
    // Neither of both is whole. They move to that folder: somebody may still get something out of them.
    void MoveTo(const std::string& folder) const;

private:
    void WriteTo(const std::string& path, std::string_view bytes) const;

    std::array<std::string, 2> _paths; // the file and its copy
    Readers _readers;
};
