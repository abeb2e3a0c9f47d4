/*
 * Finds the city that a request is about and the function that answers a request code. The table
 * of answers is gathered from the features once, on the first lookup.
 */
#include "server/Call.h"

#include "server/Cities.h"
#include "server/EquipmentStore.h"
#include "server/Friends.h"
#include "server/Heroes.h"
#include "server/Inn.h"
#include "server/Items.h"
#include "server/Lords.h"
#include "server/Mails.h"
#include "server/Marches.h"
#include "server/Market.h"
#include "server/Orders.h"
#include "server/Quests.h"
#include "server/Queues.h"

#include <algorithm>

namespace practice
{

City& Call::city() const
{
    // Asks the layout first, since a request may have none or lack this field.
    const bool namesCity = request.body.layout() && request.body.layout()->find("cityid");
    const auto city = std::ranges::find(lord.cities, namesCity ? request.getInt("cityid") : 0, &City::id);
    // An unknown id also leads to the first city, so a lord must have at least one.
    return city == lord.cities.end() ? lord.cities.front() : *city;
}

Answer findAnswer(int code)
{
    static const Answers answers = []
    {
        Answers all;
        for (const Answers& feature :
             {lordAnswers(), cityAnswers(), orderAnswers(), queueAnswers(), itemAnswers(), marketAnswers(),
              heroAnswers(), innAnswers(), equipmentAnswers(), questAnswers(), friendAnswers(),
              marchAnswers(), mailAnswers()})
        {
            // insert() keeps existing entries: if two features answer the same code, the one
            // listed earlier wins.
            all.insert(feature.begin(), feature.end());
        }
        return all;
    }();
    const auto answer = answers.find(code);
    return answer == answers.end() ? nullptr : answer->second;
}

} // namespace practice
