/*
 * Manages the player's glyphs and spends them to improve the sub-stats of artifacts. Glyphs are
 * stored per type as an array of counts, in which rank 1 has index 0. TryEnchant lets CanEnchant
 * check all conditions, then takes one glyph and the gold, and lets Roll draw a value that
 * replaces the old one only if it is higher. The counting methods use the same improvement test,
 * CouldImprove, so that they include only glyphs that could have an effect.
 */
using Game.Analytics;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Chance;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Artifacts;

public sealed class PlayerGlyphsManager(
    ILocalPlayerProvider players, IGlyphDataProvider glyphs, IProjectContextSignalBus signals, IAnalyticsManager analytics, IPlayerSideQuestManager missions,
    Lazy<IUnlockConditionsManager> unlocks, ISaveGameService saves) : IPlayerGlyphsManager
{
    /// <summary>
    /// The first absorbs rounding errors when float bonuses are compared. The second is the step in
    /// which multiplying bonuses are rolled.
    /// </summary>
    const float MAX_EPSILON = .0001f, SHARE_STEP = .001f;
    const string GOLD_SINK = "GlyphEnchant";

    bool IsUnlocked => unlocks.Value.IsUnlocked(UnlockItemType.Glyphs);

    /// <summary>
    /// Gives 0 instead of failing if the player, the type or the rank is missing. With counts 4, 0,
    /// 2, rank 3 gives 2, and rank 0 looks at index -1 and gives 0.
    /// </summary>
    public int GetCount(GlyphType type, int rank) => players.LocalPlayer?.data.GlyphInventory.GetValueOrDefault(type)?.ElementAtOrDefault(rank - 1) ?? 0;

    public void AddGlyph(GlyphType type, int rank, int count)
    {
        if (count <= 0) return;
        // Checked before the array is touched, since rank - 1 is used as the index. Nothing is
        // granted for an invalid rank.
        if (rank is < GlyphsConfig.MIN_RANK or > GlyphsConfig.MAX_RANK)
        {
            VududuzLogger.LogReportedErrorOnce($"PlayerGlyphsManager.AddGlyph: invalid rank {rank}.", $"GlyphsAddGlyphInvalidRank_{rank}");
            return;
        }
        var counts = GetOrCreateCounts(players.LocalPlayer!, type);
        counts[rank - 1] += count;
        BugsnagWrapper.Breadcrumb($"Glyph granted: {type} R{rank} x{count} (now {counts[rank - 1]})");
        saves.Save();
    }

    /// <summary>
    /// Takes all or nothing: false means that too few were there and none was taken. A count below
    /// 1 succeeds without a change.
    /// </summary>
    public bool SubtractGlyph(GlyphType type, int rank, int count)
    {
        if (count < 1) return true;
        if (GetCount(type, rank) < count) return false;
        // Direct access can't miss here: GetCount returned at least 1, which proves that the
        // player, the type's array and the rank exist.
        players.LocalPlayer!.data.GlyphInventory[type][rank - 1] -= count;
        return true;
    }

    /// <summary>
    /// The order of the checks decides which error is shown. Gold comes last, so InsufficientGold
    /// means that everything else fits, and the enchanting dialog relies on this to keep its button
    /// active. A rank 5 glyph for a rank 4 artifact gives RankExceedsArtifact even if the player
    /// has none.
    /// </summary>
    public bool CanEnchant(ArtifactInstanceData? artifact, ArtifactModifier substat, int glyphRank, out GlyphEnchantError error)
    {
        error = FindError();
        return error == GlyphEnchantError.None;

        GlyphEnchantError FindError()
        {
            if (!IsUnlocked) return GlyphEnchantError.FeatureLocked;
            if (artifact == null || !HasSubstat(artifact, substat)) return GlyphEnchantError.NoMatchingSubstat;
            if (artifact.rank < glyphRank) return GlyphEnchantError.RankExceedsArtifact;
            if (!GlyphTypeExtensions.TryFromArtifactModifier(substat, out var type)) return GlyphEnchantError.NoMatchingSubstat;
            if (GetCount(type, glyphRank) < 1) return GlyphEnchantError.InsufficientGlyphs;
            if (!CouldImprove(artifact, substat, type, glyphRank)) return GlyphEnchantError.NoImprovementPossible;
            return players.LocalPlayer is { } player && player.gold >= glyphs.GetCost(glyphRank).goldCost
                ? GlyphEnchantError.None : GlyphEnchantError.InsufficientGold;
        }
    }

    /// <summary>
    /// True means that the glyph was used, not that the stat improved: a low roll still costs glyph
    /// and gold, with NoChange and equal old and new values. False means that nothing was spent.
    /// </summary>
    public bool TryEnchant(ArtifactInstanceData artifact, ArtifactModifier substat,
        int glyphRank, out GlyphEnchantResult result, out float oldValue, out float newValue)
    {
        (result, oldValue, newValue) = (GlyphEnchantResult.NoChange, 0, 0);
        if (!CanEnchant(artifact, substat, glyphRank, out _) || !GlyphTypeExtensions.TryFromArtifactModifier(substat, out var type)) return false;
        using var transaction = saves.BeginTransaction();
        if (!SubtractGlyph(type, glyphRank, 1))
        {
            VududuzLogger.LogReportedError("PlayerGlyphsManager.TryEnchant: SubtractGlyph failed unexpectedly after CanEnchant succeeded.");
            return false;
        }
        players.LocalPlayer!.SpendGold(glyphs.GetCost(glyphRank).goldCost, GOLD_SINK);

        newValue = oldValue = artifact.GetGlyphEnchantValue(substat);
        var (value, top) = Roll(artifact, substat, glyphs.GetValueRange(type, glyphRank));
        if (value > oldValue)
        {
            artifact.SetGlyphEnchantValue(substat, newValue = value);
            // Max refers to the best roll of this glyph's rank, not of the artifact's. With a top
            // of .05, a roll of .05 is Max and .049 is Improved.
            result = value >= top - MAX_EPSILON ? GlyphEnchantResult.Max : GlyphEnchantResult.Improved;
        }
        var enchanted = new GlyphEnchantSignal(artifact.serialId, substat, type, glyphRank, oldValue, newValue, result);
        SafeInvoker.Run(() => signals.TryFire(enchanted));
        analytics.ReportAttemptGlyphUpgrade(artifact.artifactType, type, glyphRank);
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountGlyphsUsed, 1));
        return true;
    }

    /// <summary>
    /// Adds up the glyphs held in all ranks up to the artifact's that could still improve this
    /// sub-stat. Gold is not considered. If 2 of rank 1 and 5 of rank 3 are held but rank 1 can't
    /// improve it, the result is 5.
    /// </summary>
    public int GetApplicableGlyphCount(ArtifactInstanceData? artifact, ArtifactModifier substat)
    {
        if (artifact == null || !IsUnlocked || !HasSubstat(artifact, substat) || !GlyphTypeExtensions.TryFromArtifactModifier(substat, out var type)) return 0;
        var count = 0;
        for (var rank = GlyphsConfig.MIN_RANK; rank <= Math.Min(artifact.rank, GlyphsConfig.MAX_RANK); rank++)
            if (GetCount(type, rank) is > 0 and var held && CouldImprove(artifact, substat, type, rank)) count += held;
        return count;
    }

    /// <summary>
    /// The second Distinct matters, since a sub-stat can occur twice on an artifact and its glyphs
    /// would then be counted twice.
    /// </summary>
    public int GetApplicableGlyphCount(ArtifactInstanceData? artifact) =>
        artifact == null ? 0 : DistinctSubstats(artifact).Distinct().Sum(substat => GetApplicableGlyphCount(artifact, substat));

    /// Rolls the bonus that a glyph gives to an artifact's sub-stat. Value is the result, Top the highest possible one. The seed is fixed, so that loading an
    /// older save gives the same result.
    (float Value, float Top) Roll(ArtifactInstanceData artifact, ArtifactModifier substat, GlyphRankValueRange range)
    {
        // The number of earlier attempts is part of the seed. It has to grow with each roll,
        // successful or not, or the next attempt would repeat the same result.
        var ordinal = artifact.GetGlyphEnchantAttempts(substat);
        artifact.SetGlyphEnchantAttempts(substat, ordinal + 1);
        var step = substat.ToCharacterModifierOperationType() == CharacterModifier.ModifyOperationType.Multiply ? SHARE_STEP : 1;
        // Rolls whole steps: .01 to .05 becomes 10 to 50. Rounding is needed because a cast alone
        // would turn 49.999 into 49.
        var (low, high) = ((int)MathF.Round(range.min / step), (int)MathF.Round(range.max / step));
        using (GameRandom.ScopedOverride(RollSeed.For(players.LocalPlayer?.RandomSeedId, RollDomain.GlyphEnchant, artifact.serialId, ordinal, (long)substat)))
            return (GameRandom.NextIntInRange(low, high) * step, high * step);
    }

    /// <summary>
    /// Compares the glyph's best possible roll, so a glyph whose maximum merely equals the current
    /// bonus doesn't qualify.
    /// </summary>
    bool CouldImprove(ArtifactInstanceData artifact, ArtifactModifier substat, GlyphType type, int glyphRank) =>
        glyphs.GetValueRange(type, glyphRank).max > artifact.GetGlyphEnchantValue(substat) + MAX_EPSILON;

    /// The numbers of glyphs of this type that the player has, by rank. If the saved list has another length, keeps the ranks that exist.
    static int[] GetOrCreateCounts(IPlayer player, GlyphType type)
    {
        if (player.data.GlyphInventory.GetValueOrDefault(type) is { Length: GlyphsConfig.RANK_COUNT } counts) return counts;
        counts = player.data.GlyphInventory.GetValueOrDefault(type) ?? [];
        // Fills missing ranks with 0 and cuts off surplus ones. Resizing creates a new array, so
        // it has to be stored again, or the caller's changes would be lost.
        Array.Resize(ref counts, GlyphsConfig.RANK_COUNT);
        return player.data.GlyphInventory[type] = counts;
    }

    static bool HasSubstat(ArtifactInstanceData artifact, ArtifactModifier substat) => DistinctSubstats(artifact).Contains(substat);

    /// <summary>
    /// Takes only the entries before SubModifierUpgradesStartIndex. May yield the same sub-stat
    /// more than once; a missing list counts as empty.
    /// </summary>
    static IEnumerable<ArtifactModifier> DistinctSubstats(ArtifactInstanceData artifact) =>
        (artifact.subModifiers ?? []).Take(artifact.SubModifierUpgradesStartIndex).Select(modifier => modifier.GetFromCharacterModifier());
}
