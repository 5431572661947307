/*
 * Creates, upgrades, validates and re-rolls artifact stats. A primary value follows entirely from
 * modifier, rank and level, so it is recalculated after changes, while a sub-stat value is rolled
 * within a spread around its base value. New sub-stats go from UpgradeArtifact or
 * CreateNewArtifact through AddSubModifier, which picks the kind, inserts it and then rolls its
 * value. The list subModifiers holds the distinct kinds first and their repeats from
 * SubModifierUpgradesStartIndex on, and validation and re-rolls rely on that order.
 */
using Game.Characters;
using Game.Missions;
using Game.Players;
using Infrastructure.Chance;
using Infrastructure.Logging;
using static Game.Artifacts.IArtifactMigrationManager;
using static Game.Characters.CharacterModifier;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts;

/// The part that rolls the stats of artifacts.
public sealed partial class PlayerArtifactsManager
{
    /// <summary>
    /// The result has no serialId yet and isn't stored; the caller does both.
    /// </summary>
    public ArtifactInstanceData CreateNewArtifact(int artifactSetId, ArtifactType artifactType, int rank, int extraSubModifiers)
    {
        if (rank < MIN_RANK)
            VududuzLogger.LogReportedErrorOnce($"CreateNewArtifact: rank {rank} is invalid (min {MIN_RANK}); clamping.", "CreateNewArtifactRankBelowMin");
        if (rank > MAX_RANK)
            VududuzLogger.LogReportedErrorOnce($"CreateNewArtifact: rank {rank} exceeds MAX_RANK {MAX_RANK}; clamping.", "CreateNewArtifactRankAboveMax");
        // A rank outside the range is logged above but still gives a usable artifact.
        rank = Math.Clamp(rank, MIN_RANK, MAX_RANK);
        var artifact = new ArtifactInstanceData
        {
            artifactSetId = artifactSetId,
            artifactType = artifactType,
            rank = rank,
            primaryModifier = GeneratePrimaryModifier(artifactType, rank, level: 0),
        };
        // With forceNew, the starting sub-stats are all of different kinds.
        for (var i = 0; i < extraSubModifiers; i++) AddSubModifier(artifact, forceNew: true);
        return artifact;
    }

    public void UpgradeArtifact(ArtifactInstanceData artifact, bool isEnemyArtifact = false)
    {
        // Looks at the level about to be reached: with an interval of n, the sub-stat comes on the
        // step from n - 1 to n. This has to run before level is raised, since the player's roll
        // also uses the old level in its seed.
        if ((artifact.level + 1) % LEVELS_FOR_SUB_MOD_UPGRADE == 0)
        {
            if (isEnemyArtifact) AddSubModifier(artifact, forceNew: false);
            else AddSubModifierOfPlayer(artifact);
        }
        artifact.level++;
        // Needs the new level, so it must follow the increment.
        UpdatePrimaryValue(artifact);
        artifact.unsuccessfulUpgradeAttempts = 0;
        if (isEnemyArtifact) return;

        missions.NotifyCountMission(new CountUpgradeArtifactCountMissionPayload(artifact.level));
        if (artifact.artifactType.IsOfSetType(ArtifactSetType.Accessories))
            missions.NotifyCountMission(new CountUpgradeAccessoryCountMissionPayload(artifact.level));
        missions.NotifyQueryMissions();
        Announce(new ArtifactUpgradedSignal(artifact));
        // The wearer's stats depend on the artifact, so listeners to the character are told as
        // well.
        if (artifact.IsEquipped && players.Player.GetCharacterBySerialId(artifact.characterSerialId) is { } wearer)
            Announce(new CharacterEquipmentChangedSignal(wearer));
    }

    /// <summary>
    /// Only calculates a preview; the artifact stays unchanged.
    /// </summary>
    public float GetUpgradedPrimaryModifierValue(ArtifactInstanceData artifact) => PrimaryValue(artifact, artifact.level + 1);
    public float GetMaxPrimaryModifierValue(ArtifactInstanceData artifact) => PrimaryValue(artifact, MAX_LEVEL);

    /// <summary>
    /// A missing modifier, an unknown kind or one not possible for this artifact type is Invalid.
    /// Primary values have no random part, so the expected value serves as both bounds and any
    /// difference is reported.
    /// </summary>
    public StateValidationResult ValidatePrimaryModifier(ArtifactInstanceData artifact)
    {
        if (artifact.primaryModifier is not { } modifier || KindOf(modifier) is not { } artifactModifier
            || !artifactData.GetArtifactCreationData(artifact.artifactType)
                .possiblePrimaryModifiers.Contains(artifactModifier)) return StateValidationResult.Invalid;
        var expected = PrimaryValue(artifact, artifact.level);
        return Compare(modifier.Value, expected, expected);
    }

