#pragma once

#include "engine/core/Asset.h"

#include <vector>

// Keeps the models, pictures and sounds that the game has read. It forgets them on each way to the lobby, and who comes
// back there a hundred times would spend a third of his time with reading them.
class AssetHolder {
public:
    ~AssetHolder();
    void Hold(); // those that were read since the last time

private:
    std::vector<std::string> _read;
    std::vector<Shared<Asset>> _held;
};
