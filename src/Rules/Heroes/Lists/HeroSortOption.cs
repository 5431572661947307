using Game.Characters;
using Infrastructure.Localization;

namespace Game.Heroes.Lists;

/// A sort order for characters: the localization key of its name, and the comparison in ascending order.
public sealed record HeroSortOption(string Key, Comparison<ICharacter> Compare)
{
    public static readonly HeroSortOption
        Recents = new("AllHeroes.SortType.Recents", (a, b) => a.RecentTime.CompareTo(b.RecentTime)),
        Rarity = new("General.Rarity", (a, b) => a.Rarity.CompareToRarity(b.Rarity)),
        Power = new("General.Power", (a, b) => a.PrecalculatedPower.CompareTo(b.PrecalculatedPower)),
        Level = new("General.Level", (a, b) => a.Level.CompareTo(b.Level)),
        Rank = new("General.Rank", (a, b) => a.Rank.CompareTo(b.Rank)),
        Name = new("AllHeroes.SortType.Name", (a, b) => string.Compare(a.DisplayName, b.DisplayName, ignoreCase: true, Texts.Language.GetCulture())),
        Class = new("General.Class", (a, b) => ((int)a.ClassId).CompareTo((int)b.ClassId));

    public static IReadOnlyList<HeroSortOption> ForHeroes { get; } = [Recents, Rarity, Power, Level, Rank, Name, Class];
    public static IReadOnlyList<HeroSortOption> ForDragons { get; } = [Rarity, Level, Rank, Name];

    /// The order of heroes who are equal in the selected sort order. Uses the rarity's stored number, in which Common is the highest.
    public static int StandardComparison(ICharacter a, ICharacter b) => Keys(a).CompareTo(Keys(b));

    static (int, int, int, int, int, int) Keys(ICharacter one) => (one.Rank, one.Level, one.AscensionLevel, (int)one.Rarity, one.BaseId, one.SerialId);
}
