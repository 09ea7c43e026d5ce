#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Reads the fields of a text like "3|17|see you | later" one after the other:
//
//     int position = 0;
//     uint8_t kind = SpanUtility::ReadByte(text, '|', position);
//     SpanUtility::Skip(text, '|', position);
//     std::string message = SpanUtility::ReadStringAll(text, position);
//
// Blanks around a number don't count. A field that is no such number raises std::invalid_argument.
namespace SpanUtility {

// Up to the next separator, and the position goes behind that. The last field leaves the position where it is; at the
// end of the text the field is empty, and the position goes beyond the end.
std::string_view ReadSplitData(std::string_view text, char separator, int& position);
uint8_t ReadByte(std::string_view text, char separator, int& position);
int ReadInt(std::string_view text, char separator, int& position);
int64_t ReadLong(std::string_view text, char separator, int& position);
std::string ReadString(std::string_view text, char separator, int& position);
void Skip(std::string_view text, char separator, int& position); // to the end when no separator follows

// All the rest, with its separators. A position beyond the end raises std::out_of_range.
std::string_view ReadSplitDataAll(std::string_view text, int position);
uint8_t ReadByteAll(std::string_view text, int position);
int ReadIntAll(std::string_view text, int position);
std::string ReadStringAll(std::string_view text, int position);

} // namespace SpanUtility
