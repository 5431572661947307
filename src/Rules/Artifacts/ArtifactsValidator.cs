/*
 * Compares the content tables about artifacts and glyphs with each other and reports
 * contradictions as text, without changing anything. Mistakes is the entry: it makes the short
 * checks itself and passes single entries to Set, Stats, Advice and Mutation, iterators that yield
 * nothing for a correct entry. FindSet resolves the set numbers in rewards, advice and draws.
 * AllMutations supplies the random rewards, both for checking the draws and for finding out
 * whether a campaign set can be won.
 */
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Artifacts;

/// Checks the content about artifacts: sets, stats, recommendations and rewards.
sealed class ArtifactsValidator(
    IGameStaticDataContainer content, ArtifactSetsIndex index, ArtifactCreationDataObject creation, ArtifactRecommendationData recommendations,
    EnemiesArtifactCreationData enemies, GlyphsConfig glyphs, ChestDefinitions chests,
    ContentValueCollection<PlayerReward> rewards, ContentValueCollection<ArtifactRewardMutationData> mutations) : IContentValidator
{
    /// <summary>
    /// Counted without repetitions. Equals GameConsts.Artifacts.UNIQUE_SUB_MODIFIERS_MAX_COUNT, so
    /// keep the two in step.
    /// </summary>
    const int FEWEST_KINDS = 4;

    /// The definitions of all random artifact rewards. Those of guild boss chests are left out, since their artifact sets are only known for a specific boss.
    IEnumerable<ArtifactRewardMutationData> AllMutations => mutations.Select(mutation => mutation.Value)
        .Except(chests.chests.Where(chest => chest.type == ChanceRewardType.GuildBoss)
            .Select(chest => chest.artifactRewardMutationData).OfType<ArtifactRewardMutationData>())
        .Concat(content.Campaign.Stages.Values.SelectMany(stage => stage.PerDifficultyRewardsConfiguration)
            .Select(prizes => prizes.Value.ArtifactRewardMutationData).OfType<ArtifactRewardMutationData>());

    /// <summary>
    /// The collection expression builds the whole list during the call, and an empty result means
    /// that no check objected. Three sets with the same number give one message, since CountBy
    /// groups them. In the reward check, the second half can rely on FindSet, because the first
    /// half has already caught an unknown set. Dragons are exempt from recommendations and enemy
    /// artifacts. Messages from Mutation don't name their reward, so the Distinct after it merges
    /// equal ones.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. content.ArtifactSets.CountBy(set => set.Id).Where(id => id.Key < 1 || id.Value > 1)
            .Select(id => $"artifacts/sets.json: no single set has the number {id.Key}"),
        .. content.ArtifactSets.SelectMany(Set),
        .. rewards.Where(reward => reward.Value.IsAnvilReward && !index.anvilSetsWhitelist.Any(set => set.Rarity == reward.Value.AnvilRarity))
            .Select(reward => $"{reward.Place}: anvils make no set that is {reward.Value.AnvilRarity}"),
        .. rewards.Where(reward => reward.Value.IsArtifactReward && FindSet(reward.Value.itemId) is not { } set || reward.Value.IsArtifactReward
                && reward.Value.ArtifactType != ArtifactType.RandomArtifact && reward.Value.ArtifactType.GetSetType() != FindSet(reward.Value.itemId)!.SetType)
            .Select(reward => $"{reward.Place}: there is no such artifact"),
        .. creation.dataPerArtifactType.SelectMany(type => Stats(type.Key, type.Value ?? new())),
        .. recommendations.recommendations.Where(role => role.Key != CharacterRole.Dragon).SelectMany(role => Advice(role.Key, role.Value)),
        .. Enum.GetValues<CharacterRole>().Where(role => role != CharacterRole.Dragon && enemies.SubModifiers[role]?[ArtifactType.Weapon] is not [_, ..])
            .Select(role => $"artifacts/enemy-artifacts.json: nothing for {role}"),
        .. ArtifactModifierExtensions.AllValidValues.Where(CanRoundToZero)
            .Select(modifier => $"players/economy.json: with this subModifierRandomFactor a roll of {modifier} can be 0"),
        .. AllMutations.Distinct().SelectMany(Mutation).Distinct(),
        .. GlyphTypeExtensions.AllValidGlyphTypes.Where(type => !DoesRise(type)).Select(type => $"artifacts/glyphs.json: a better {type} must give more"),
    ];

    /// <summary>
    /// Null for an unknown number. If several sets share a number the first one wins, and Mistakes
    /// reports the duplicate.
    /// </summary>
    ArtifactSetData? FindSet(int id) => content.ArtifactSets.FirstOrDefault(set => set.Id == id);

    IEnumerable<string> Set(ArtifactSetData set)
    {
        var place = $"artifacts/sets.json: {set.Name}";
        // Accessories without a group follow the opposite rule to other sets: their piece count
        // must be 0 and their bonus must not be an artifact status. Other sets need at least one
        // piece and a bonus of type Artifact.
        var isPlain = set is { SetType: ArtifactSetType.Accessories, HasGroup: false };
        if (isPlain ? set.PieceCount != 0 || set.BonusStatus.IsArtifactStatus : set.PieceCount < 1 || set.BonusStatus.Type != StatusType.Artifact)
            yield return $"{place}: its bonus must be an artifact status, and for some of its pieces";
        if (set.SetType == ArtifactSetType.Artifacts && set.BonusStatus.DisplayName != set.Name) yield return $"{place}: the bonus must have its name";
        if (set.SetType == ArtifactSetType.Artifacts && set.Roles.Count == 0) yield return $"{place}: is meant for nobody";
        // Sets from guild boss chests don't count as found here, because AllMutations leaves those
        // chests out. The property is evaluated anew for each campaign set.
        if (set.Origin == ArtifactSetOrigin.Campaign && !AllMutations.Any(mutation => mutation.possibleSetIds.Any(id => id.Value == set.Id)))
            yield return $"{place}: is found nowhere";
    }

    static IEnumerable<string> Stats(ArtifactType type, ArtifactCreationData data)
    {
        if (data.possiblePrimaryModifiers.Count == 0) yield return $"artifacts/creation.json: {type} has no main stat";
        // Repeated entries count once: a list of attack, attack, health and defense has three
        // kinds and is reported.
        if (data.possibleSubModifiers.Distinct().Count() < FEWEST_KINDS)
            yield return $"artifacts/creation.json: {type} needs {FEWEST_KINDS} kinds of sub-stats";
        // Both lists go through the same test. A modifier fails if it isn't a valid value, or if
        // it multiplies a stat that IsBaseStatPercentageType accepts. One that stands in both
        // lists is reported twice.
        foreach (var modifier in data.possiblePrimaryModifiers.Concat(data.possibleSubModifiers))
            if (!ArtifactModifierExtensions.AllValidValues.Contains(modifier)
                || modifier.ToCharacterModifierOperationType() == CharacterModifier.ModifyOperationType.Multiply
                    && GameConsts.AbilityDesc.Modifiers.IsBaseStatPercentageType(modifier.ToCharacterModifierType()))
                yield return $"artifacts/creation.json: {type} can't have {modifier}";
    }

    IEnumerable<string> Advice(CharacterRole role, PerArtifactTypeData<ArtifactRecommendation>? recommendation)
    {
        foreach (var (type, (setId, stat)) in recommendation ?? new())
        {
            var place = $"artifacts/recommendations.json: {role}, {type}";
            // Comparing with true also catches an unknown set, for which the lookup gives null.
            // Accessories skip this check.
            if (type.IsOfSetType(ArtifactSetType.Artifacts) && FindSet(setId)?.Roles.Contains(role) != true)
                yield return $"{place}: its set isn't meant for them";
            // Compares the kind of stat but not whether it is added or multiplied. An artifact
            // type without creation data gives null, which counts as a mistake too.
            if (creation.dataPerArtifactType[type]?.possiblePrimaryModifiers
                .Any(modifier => modifier.ToCharacterModifierType() == stat.ToModifierType()) != true)
                yield return $"{place}: {stat} is no main stat there";
        }
    }

    /// Checks the definition of one random artifact reward, and returns a message for each mistake. The artifact types are required, since previews and
    /// probabilities would otherwise be empty.
    IEnumerable<string> Mutation(ArtifactRewardMutationData mutation)
    {
        // Extra sub-stats are optional, so an empty list of them is accepted, but a filled one
        // needs weight like the others.
        if (mutation.IsEmpty || mutation.possibleTypes.Count == 0 || HasNoWeight(mutation.possibleSetIds)
            || HasNoWeight(mutation.possibleRanks) || HasNoWeight(mutation.possibleTypes)
            || mutation.possibleExtraSubModifiers.Count > 0 && HasNoWeight(mutation.possibleExtraSubModifiers))
            yield return "a draw of artifacts needs sets, ranks and types with weights";
        // A set must suit each possible type, as any type may be drawn with it. A draw that mixes
        // types of artifacts and accessories therefore fails for whichever set it lists.
        foreach (var set in mutation.possibleSetIds)
            if (FindSet(set.Value) is not { } known || mutation.possibleTypes.Any(type => !type.Value.IsOfSetType(known.SetType)))
                yield return $"a draw of artifacts: the set {set.Value} has no such pieces";
    }

    /// <summary>
    /// An empty list sums to 0 and so has no weight. Single entries may weigh 0 as long as the sum
    /// is positive.
    /// </summary>
    static bool HasNoWeight<T>(IReadOnlyList<Weighted<T>> entries) => entries.Sum(entry => entry.Weight) <= 0;

    /// <summary>
    /// Tests the lowest roll for the first entry of the table. With a value of 1 and a factor of
    /// 0.5 it is 0.5, which MathF.Round takes to the even number 0, so it is reported; with a
    /// factor of 0.4 it is 0.6, which becomes 1 and passes. Multiplying modifiers are left out.
    /// </summary>
    bool CanRoundToZero(ArtifactModifier modifier) => modifier.ToCharacterModifierOperationType() == CharacterModifier.ModifyOperationType.Add
        && MathF.Round(ArtifactStatTables.SubPerRank[modifier][0] * (1 - content.GameEconomyDataObject.artifactsData.subModifierRandomFactor)) < 1;

    bool DoesRise(GlyphType type)
    {
        var ranges = Enumerable.Range(GlyphsConfig.MIN_RANK, GlyphsConfig.RANK_COUNT).Select(rank => glyphs.GetValueRange(type, rank)).ToArray();
        // Pairs each rank with the next one and compares their upper ends. Ranges of 1 to 3 and 1
        // to 4 pass, while 1 to 3 and 2 to 3 fail, since the maximum must strictly grow.
        return ranges.All(range => range.min > 0 && range.max >= range.min) && ranges.Zip(ranges.Skip(1)).All(pair => pair.Second.max > pair.First.max);
    }
}