    /// <summary>
    /// The index must lie within subModifiers. From distinctCount on, an entry must repeat one of
    /// the distinct kinds at the front, otherwise it is Invalid whatever its value.
    /// </summary>
    public StateValidationResult ValidateSubModifier(ArtifactInstanceData artifact, int index)
    {
        var (modifier, distinctCount) = (artifact.subModifiers![index], artifact.SubModifierUpgradesStartIndex);
        if (KindOf(modifier) is not { } artifactModifier || !artifactData.GetArtifactCreationData(artifact.artifactType)
            .possibleSubModifiers.Contains(artifactModifier)
            || index >= distinctCount && !artifact.subModifiers.Take(distinctCount).Any(modifier.IsSimilarTo)) return StateValidationResult.Invalid;
        var (low, high) = GetSubValueRange(artifact, index);
        return Compare(modifier.Value, low, high);
    }

    public void ReRollPrimaryModifier(ArtifactInstanceData artifact, bool isFullReRoll)
    {
        // Level 0 is only provisional here, as the next line sets the value for the artifact's
        // real level.
        if (isFullReRoll) artifact.primaryModifier = GeneratePrimaryModifier(artifact.artifactType, artifact.rank, level: 0);
        UpdatePrimaryValue(artifact);
    }

    public void ReRollSubModifier(ArtifactInstanceData artifact, int index, bool isFullReRoll)
    {
        // Decides whether a full re-roll draws from the artifact's distinct kinds or from those it
        // lacks. In the second case the old kind is still in the list during the draw, so it can't
        // come up again.
        var isRepeat = index >= artifact.SubModifierUpgradesStartIndex;
        if (isFullReRoll) artifact.subModifiers![index] = Make(isRepeat ? GetRepeatedArtifactModifier(artifact) : GetUniqueArtifactModifier(artifact), 0);
        else artifact.subModifiers![index].UpdateValue(0);
        // Adds the roll to the current value, which is why both branches above set it to 0 first.
        UpgradeSubModifier(artifact, artifact.subModifiers[index]);
    }

