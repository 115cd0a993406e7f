// What all parsers read from a reply: why it refuses, how many rows it brings, and its fields one after the other:
//
//     FieldReader read{reply.fields, 9};  // from field 9 on
//     read(gCredits, gActionRacNo, FieldReader::Name{gUserName});
//     if (read.yes()) gCoin = read.wide();
#pragma once

#include <algorithm>
#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/text_helpers.h"
#include "net/requests.h"

namespace NetProcessF {

inline int reasonOf(const Reply& refusal) {
    return PubF::ArrayInt(refusal.fields, 0);
}

// The number of rows that a reply announces in this field, but no more than really begin after the field.
inline int rowsAnnounced(const PubF::Fields& fields, int countField, int fieldsInRow) {
    const int behind = std::max(int(fields.size()) - countField - 1, 0);
    return std::clamp(PubF::ArrayInt(fields, countField), 0, (behind + fieldsInRow - 1) / fieldsInRow);
}

struct FieldReader {
    struct Name {  // sent in the UTF-8 hex form
        std::string& text;
    };

    const PubF::Fields& fields;
    int at = 0;

    bool atEnd() const { return at >= std::ssize(fields); }
    void skip() { ++at; }

    int whole() { return PubF::ArrayInt(fields, at++); }
    std::int64_t wide() { return PubF::ArrayInt64(fields, at++); }
    double number() { return PubF::ArrayNum(fields, at++); }
    std::string text() { return PubF::ArrayStr(fields, at++); }
    std::string name() { return PubF::ArrayStr(fields, at++, true); }
    bool yes() { return text() == "Y"; }
    std::string date() { return PubF::dateIn(whole()); }  // sent as seconds from now

    void read(int& value) { value = whole(); }
    void read(std::int64_t& value) { value = wide(); }
    void read(float& value) { value = static_cast<float>(number()); }
    void read(double& value) { value = number(); }
    void read(std::string& value) { value = text(); }
    void read(Name value) { value.text = name(); }
    void read(auto& value) { value = wide(); }  // a number of a type of ours, such as Coins
    void operator()(auto&&... values) { (read(values), ...); }
};

}  // namespace NetProcessF
