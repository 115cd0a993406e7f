// What all parsers read from a reply: why it refuses, how many rows it brings, and its fields one after the other:
//
//     FieldReader read{reply.fields, 9};  // from field 9 on
//     read(gCredits, gActionRacNo, FieldReader::Name{gUserName});
#pragma once

#include <algorithm>
#include <cstdint>
#include <string>

#include "frame/text_helpers.h"
#include "net/requests.h"

namespace NetProcessF {

inline int reasonOf(const Reply& refusal) {
    return PubF::ArrayInt(refusal.fields, 0);
}

// The number of rows that a reply announces in this field, held to those that begin behind it.
inline int rowsAnnounced(const PubF::Fields& fields, int countField, int fieldsInRow) {
    const int behind = std::max(int(fields.size()) - countField - 1, 0);
    return std::clamp(PubF::ArrayInt(fields, countField), 0, (behind + fieldsInRow - 1) / fieldsInRow);
}

struct FieldReader {
    struct Name {  // travels in the UTF-8 hex form
        std::string& text;
    };

    const PubF::Fields& fields;
    int at = 0;

    void read(int& value) { value = PubF::ArrayInt(fields, at++); }
    void read(std::int64_t& value) { value = PubF::ArrayInt64(fields, at++); }
    void read(float& value) { value = static_cast<float>(PubF::ArrayNum(fields, at++)); }
    void read(double& value) { value = PubF::ArrayNum(fields, at++); }
    void read(std::string& value) { value = PubF::ArrayStr(fields, at++); }
    void read(Name name) { name.text = PubF::ArrayStr(fields, at++, true); }
    void operator()(auto&&... values) { (read(values), ...); }
};

}  // namespace NetProcessF
