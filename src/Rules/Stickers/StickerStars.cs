/*
 * Converts between star numbers and rarities, which match one to one from 1 for Common to 5 for
 * Legendary.
 */
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Stickers;

/// The stars of stickers, from 1 to 5, and the corresponding rarities.
public static class StickerStars
{
    public const int MIN = 1, MAX = 5, COUNT = MAX;

    public static bool IsValid(int stars) => stars is >= MIN and <= MAX;

    /// <summary>
    /// Accepts any number: 0 gives Common and 6 gives Legendary. Check IsValid first where such
    /// input must be told apart.
    /// </summary>
    public static ObjectRarity ToRarity(int stars) => stars switch
    {
        < 2 => ObjectRarity.Common,
        2 => ObjectRarity.Uncommon,
        3 => ObjectRarity.Rare,
        4 => ObjectRarity.Epic,
        _ => ObjectRarity.Legendary,
    };

    public static int FromRarity(ObjectRarity rarity) => rarity switch
    {
        ObjectRarity.Common => 1,
        ObjectRarity.Uncommon => 2,
        ObjectRarity.Rare => 3,
        ObjectRarity.Epic => 4,
        ObjectRarity.Legendary => 5,
        _ => SwitchCaseUtils.UnhandledEnumValue(rarity, MIN),
    };
}
