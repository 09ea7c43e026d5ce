#pragma once

#include <curl/curl.h>

#include <string>

// What HTTP calls and connections share of libcurl. Only their .cpp files include this.
namespace Curl {

// For an address of http or https, which may lead on to these two only. Certificates are checked in the standard way.
CURL* NewHandle(const std::string& url);

// What happened and what to do, for the player.
std::string Message(CURLcode error);

// At the end of the program, before libcurl and what it uses end.
void AtExit(void (*call)());

// For every thread that sends: a connection that breaks is an error there, not the end of the program.
void IgnoreBrokenPipes();

} // namespace Curl
