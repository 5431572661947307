/*
 * Holds the number of potions of each size as an immutable value. Adding returns a new triplet, so
 * a caller must keep the result, as TrainingCosts does when it builds up its potion price.
 */
using Game.Rewards.Items;

namespace Game.Heroes.Training;

public readonly record struct PotionsTriplet(int lesser, int greater, int superior)
{
    /// <summary>
    /// Superior is also the answer for an empty triplet, since nothing is left to test. (0, 3, 1)
    /// gives Greater.
    /// </summary>
    public PotionType MinimumNonZeroType => lesser > 0 ? PotionType.Lesser : greater > 0 ? PotionType.Greater : PotionType.Superior;

    public int AmountOf(PotionType potionType) => potionType switch
    {
        PotionType.Lesser => lesser,
        PotionType.Greater => greater,
        PotionType.Superior => superior,
        _ => throw new ArgumentOutOfRangeException(nameof(potionType)),
    };

    public PotionsTriplet Add(PotionType potionType, int amount) => Add(potionType switch
    {
        PotionType.Lesser => new(amount, 0, 0),
        PotionType.Greater => new(0, amount, 0),
        PotionType.Superior => new(0, 0, amount),
        _ => throw new ArgumentOutOfRangeException(nameof(potionType)),
    });

    public PotionsTriplet Add(PotionsTriplet other) => new(lesser + other.lesser, greater + other.greater, superior + other.superior);

    /// <summary>
    /// Compares size by size and doesn't convert between sizes: of (5, 0, 0) and (0, 1, 0), neither
    /// is greater than or equal to the other.
    /// </summary>
    public bool IsGreaterOrEqualTo(PotionsTriplet other) => lesser >= other.lesser && greater >= other.greater && superior >= other.superior;
}
