#pragma once

#include "engine/core/Describe.h"

// A record that lasts on this device, in a file of its own. Whoever changes it saves it right away.
class BaseLocalData {
public:
    virtual ~BaseLocalData() = default;

    const std::string& SavePath() const { return _savePath; } // below the folder of these files
    virtual const TypeInfo& Type() const = 0;
    virtual void Claer() = 0; // back to the empty state; its owner saves
    virtual void Save();

protected:
    explicit BaseLocalData(const char* fileName) : _savePath(std::string("/") + fileName) {}

private:
    std::string _savePath;
};
