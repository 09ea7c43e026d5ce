#pragma once

// Thrown in any part of a task, it ends the whole task as Stop does, and is no error. It is no std::exception, so that
// nobody takes it for one.
struct TaskCancelled {};
