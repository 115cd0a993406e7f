/*
 * Checks the helpers that cut texts, convert numbers, split field lists and sort row numbers.
 * Positions in a text count from 1 and in UTF-16 units, not in bytes, so a Chinese character is
 * one and an emoji two. Input that is out of range or unreadable gives an empty text, 0 or a
 * clamped number instead of an error. A field in a list has to be ended by its separator.
 */
#include "frame/text_helpers.h"

#include <gtest/gtest.h>

using namespace PubF;

TEST(TextHelpers, CutTexts) {
    EXPECT_EQ(Len(""), 0);
    EXPECT_EQ(Left("abc", 5), "abc");
    EXPECT_EQ(Left("abc", 0), "");
    EXPECT_EQ(Left("abc", -1), "");
    EXPECT_EQ(Right("abc", 2), "bc");
    EXPECT_EQ(Right("abc", 9), "abc");
    // A length beyond the end is cut to what is there, but a start at 0, as below, gives nothing
    // at all.
    EXPECT_EQ(Mid("abcdef", 5, 10), "ef");
    EXPECT_EQ(Mid("abc", 4, 1), "");
    EXPECT_EQ(Mid("abc", 0, 2), "");
    EXPECT_EQ(Mid("a long text of plain letters", 20, 5), "n let");

    EXPECT_EQ(inStr("abc", "a"), 1);
    EXPECT_EQ(inStr("abc", "c"), 3);
    EXPECT_EQ(inStr("abc", "x"), -1);
    EXPECT_EQ(inStr("", "x"), -1);
    // Looking for an empty text counts as not found.
    EXPECT_EQ(inStr("abc", ""), -1);

    EXPECT_EQ(getRight("abc", ","), "abc");
    // When the separator is missing, a single character leaves the text whole, but one of three
    // characters costs the first letter.
    EXPECT_EQ(getRight("abc", "xyz"), "bc");
    EXPECT_EQ(getRight("abc", ""), "abc");
    EXPECT_EQ(getRight("a,b,c", ","), "b,c");
    // getLeft returns nothing when the separator is missing, where getRight returns the text.
    EXPECT_EQ(getLeft("abc", ","), "");
    EXPECT_EQ(getLeft("a,b,c", ","), "a");

    EXPECT_EQ(ReplaceStr("abc", 2, "X"), "aXc");
    EXPECT_EQ(ReplaceStr("abc", 1, "X"), "Xbc");
    // One position past the end appends, and position 0 puts the new text in front without
    // replacing a letter.
    EXPECT_EQ(ReplaceStr("abc", 4, "X"), "abcX");
    EXPECT_EQ(ReplaceStr("abc", 0, "X"), "Xabc");
}

TEST(TextHelpers, CountUnitsAndKeepCharactersWhole) {
    const std::string name = "沙田Ab馬場";
    EXPECT_EQ(Len(name), 6);
    EXPECT_EQ(Left(name, 3), "沙田A");
    EXPECT_EQ(Mid(name, 5, 1), "馬");
    EXPECT_EQ(Right(name, 1), "場");
    EXPECT_EQ(inStr(name, "馬"), 5);

    const std::string emoji = "a🐎b";  // the horse counts as two characters
    EXPECT_EQ(Len(emoji), 4);
    std::string joined;
    // Reading unit by unit must give the horse exactly once, although two positions point at it.
    for (int i = 1; i <= Len(emoji); ++i) joined += Mid(emoji, i, 1);
    EXPECT_EQ(joined, emoji);
    // At i = 2 the cut falls inside the horse. It has to go whole to one side, neither lost nor
    // doubled.
    for (int i = 0; i <= Len(emoji); ++i) EXPECT_EQ(Left(emoji, i) + Right(emoji, Len(emoji) - i), emoji) << i;

    EXPECT_EQ(Chr(0x99AC), "馬");
    EXPECT_EQ(Asc("馬x"), 0x99AC);
    EXPECT_EQ(Asc(""), 0);
    EXPECT_EQ(Chr(-1), "");
    // The sum of the character codes, 97 + 98.
    EXPECT_EQ(StrToAsc("ab"), 195);
    // A byte that cannot occur gives one replacement character, and so does a character that
    // breaks off after two of its three bytes.
    EXPECT_EQ(validText("a\xff\xe9\xa6z"), "a\uFFFD\uFFFDz");
    EXPECT_EQ(validText("\xed\xa0\x80"), "\uFFFD\uFFFD\uFFFD");  // a lone surrogate
}

