#pragma once

class SceneBase;

// What a scene greets the player with when a dance has raised his grade, or opened a promotion:
//
//     RemoveAllSequencePopUp();
//     GradeNews::Queue(*this);
//     co_await StartSequencePopUp();
namespace GradeNews {

void Queue(SceneBase& scene);

} // namespace GradeNews
