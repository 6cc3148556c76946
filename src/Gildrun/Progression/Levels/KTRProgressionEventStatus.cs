/*
 * Names an event's phases; storage keys contain the first three names.
 */
namespace Gildrun.Progression;

public enum KTRProgressionEventStatus { Upcoming = 0, Active = 1, Ending = 2, Inactive = 3 }
