/*
 * Distinguishes every, even and odd days; EveryDay is the default.
 */
namespace Game.Missions;

public enum DailyAvailability { EveryDay, EvenDay, OddDay }
