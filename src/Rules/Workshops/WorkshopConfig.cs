using Game.Characters;
using Game.Empire.Catalogue;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Workshops;

/// The job levels of the three workshops. A level costs the same in each.
[Table(File)]
public sealed class WorkshopConfig
{
    internal const string File = "workshops/workshops.json";

    public JobPrices Prices { get; init; } = new();
    public ForgeLevelsConfigObject Forge { get; init; } = new();

    /// The ids of the summons that jobs are, from the first level on.
    public IReadOnlyList<int> Recruits { get; init; } = [];
    public IReadOnlyList<int> Eggs { get; init; } = [];

    /// The gold of the first level grows from each to the next; wood and iron are shares of it.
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

    /// All artifacts of a craft are of one set. Its rarity is drawn first.
    public sealed record ForgeLevelConfig
    {
        public int ArtifactCount { get; init; }
        public PerRarityData<int> CategoryProbabilityMap { get; init; } = new();
        public IReadOnlyList<Weighted<int>> RankWeights { get; init; } = [];
        public IReadOnlyList<Weighted<int>> ExtraSubModifierWeights { get; init; } = [];

        public ObjectRarity HighestRarity
            => ObjectRarityExtension.OBJECT_RARITY_ORDER.LastOrDefault(rarity => CategoryProbabilityMap[rarity] > 0, ObjectRarity.Common);
    }

    /// None beyond the last level.
    public EmpireStructureCosts? CostsOf(int level)
    {
        if (level < 1 || level > Prices.Minutes.Count) return null;
        var gold = Prices.Gold * Math.Pow(Prices.Growth, level - 1);
        return new(Tens(gold), Tens(gold * Prices.Wood), Tens(gold * Prices.Iron), Prices.Minutes[level - 1] * 60);

        static int Tens(double amount) => (int)Math.Round(amount / 10) * 10;
    }
}
