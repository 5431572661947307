namespace Game.Characters;

/// How rare a character, an artifact, an item or a reward is. The numbers are stored and don't tell the order.
public enum ObjectRarity { Uncommon, Rare, Epic, Legendary, Common }

public static class ObjectRarityExtension
{
    public static readonly IReadOnlyList<ObjectRarity> OBJECT_RARITY_ORDER =
        [ObjectRarity.Common, ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary];

    /// The rarities of dragons, the lowest first. Dragons are never common.
    public static readonly IReadOnlyList<ObjectRarity> DRAGONS_OBJECT_RARITY_ORDER = [.. OBJECT_RARITY_ORDER.Skip(1)];

    public static readonly IComparer<ObjectRarity> COMPARER = new ObjectRarityComparer();

    public static int RarityIndex(this ObjectRarity rarity) => rarity switch
    {
        ObjectRarity.Common => 0,
        >= ObjectRarity.Uncommon and <= ObjectRarity.Legendary => (int)rarity + 1,
        _ => throw new ArgumentOutOfRangeException(nameof(rarity), rarity, null),
    };

    public static int CompareToRarity(this ObjectRarity a, ObjectRarity b) => a.RarityIndex().CompareTo(b.RarityIndex());
    public static bool IsRarer(this ObjectRarity a, ObjectRarity b) => a.CompareToRarity(b) > 0;
    public static bool IsRarerOrEqual(this ObjectRarity a, ObjectRarity b) => a.CompareToRarity(b) >= 0;
    public static bool IsLessRare(this ObjectRarity a, ObjectRarity b) => a.CompareToRarity(b) < 0;
    public static bool IsLessRareOrEqual(this ObjectRarity a, ObjectRarity b) => a.CompareToRarity(b) <= 0;

    /// The rarity that is this many steps higher, or lower if negative. Never below the lowest rarity or above `max`.
    public static ObjectRarity Add(this ObjectRarity rarity, int amount, ObjectRarity max = ObjectRarity.Legendary) =>
        OBJECT_RARITY_ORDER[Math.Clamp(rarity.RarityIndex() + amount, 0, max.RarityIndex())];
}
