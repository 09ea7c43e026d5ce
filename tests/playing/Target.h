#pragma once

#include "engine/scene/SceneObject.h"

// What a script means on the screen:
//
//     Close              PopMailBox/Close       an object, by its name or path
//     "Mina"             $mail_title            a text, by its words or by its key
//     $mail_days(3)      MessageBox/$btn_yes    with its values; on or below an object
//     Accept in Friend/"Mina"                   any of these, in the object "Friend" that shows this text
//
// A text that is the same comes before one that only contains the words, and a part of a number doesn't count. Values
// that aren't given may be anything.
class Target {
public:
    explicit Target(std::string_view words);

    bool IsSeen() const { return !Find(Use::Look).empty(); }
    // Much that is touched has no colour of its own. The last in the tree comes first.
    std::vector<Ref<SceneObject>> FindTouchable() const { return Find(Use::Touch); }
    bool IsFree() const;   // a finger reaches it now
    void CheckKey() const; // an error when it names a text that no loaded table has

    static std::vector<std::string> VisibleTexts();

private:
    enum class Use { Look, Touch };

    void ReadOwn(std::string_view words);
    std::vector<Ref<SceneObject>> Find(Use use) const;
    void KeepThoseInRow(std::vector<Ref<SceneObject>>& objects) const;
    std::vector<Ref<SceneObject>> FindTexts() const;
    std::vector<std::string> Pieces() const; // of the text; between two of them may stand anything

    std::string _path;
    std::optional<std::string> _words;
    std::string _key;
    std::vector<std::string> _values;
    std::unique_ptr<Target> _row;
};
