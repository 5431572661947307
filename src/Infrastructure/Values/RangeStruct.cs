/*
 * Pairs two values, compared by value; their order isn't checked.
 */
namespace Infrastructure.Values;

public readonly record struct RangeStruct<T>(T min, T max);
