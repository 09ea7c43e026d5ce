/*
 * Finds the picture of an arrow in two steps: the note type chooses a list, then the key and the
 * state choose the sprite in it.
 */
#include "client/rhythm/notes/DanceBattleNoteResource.h"

#include "engine/content/Content.h"
#include "engine/render/Sprite.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(NoteInfoResourceInfo, Key, DefaultSprite, SuccSprite, FailSprite, OtherSprite)
DESCRIBE_ASSET(DanceBattleNoteResource, _defaultNoteList, _finishNoteList, _chanceNoteList)

Shared<Sprite> DanceBattleNoteResource::GetNoteSprite(NoteType noteType, NoteKey key, NoteState state) const {
    // Types other than Finish and Chance share the default list.
    const auto& list = noteType == NoteType::Finish   ? _finishNoteList
                       : noteType == NoteType::Chance ? _chanceNoteList
                                                      : _defaultNoteList;
    auto info = std::ranges::find(list, key, &NoteInfoResourceInfo::Key);
    // A key missing from the chosen list gives null; the default list is not tried instead. Of
    // entries with the same key, the first counts.
    if (info == list.end()) return nullptr;
    switch (state) {
    case NoteState::Default: return info->DefaultSprite;
    case NoteState::Succ: return info->SuccSprite;
    case NoteState::Fail: return info->FailSprite;
    case NoteState::OtherUser: return info->OtherSprite;
    default: return nullptr;
    }
}
