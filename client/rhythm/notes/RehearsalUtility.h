#pragma once

// How far the player is with the two lessons of the practice dance.
namespace RehearsalUtility {

inline bool IsFirstNote = true;           // no row has been shown yet
inline bool IsRehearsalNotePass = false;  // the arrows were right
inline bool IsRehearsalJudgement = false; // the judge key was pressed

inline void Restart() {
    IsFirstNote = true;
    IsRehearsalNotePass = IsRehearsalJudgement = false;
}
inline bool IsJudgementPending() { return IsRehearsalNotePass && !IsRehearsalJudgement; }

} // namespace RehearsalUtility
