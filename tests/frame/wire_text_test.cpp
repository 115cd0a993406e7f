// How texts are encoded for the servers and for saved files, and the random numbers that this needs.
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "frame/random.h"
#include "frame/scramble.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"

using namespace PubF;

namespace {
const std::string mark = "\x1d";
}

TEST(Utf8Hex, CarriesAnyText) {
    // The number in front is the index of the last byte, one less than the byte count: é has the
    // two bytes C3 A9 and gets 1. The hex digits and the mark 1D follow. Plain ASCII such as Tom,
    // and the empty text, go out unchanged.
    const std::pair<const char*, const char*> cases[] = {
        {"é", "1 C3A9\x1d"}, {"中", "2 E4B8AD\x1d"}, {"🐎", "3 F09F908E\x1d"}, {"Tom", "Tom"}, {"", ""}};
    for (const auto& [text, form] : cases) {
        EXPECT_EQ(gStrToUTF8(text), form);
        EXPECT_EQ(gUTF8ToStr(form), text);
    }
    EXPECT_EQ(gUTF8ToStr("1 C3A9\x1d"), "é");
    EXPECT_EQ(gGDArr[0], "1");
    EXPECT_EQ(gUTF8ToStr("0 41"), "0 41");
    EXPECT_EQ(gGDArr[1], "C3A9\x1d");
}

TEST(Utf8Hex, SurvivesDamage) {
    EXPECT_EQ(gUTF8ToStr(mark), std::string(1, '\0'));
    EXPECT_EQ(gUTF8ToStr("-1 41" + mark), "");
    EXPECT_EQ(gUTF8ToStr("-9 41" + mark), "");
    EXPECT_EQ(gUTF8ToStr("1 c3a9" + mark), "\x03\x09");
    EXPECT_EQ(gUTF8ToStr("2 41" + mark), std::string("A\0\0", 3));
    // The count is limited, so that a damaged one cannot ask for a huge text: four bytes come out
    // for each of these, and those without hex digits are 0.
    for (const char* count : {"999999", "2000000000", "9223372036854775807"})
        EXPECT_EQ(gUTF8ToStr(count + (" 41" + mark)), std::string("A\0\0\0", 4));
    EXPECT_EQ(gUTF8ToStr("0 FF" + mark), "\uFFFD");
    EXPECT_EQ(gHexToInt("7"), 119);
    EXPECT_EQ(gHexToInt(""), 0);
    EXPECT_EQ(gHexToInt("FE"), 254);
    EXPECT_EQ(gIntToHex(10), "0A");
    EXPECT_EQ(gIntToHex(256), "00");
    EXPECT_EQ(gIntToHex(-1), "00");
}

TEST(Random, DrawsFromTheSeedText) {
    gRndSeed = "1230" + std::string(96, '5');
    const std::string first = gRndSeed;
    // A draw reads the first three characters as thousandths and then moves the first one to the
    // end: 123 gives 0.123, then 230 gives 0.230. After 2 + 98 draws the 100 characters are back
    // in their first order.
    EXPECT_FLOAT_EQ(Rnd(), 0.123f);
    EXPECT_FLOAT_EQ(Rnd(), 0.230f);
    for (int i = 0; i < 98; ++i) Rnd();
    EXPECT_EQ(gRndSeed, first);

    gRndSeed = std::string(100, '0');
    // Draws from a seed text are kept between 0.001 and 0.999, also when its three characters read
    // as a number outside: 9e9 is far too large and -12 is negative.
    EXPECT_FLOAT_EQ(Rnd(), 0.001f);
    gRndSeed = "9e9" + std::string(97, '0');
    EXPECT_FLOAT_EQ(Rnd(), 0.999f);
    gRndSeed = "-12" + std::string(97, '0');
    EXPECT_FLOAT_EQ(Rnd(), 0.001f);

    gRndSeed = std::string(99, '0');
    Rnd();
    EXPECT_EQ(gRndSeed, std::string(99, '0'));
    gRndSeed.clear();
    for (int i = 0; i < 2000; ++i) {
        const float draw = Rnd();
        EXPECT_TRUE(draw >= 0 && draw < 1);
        const auto noise = RndShortStrNo().size();
        EXPECT_TRUE(noise >= 2 && noise <= 4);
        const auto key = RndStrNo().size();
        EXPECT_TRUE(key >= 3 && key <= 19);
    }
    EXPECT_EQ(RndSeed().size(), 100u);
    EXPECT_EQ(RndSeed().find_first_not_of("0123456789"), std::string::npos);
}

TEST(Scramble, TextComesBackUnchangedWithEveryKey) {
    std::string plain = "\r";
    for (char code = 28; code < 127; ++code) plain += code;
    plain += plain + '\r';
    for (int key = 0; key < 1000; key += 7) {
        // Adding 1000 and cutting off the first digit pads the key to three digits: 7 becomes 1007
        // and then 007. These digits are what the first draw reads.
        gRndSeed = std::to_string(1000 + key).substr(1) + std::string(97, '9');
        EXPECT_EQ(DecodeStr(EncodeStr(plain)), plain);
    }
    gRndSeed = "1234" + std::string(96, '5');
    EXPECT_EQ(EncodeStr(""), "");
    EXPECT_EQ(gRndSeed.substr(0, 2), "34");  // an empty text uses up two random numbers, too
    EXPECT_EQ(DecodeStr(EncodeStr("\n")), "m");
}

TEST(Scramble, RefusesDamagedText) {
    std::string good = EncodeStr("0123456789");
    EXPECT_EQ(DecodeStr(good), "0123456789");
    ++good[4];
    EXPECT_EQ(DecodeStr(good), "");
    for (const char* text : {"", "M q011", "X q01113301", "M q01113300", "M q01113361", "M q01113001", "M q00113301",
                             "M q51113301", "M 01113301", "M q01113901", "M ~~~~~~~~~~"})
        EXPECT_EQ(DecodeStr(text), "") << text;
    // The key texts are numbered from 1 to 50 and have 66 characters; the numbers just outside
    // give an empty text.
    EXPECT_EQ(getEncodeRndNo(0), "");
    EXPECT_EQ(getEncodeRndNo(51), "");
    EXPECT_EQ(getEncodeRndNo(50).size(), 66u);
}

TEST(Scramble, TakesTheKeyTextsFromTheSettings) {
    const std::string folder = testing::TempDir();
    {
        std::ofstream keys(folder + "/keys.txt");
        for (int i = 0; i < 50; ++i) keys << std::string(66, i == 0 ? '0' : 'x') << '\n';
        std::ofstream(folder + "/settings.txt") << "# both sides\nkey_texts = " << folder << "/keys.txt\n";
    }
    // The settings are read only when the program starts, so the test starts itself again with them.
    if (!std::getenv("KESTROVA_SETTINGS")) {
        // The child inherits the variable, so it skips this block and runs the checks below, while
        // the parent only looks at its exit code.
        setenv("KESTROVA_SETTINGS", (folder + "/settings.txt").c_str(), 1);
        // The link is resolved here because the shell that runs the command would take /proc/self
        // for a process of its own.
        const std::string self = std::filesystem::read_symlink("/proc/self/exe").string();
        const std::string test = " --gtest_filter=Scramble.TakesTheKeyTextsFromTheSettings";
        EXPECT_EQ(std::system(("\"" + self + '"' + test + " > /dev/null").c_str()), 0);
        return;
    }
    gRndSeed = std::string(100, '0');
    EXPECT_EQ(EncodeStr("A"), "M q01113301");
    EXPECT_EQ(DecodeStr("M q01113301"), "A");
}
