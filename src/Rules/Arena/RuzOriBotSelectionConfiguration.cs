using Game.Arena.Bots;
using Game.Rewards;
using Game.StaticData.Tables;

namespace Game.Arena;

/// How fast bots progress in both arenas. Each range is a random factor for every hero or artifact.
public sealed record RuzOriBotSelectionConfiguration
{
    public float DailySummonsPerDay { get; init; } = 2;
    public float KingSummonsPerDay { get; init; } = .3f;
    public float ValorSummonsPerDay { get; init; } = .1f;
    public float SupremeSummonsPerDay { get; init; } = .06f;
    public IReadOnlyList<BotGenerationHeroInjectionsConfig> HeroInjections { get; init; } = [];

    public int XpPerHeroPerDay { get; init; } = 10000;
    public FloatRange XpRandomizationRange { get; init; } = Exact;

    /// The experience that an arena bot needs to increase a hero's rank, as a multiple of what the levels of the hero's current rank have cost.
    public float CapLevelXpMultiplierForRankUp { get; init; }
    public int LesserPotionPerHeroPerDay { get; init; } = 8;
    public FloatRange PotionsRandomizationRange { get; init; } = Exact;
    public PerRarityData<float> SkillsPerDay { get; init; } = new();
    public FloatRange SkillLevelRandomizationRange { get; init; } = Exact;

    public int StartingArtifactsCount { get; init; }
    public float NumberOfArtifactsPerDay { get; init; }
    public PerRarityData<IncrementalWeight?> ArtifactSetWeightsPerRarity { get; init; } = new();
    public float ArtifactRankScorePerDay { get; init; }
    public FloatRange ArtifactRankRandomizationRange { get; init; } = Exact;
    public IReadOnlyList<RangedKeyEntry<int>> ArtifactRankScoreToArtifactRank { get; init; } = [];
    public float ArtifactLevelScorePerDay { get; init; }
    public FloatRange ArtifactLevelRandomizationRange { get; init; } = Exact;
    public IReadOnlyList<RangedKeyEntry<int>> ArtifactLevelScoreToArtifactLevel { get; init; } = [];
    public float AccessoryProbabilityPerDay { get; init; }
    public FloatRange AccessoryProbabilityRandomizationRange { get; init; } = Exact;

    public FloatRange EnemyTrophyRandomizationRange { get; init; } = Exact;
    public IReadOnlyList<TrophiesToBotDataConfig> TrophiesToDaysMapping { get; init; } = [];
    public IReadOnlyList<TrophyRatioToScoreDeltas> TrophyToScoreDeltasMapping { get; init; } = [];

    /// A number that is added to the arena scores of player and opponent before their ratio is computed. This ratio determines how much a battle changes the
    /// player's score.
    public int TrophyRatioOffset { get; init; } = 100;

    static FloatRange Exact => new() { Min = 1, Max = 1 };

    public (int DaysPlayed, int PlayerLevel) CalculateBotDataByTrophyCount(int playerTrophyCount)
    {
        if (TrophiesToDaysMapping.FirstOrDefault(row => row.TrophyCountRange.InRange(playerTrophyCount)) is not var (trophies, days, level))
            return (TrophiesToDaysMapping[^1].DaysPlayedRange.Max, TrophiesToDaysMapping[^1].PlayerLevel + 2);
        var share = (playerTrophyCount - trophies.Min) / (float)Math.Max(1, trophies.Max - trophies.Min);
        return (days.Min + (int)(share * (days.Max - days.Min)), level);
    }

    public TrophyRatioToScoreDeltas GetScoreDeltas(int playerScore, int enemyScore)
    {
        var ratio = (enemyScore + TrophyRatioOffset) / (float)(playerScore + TrophyRatioOffset);
        return TrophyToScoreDeltasMapping.FirstOrDefault(row => row.RatioRange.InRange(ratio, minInclusive: true, maxInclusive: false))
            ?? TrophyToScoreDeltasMapping[0];
    }

    public sealed record IncrementalWeight(int Base, float Increment)
    {
        public int OnDay(int day) => (int)MathF.Floor(Increment * day + Base);
    }
}
