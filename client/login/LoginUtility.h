#pragma once

// Signing in with the accounts of others.
namespace LoginUtility {

void Init();

} // namespace LoginUtility
