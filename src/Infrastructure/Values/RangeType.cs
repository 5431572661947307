/*
 * Pairs two whole-number bounds, whose order isn't checked.
 */
namespace Infrastructure.Values;

public readonly record struct RangeType(int LowerBound, int UpperBound)
{
    public static readonly RangeType ONE = new(1, 1);
}
