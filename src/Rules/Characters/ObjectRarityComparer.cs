namespace Game.Characters;

/// Sorts rarities from common to legendary, which is not the order of their numbers.
public sealed class ObjectRarityComparer : IComparer<ObjectRarity>
{
    public int Compare(ObjectRarity x, ObjectRarity y) => x.CompareToRarity(y);
}
