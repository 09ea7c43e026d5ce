#pragma once

#include "client/rhythm/notes/SkillInfo.h"
#include "engine/core/Asset.h"

class Sprite;

// What one shown key looks like.
enum class NoteState : int { Default, Succ, Fail, OtherUser };

struct NoteInfoResourceInfo {
    RECORD(NoteInfoResourceInfo)
    NoteKey Key{};
    Shared<Sprite> DefaultSprite, SuccSprite, FailSprite;
    Shared<Sprite> OtherSprite; // the partner's
};

// The pictures of the arrows.
class DanceBattleNoteResource : public Asset {
public:
    RECORD(DanceBattleNoteResource)
    Shared<Sprite> GetNoteSprite(NoteType noteType, NoteKey key, NoteState state) const; // none when there is none

private:
    std::vector<NoteInfoResourceInfo> _defaultNoteList, _finishNoteList, _chanceNoteList;
};
