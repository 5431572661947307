namespace Game.Characters;

/// From common to legendary, which is not the order of their numbers.
public sealed class ObjectRarityComparer : IComparer<ObjectRarity>
{
    public int Compare(ObjectRarity x, ObjectRarity y) => x.CompareToRarity(y);
}
