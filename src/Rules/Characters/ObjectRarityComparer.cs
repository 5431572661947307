namespace Game.Characters;

/// From common to legendary, which is not the order of their numbers.
public sealed class ObjectRarityComparer : IComparer<ObjectRarity>
{
    public static ObjectRarityComparer Instance { get; } = new();

    public int Compare(ObjectRarity x, ObjectRarity y) => x.CompareToRarity(y);
}