TEST(TextHelpers, ReadNumbers) {
    // Spaces around the number and commas between its digits are skipped, but anything else that
    // does not belong makes the whole text 0. In the last case -1000.5 times 0.1 is -100.05.
    const std::pair<const char*, double> cases[] = {
        {" 12.5 ", 12.5}, {"1,234", 1234}, {"12a", 0}, {"", 0},       {"-7", -7},
        {"+7", 7},        {".5", 0.5},     {"5.", 5},  {"1e3", 1000}, {"1E+2", 100},
        {"5e", 0},        {"nan", 0},      {"inf", 0}, {"0x10", 0},   {"1e999", 0},
        {"--1", 0},       {",5", 0},       {"1 2", 0}, {".", 0},      {"-1,000.5e-1", -100.05}};
    for (const auto& [text, value] : cases) EXPECT_DOUBLE_EQ(Val(text), value) << text;
    // A double would round this to an even number, so whole numbers must be read without one.
    EXPECT_EQ(ValInt64("9007199254740993"), 9007199254740993);
    EXPECT_EQ(ValInt64("99999999999999999999"), INT64_MAX);
    // The fraction is cut off towards zero, while Int below rounds down.
    EXPECT_EQ(ValInt64("-2.9"), -2);
    EXPECT_EQ(ValInt64("1.5e3"), 1500);
    EXPECT_EQ(ValInt64("1e300"), INT64_MAX);
    EXPECT_EQ(ValInt("5000000000"), INT32_MAX);
    EXPECT_EQ(ValInt("abc"), 0);
}

TEST(TextHelpers, WriteNumbers) {
    EXPECT_EQ(CStr(3.0f), "3");
    EXPECT_EQ(CStr(0.5), "0.5");
    EXPECT_EQ(CStr(1234567.0f), "1234567");
    // A float is written with seven digits at most, so eight digits before the point need an
    // exponent and the last ones are rounded.
    EXPECT_EQ(CStr(12345678.0f), "1.234568E+07");
    EXPECT_EQ(CStr(0.00001f), "1E-05");
    EXPECT_EQ(CStr(-0.0), "0");
    EXPECT_EQ(CStr(0.1), "0.1");
    EXPECT_EQ(CStr(INT64_MIN), "-9223372036854775808");
    // A zero is sent as an empty field.
    EXPECT_EQ(NumToSend(0.0), "");
    EXPECT_EQ(NumToSend(0), "");
    EXPECT_EQ(NumToSend(5), "5");

    // A half goes to the even neighbour, so 2.5 becomes 2 and 3.5 becomes 4.
    EXPECT_EQ(Round(2.5f, 0), 2);
    EXPECT_EQ(Round(3.5f, 0), 4);
    EXPECT_EQ(Round(-2.5f, 0), -2);
    EXPECT_EQ(Round(-3.5f, 0), -4);
    EXPECT_FLOAT_EQ(Round(1.26f, 1), 1.3f);
    EXPECT_EQ(Int(2.7), 2);
    EXPECT_EQ(Int(-2.5), -3);
    EXPECT_EQ(Int(-0.5), -1);
    // A float has 24 bits for its digits, so 2^24 + 1 has already become 2^24.
    EXPECT_EQ(Int((1 << 24) + 1), 1 << 24);
}

TEST(TextHelpers, SplitFieldLists) {
    EXPECT_EQ(getData2("a\x1f"
                       "b\x1f",
                       "\x1f"),
              (Fields{"a", "b"}));
    // The "b" has no separator after it and is dropped.
    EXPECT_EQ(getData2("a\x1f"
                       "b",
                       "\x1f"),
              Fields{"a"});
    EXPECT_EQ(getData2("\x1f\x1f", "\x1f"), (Fields{"", ""}));
    EXPECT_EQ(getData2("\x1fx\x1f", "\x1f"), (Fields{"", "x"}));
    EXPECT_TRUE(getData2("", "\x1f").empty());
    EXPECT_EQ(getData("a,b,c", ","), (std::array<std::string, 2>{"a", "b,c"}));
    // Without a separator both halves are empty, and the text does not end up in the first.
    EXPECT_EQ(getData("abc", ","), (std::array<std::string, 2>{}));
    EXPECT_EQ(fieldList(5, "x", 0.5f),
              "5\x1fx\x1f"
              "0.5\x1f");

    const Fields record{"7", "x", "1 C3A9\x1d"};
    EXPECT_EQ(ArrayNum(record, 0), 7);
    EXPECT_EQ(ArrayNum(record, 3), 0);
    EXPECT_EQ(ArrayNum(record, -1), 0);
    EXPECT_EQ(ArrayStr(record, 3), "");
    // With true the field is decoded: C3A9 are the UTF-8 bytes of é.
    EXPECT_EQ(ArrayStr(record, 2, true), "é");
}

TEST(TextHelpers, SortRowNumbers) {
    std::vector<int> rows;
    // Element 0 of the input is not a row. The last argument is 1 for ascending and 2 for
    // descending order, and equal rows keep their order in both.
    EXPECT_EQ(SortArray(Fields{"", "5", "3", "5", "1"}, rows, false, 1), (std::vector<int>{0, 4, 2, 1, 3, 0}));
    EXPECT_EQ(SortArray(std::vector<float>{0, 5, 3, 5, 1}, rows, 2), (std::vector<int>{0, 1, 3, 2, 4, 0}));
    // Capitals do not come first here: apple, in row 3, leads.
    EXPECT_EQ(SortArray(Fields{"", "banana", "Cherry", "apple"}, rows, true, 1)[1], 3);
    // Even without rows, element 1 can be read and says that there is none.
    EXPECT_EQ(SortArray(Fields{""}, rows, false, 1)[1], 0);
    // Here positions count from 0, and -1 means absent.
    EXPECT_EQ(InArray(std::vector<int>{4, 5}, 4.0), 0);
    EXPECT_EQ(InArray(Fields{"a"}, "b"), -1);
}
