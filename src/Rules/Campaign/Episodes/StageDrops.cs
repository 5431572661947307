using System.Text.Json;
using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;

namespace Game.Campaign.Episodes;

/// The rewards of a stage. Both the battles and the lists of places where a hero can be found read them from here, so they can't differ.
sealed class StageDrops(EpisodeConfig episode, int stage, SagaDifficulty difficulty)
{
    const int FIRST_VICTORY_DIAMONDS = 5, COMMON_WEIGHT = 3;

    /// The first campaign stages, by episode and number, that give artifacts, heroes and runes. In earlier stages, players can't use these rewards yet.
    static readonly (int Episode, int Stage) firstWithArtifacts = (1, 4), firstWithHeroes = (1, 8), firstWithRunes = (2, 1);
    static readonly string[] runes = ["melee", "ranged", "tank", "support"];

    /// The weights for artifacts with 0, 1, 2 and more extra sub-stats.
    static readonly int[] hammers = [70, 20, 7, 2, 1];

    Weighted<int>[] Heroes => IsFrom(firstWithHeroes)
        ? [.. episode.Drops.Select(hero => new Weighted<int> { Value = hero.id, Weight = hero.charValue == ObjectRarity.Common ? COMMON_WEIGHT : 1 })]
        : [];

    /// The heroes that can be won on this stage. On the Normal difficulty, they include the hero who joins the player after the first victory.
    public StageCharacterRewards CharacterRewards =>
        new([.. Heroes.Select(hero => hero.Value)], difficulty == SagaDifficulty.Normal && episode.PlanOf(stage).Recruit is { } recruit ? [recruit.id] : []);

    public StageRewardsConfiguration Configuration => new()
    {
        RewardBundles = [.. Bundles()],
        XpReward = Strength.Xp,
        GoldReward = Strength.Gold,
        FirstTimeOnlyRewards = [new(RewardType.diamond, FIRST_VICTORY_DIAMONDS)],
        CharacterRewardMutationData = Heroes,
        ArtifactRewardMutationData = HasArtifacts
            ? ArtifactRewardMutationData.Of([new() { Value = episode.Set!.Id, Weight = 1 }], Artifact.minRank, [Artifact.artifactType], hammers)
            : null,
    };

    /// The artifact that can be won on this stage. Its type depends on the stage, its rank on the difficulty.
    public StageArtifactData Artifact => !HasArtifacts ? new(ArtifactType.RandomArtifact, 0, 0) : new(
        ArtifactTypeExtensions.AllValidArtifactValues[(stage - 1) % ArtifactTypeExtensions.AllValidArtifactValues.Count],
        1 + (int)difficulty, 2 + (int)difficulty);

    bool HasArtifacts => episode.Set != null && IsFrom(firstWithArtifacts);

    StageBalance Strength => new(episode.Episode, stage, difficulty);

    IEnumerable<RewardBundleWithDrawAmount> Bundles()
    {
        yield return new($"campaign-{JsonNamingPolicy.KebabCaseLower.ConvertName($"{difficulty}")}", 1);
        if (HasArtifacts) yield return new("campaign-artifacts", 1);
        if (Heroes.Length > 0) yield return new("campaign-heroes", 1);
        if (IsFrom(firstWithRunes)) yield return new($"campaign-runes-{runes[(stage - 1) % runes.Length]}", 1 + (int)difficulty);
    }

    bool IsFrom((int Episode, int Stage) first) => difficulty > SagaDifficulty.Normal || (episode.Episode, stage).CompareTo(first) >= 0;
}
