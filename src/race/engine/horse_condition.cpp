/*
 * Grades a horse by races run against its career span, the first fifth counting as developing; age
 * can then raise the grade but never lower it.
 */
#include "race/engine/horse_condition.h"

#include "frame/text_helpers.h"

namespace PubF {

int CheckHorseStatus(int races, std::string_view period, int age, int useFood) {
    const double career = Val(Right(period, 2));
    const int status = races <= career / 5 ? 1 : races <= career ? 2 : 3;
    const int maturity = ValInt(Left(period, 1));
    if (useFood != 0 || status == 3 || maturity < 1 || maturity > 3) return status;
    if (age > 6 + maturity) return 3;
    return age > 2 + maturity ? 2 : status;
}

}  // namespace PubF