    /// Adds or improves an additional stat when the player upgrades an artifact. The result is always the same, so that loading an older save can't change
    /// it.
    void AddSubModifierOfPlayer(ArtifactInstanceData artifact)
    {
        // The level is still the old one here, so successive sub-stat upgrades of an artifact get
        // different seeds. Changing any part of the seed, or the number of random draws inside,
        // changes what players get.
        using (GameRandom.ScopedOverride(RollSeed.For(players.LocalPlayer?.RandomSeedId, RollDomain.ArtifactSubModifier, artifact.serialId, artifact.level)))
            AddSubModifier(artifact, forceNew: false);
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountUnlockOrUpgradeSubStatsOnArtifacts, 1));
        if (artifact.artifactType.IsOfSetType(ArtifactSetType.Accessories))
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountUnlockOrUpgradeSubStatsOnAccessories, 1));
    }

    CharacterModifier GeneratePrimaryModifier(ArtifactType artifactType, int rank, int level, ArtifactModifier? fixedModifier = null)
    {
        // A fixed modifier skips the random draw.
        var artifactModifier = fixedModifier ?? artifactData.GetArtifactCreationData(artifactType).possiblePrimaryModifiers.RandomElement();
        return Make(artifactModifier, artifactData.GetPrimaryValue(artifactModifier, rank, level));
    }

    void UpdatePrimaryValue(ArtifactInstanceData artifact) => artifact.primaryModifier!.UpdateValue(PrimaryValue(artifact, artifact.level));

    float PrimaryValue(ArtifactInstanceData artifact, int level)
        => artifactData.GetPrimaryValue(artifact.primaryModifier!.GetFromCharacterModifier(), artifact.rank, level);

    void AddSubModifier(ArtifactInstanceData artifact, bool forceNew)
    {
        // Chosen before the insertion, because the choice depends on what the list already
        // contains.
        var modifier = CreateNewSubModifier(artifact, forceNew);
        (artifact.subModifiers ??= []).Insert(artifact.SubModifierUpgradesStartIndex, modifier);
        // Inserting at the start index puts a new kind behind the distinct ones and a repeat in
        // front of the older repeats. The entry has the value 0 until this call rolls it.
        UpgradeSubModifier(artifact, modifier);
    }

    /// Creates the artifact's next sub-stat: upgrades first repeat its original ones, then add new ones up to four. With forceNew, a new one is always added.
    CharacterModifier CreateNewSubModifier(ArtifactInstanceData artifact, bool forceNew)
    {
        var (count, distinctCount) = (artifact.subModifiers?.Count ?? 0, artifact.SubModifierUpgradesStartIndex);
        // With ExtraSubModifiers at 2 and two sub-stats, the counts 2 and 3 are below 4 and give
        // repeats. From count 4 on, new kinds are added until the distinct maximum is reached, and
        // then repeats follow again.
        var isRepeat = !forceNew && (count < 2 * artifact.ExtraSubModifiers || distinctCount >= UNIQUE_SUB_MODIFIERS_MAX_COUNT);
        return Make(isRepeat ? GetRepeatedArtifactModifier(artifact) : GetUniqueArtifactModifier(artifact), 0);
    }

    static ArtifactModifier GetRepeatedArtifactModifier(ArtifactInstanceData artifact) =>
        artifact.subModifiers!.RandomElement(artifact.SubModifierUpgradesStartIndex)!.GetFromCharacterModifier();

    /// <summary>
    /// Leaves out the kinds the artifact already has; without a list, nothing is left out.
    /// </summary>
    ArtifactModifier GetUniqueArtifactModifier(ArtifactInstanceData artifact) =>
        artifactData.GetArtifactCreationData(artifact.artifactType).possibleSubModifiers
            .Where(artifactModifier => artifact.subModifiers?.Exists(modifier => modifier.IsOfKind(artifactModifier)) != true).RandomElement();

    void UpgradeSubModifier(ArtifactInstanceData artifact, CharacterModifier subModifier)
    {
        var spread = economy.artifactsData.subModifierRandomFactor;
        var value = artifactData.GetSubValue(subModifier.GetFromCharacterModifier(), artifact.rank);
        // With a spread of 0.1, a flat value of 50 gives 45 to 55, and a multiplier of 1.2 gives
        // 1.18 to 1.22.
        subModifier.UpdateValue(subModifier.Value + ApplyFactorToAdditionalValue(value, 1 + GameRandom.NextFloat(-spread, spread), subModifier.OperationType));
    }

    (float Low, float High) GetSubValueRange(ArtifactInstanceData artifact, int index)
    {
        // Must use the same formula as UpgradeSubModifier with the extreme factors, or validation
        // would reject properly rolled values.
        var (modifier, spread) = (artifact.subModifiers![index], economy.artifactsData.subModifierRandomFactor);
        var value = artifactData.GetSubValue(modifier.GetFromCharacterModifier(), artifact.rank);
        return (ApplyFactorToAdditionalValue(value, 1 - spread, modifier.OperationType),
            ApplyFactorToAdditionalValue(value, 1 + spread, modifier.OperationType));
    }

    /// Applies a random factor to the value of an artifact's sub-stat. For a multiplier such as 1.2, only the part above 1 is changed. Other values are
    /// rounded to whole numbers.
    static float ApplyFactorToAdditionalValue(float additionalValue, float factor, ModifyOperationType operationType) =>
        operationType == ModifyOperationType.Multiply ? (additionalValue - 1) * factor + 1 : MathF.Round(additionalValue * factor);

    static CharacterModifier Make(ArtifactModifier artifactModifier, float value)
        => new(artifactModifier.ToCharacterModifierType(), artifactModifier.ToCharacterModifierOperationType(), value);

    /// <summary>
    /// Both bounds count as valid.
    /// </summary>
    static StateValidationResult Compare(float value, float low, float high) =>
        value < low ? StateValidationResult.BelowBounds : value > high ? StateValidationResult.AboveBounds : StateValidationResult.Valid;

    /// <summary>
    /// Turns the exception for an unknown kind into null, so that validation can answer Invalid
    /// instead of failing.
    /// </summary>
    static ArtifactModifier? KindOf(CharacterModifier modifier)
    {
        try
        {
            return modifier.GetFromCharacterModifier();
        }
        catch (ArgumentOutOfRangeException exception)
        {
            VududuzLogger.LogReportedError($"Failed to get artifact modifier from character modifier: {exception.Message}");
            return null;
        }
    }
}
