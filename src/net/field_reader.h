// Reads the fields of a reply into variables, one after the other:
//
//     FieldReader read{reply.fields, 9};  // from field 9 on
//     read(gCredits, gActionRacNo, FieldReader::Name{gUserName});
#pragma once

#include <cstdint>
#include <string>

#include "frame/text_helpers.h"

namespace NetProcessF {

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
