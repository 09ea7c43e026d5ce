#pragma once

#include "client/login/BaseLocalData.h"

// Which profile pictures lie on this device. Changes are collected and saved now and then.
class ProfileCachingData : public BaseLocalData {
public:
    bool IsUpdateProfile() const { return isUpdateProfile; }

private:
    bool isUpdateProfile = false; // there are unsaved changes
};
