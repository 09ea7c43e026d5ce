#pragma once

#include "client/base/CommonBehaviour.h"

// Opens the practice dance without a login, at any tempo.
class PracticeDance : public CommonBehaviour {
    COMPONENT(PracticeDance, CommonBehaviour)
public:
    inline static std::string musicFileName; // of a song that is faster to load; none: the real one

protected:
    void Start() override;

private:
    void LoadTables() const;

    int _bpm = 110;
};
