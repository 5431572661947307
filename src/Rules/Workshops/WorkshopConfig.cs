using Game.Characters;
using Game.Empire.Catalogue;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Workshops;

/// The job levels of the three workshops. The prices are the same in all of them.
[Table(File)]
public sealed class WorkshopConfig
{
    internal const string File = "workshops/workshops.json";

    public JobPrices Prices { get; init; } = new();
    public ForgeLevelsConfigObject Forge { get; init; } = new();

    /// The id of the summon that a recruitment center's job performs, for each job level.
    public IReadOnlyList<int> Recruits { get; init; } = [];
    public IReadOnlyList<int> Eggs { get; init; } = [];

    /// The gold price of a workshop job of the first level, and the factor by which it increases with each level. The prices in wood and iron are shares of
    /// it.
    public sealed record JobPrices
    {
        public int Gold { get; init; }
        public double Growth { get; init; } = 1;
        public double Wood { get; init; }
        public double Iron { get; init; }
        public IReadOnlyList<int> Minutes { get; init; } = [];
    }

    public sealed record ForgeLevelsConfigObject
    {
        public IReadOnlyList<Weighted<int>> PossibleSetIds { get; init; } = [];
        public IReadOnlyList<ForgeLevelConfig> Levels { get; init; } = [];
    }

    /// The artifacts that a job of this level can create. All artifacts of a job belong to one set, whose rarity is selected first.
    public sealed record ForgeLevelConfig
    {
        public int ArtifactCount { get; init; }
        public PerRarityData<int> CategoryProbabilityMap { get; init; } = new();
        public IReadOnlyList<Weighted<int>> RankWeights { get; init; } = [];
        public IReadOnlyList<Weighted<int>> ExtraSubModifierWeights { get; init; } = [];

        public ObjectRarity HighestRarity
            => ObjectRarityExtension.OBJECT_RARITY_ORDER.LastOrDefault(rarity => CategoryProbabilityMap[rarity] > 0, ObjectRarity.Common);
    }

    /// The price and duration of a workshop's job of this level. Null for levels that don't exist.
    public EmpireStructureCosts? CostsOf(int level)
    {
        if (level < 1 || level > Prices.Minutes.Count) return null;
        var gold = Prices.Gold * Math.Pow(Prices.Growth, level - 1);
        return new(RoundToTens(gold), RoundToTens(gold * Prices.Wood), RoundToTens(gold * Prices.Iron), Prices.Minutes[level - 1] * 60);

        static int RoundToTens(double amount) => (int)Math.Round(amount / 10) * 10;
    }
}
