#pragma once

#include "protocol/Enums.h"

// What a bar brought a team that dances against another one.
struct TeamMadiResult {
    ::Judgement Judgement{}; // Miss or anything else, where a bar has no grade
    int XPerfect = 0;        // how often Perfect followed on Perfect
    int64_t Score = 0;       // of this bar
    int TotalPoint = 0;
    LordOfStarFeverState FeverState{};
    int FeverPoint = 0;

    bool IsMiss() const { return Judgement == ::Judgement::Miss; }
};

// What the servers of a campaign tell of a bar: they judge the player's team, and play the other one.
struct CampaignMadi {
    int Madi = 0; // which showed the row; of falling notes, that of the report
    int SkillIndex = 0, MotionIndex = 0;
    TeamMadiResult Player, Npc;
    PveMissionState MissionState{};
    bool IsNpcOnly = false;     // the player's team has sat it out
    bool HasFinishNote = false; // of falling notes
};
