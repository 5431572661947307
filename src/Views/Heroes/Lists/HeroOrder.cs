/*
 * Defines the orders in which characters can be sorted, each with a name key, a number to compare
 * and a text for the cell.
 */
using Game.Characters;
using Infrastructure.Formatting;

namespace Game.Heroes.Lists;

/// A way to sort characters: the key of its name, and the number that counts.
public sealed record HeroOrder(string Key, Func<ICharacter, int> Value)
{
    public static readonly HeroOrder Power = new("General.Power", character => character.PrecalculatedPower)
    {
        Display = character => character.PrecalculatedPower.ToGameString(),
    };

    public static readonly HeroOrder Rarity = new("General.Rarity", character => character.Rarity.RarityIndex());

    /// <summary>
    /// Must stay below Power and Rarity: static initializers run from top to bottom, so they would
    /// still be null here otherwise.
    /// </summary>
    public static IReadOnlyList<HeroOrder> All { get; } =
        [Power, Rarity, new("General.Level", character => character.Level), new("General.Rank", character => character.Rank)];

    /// What stands under a cell.
    public Func<ICharacter, string> Display { get; init; } = character => character.BaseData.LocalizedName;

    /// <summary>
    /// Ascending. Tuples compare from left to right, so at equal values rank 3 comes before rank 4,
    /// and the serial id decides last.
    /// </summary>
    public int Compare(ICharacter a, ICharacter b) => Keys(a).CompareTo(Keys(b));

    (int, int, int, int, int, int, int) Keys(ICharacter one) => (Value(one), one.Rank, one.Level, one.AscensionLevel, (int)one.Rarity, one.BaseId, one.SerialId);
}
