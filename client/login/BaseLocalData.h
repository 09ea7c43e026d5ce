#pragma once

// A record that lasts on this device.
class BaseLocalData {
public:
    virtual ~BaseLocalData() = default;
    virtual void Save();
};
