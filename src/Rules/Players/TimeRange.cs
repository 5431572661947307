/*
 * Pairs a start and an end timestamp in a mutable struct that is compared by value.
 */
namespace Game.Players;

public record struct TimeRange(long startTimestamp, long endTimestamp);
