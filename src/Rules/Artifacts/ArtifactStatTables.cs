using Game.Wording;
using static Game.Artifacts.ArtifactModifier;
using static Game.Characters.CharacterModifier;

namespace Game.Artifacts;

/// The stat values of artifacts. Fixed values matter more early in the game, percentages later, since heroes' stats grow fifty-fold.
static class ArtifactStatTables
{
    /// The share of its highest main stat that a new artifact has.
    const float START = .25f;

    /// The value that one random roll adds to an artifact's sub-stat, as a share of the highest value of this stat as a main stat.
    const float ROLL = .12f;

    public static PerArtifactModifierData<IReadOnlyList<IReadOnlyList<float>>> PrimaryPerRankAndLevel { get; } =
        Table<IReadOnlyList<float>>((modifier, rank) =>
            [.. Enumerable.Range(0, GameConsts.Artifacts.MAX_LEVEL + 1).Select(level => Primary(modifier, rank, level))]);

    public static PerArtifactModifierData<IReadOnlyList<float>> SubPerRank { get; } = Table((modifier, rank) => Rounded(modifier, ROLL * Best(modifier, rank)));

    /// The bonus that a glyph can add to an artifact's sub-stat, as a range for each type and rank of glyph. The highest bonus is about half of what the
    /// sub-stat itself gives.
    public static IReadOnlyList<PerGlyphTypeRankRanges> GlyphRanges { get; } =
    [
        .. from modifier in ArtifactModifierExtensions.AllValidValues
           where GlyphTypeExtensions.TryFromArtifactModifier(modifier, out _)
           select new PerGlyphTypeRankRanges(GlyphOf(modifier),
               [.. Enumerable.Range(GlyphsConfig.MIN_RANK, GlyphsConfig.RANK_COUNT).Select(rank => Glyph(modifier, rank))]),
    ];

    static GlyphType GlyphOf(ArtifactModifier modifier) => GlyphTypeExtensions.TryFromArtifactModifier(modifier, out var type) ? type : default;

    static GlyphRankValueRange Glyph(ArtifactModifier modifier, int rank)
    {
        var isShare = modifier.ToCharacterModifierOperationType() == ModifyOperationType.Multiply;
        var best = ROLL * Best(modifier, rank) / 2;
        return isShare ? new(MathF.Round(best / 3, 3), MathF.Round(best, 3)) : new(MathF.Max(1, MathF.Round(best / 3)), MathF.Max(rank, MathF.Round(best)));
    }

    static float Primary(ArtifactModifier modifier, int rank, int level) =>
        Rounded(modifier, Best(modifier, rank) * (START + (1 - START) * level / GameConsts.Artifacts.MAX_LEVEL));

    /// The main stat of an artifact at the highest level: an amount that is added to the hero's stat, or a share by which that stat grows.
    static float Best(ArtifactModifier modifier, int rank)
    {
        var (first, last) = modifier switch
        {
            AddAttack => (75f, 625f),
            AddHealth => (225f, 1875f),
            AddDefense => (22f, 190f),
            AddCriticalDamage => (38f, 310f),
            AddBlockDamage => (22f, 190f),
            AddCriticalRate or AddBlockRate => (10f, 30f),
            AddPierce or AddShieldEfficiency => (10f, 25f),
            MultiplyCriticalRate or MultiplyBlockRate or MultiplyCriticalDamage or MultiplyBlockDamage => (.2f, .75f),
            _ => (.12f, .5f),
        };
        return first * MathF.Pow(last / first, (rank - 1) / (GameConsts.Artifacts.MAX_RANK - 1f));
    }

    /// Rounds fixed values to whole numbers of at least 1, and factors to three decimals.
    static float Rounded(ArtifactModifier modifier, float value) =>
        modifier.ToCharacterModifierOperationType() == ModifyOperationType.Add ? MathF.Max(1, MathF.Round(value)) : MathF.Round(1 + value, 3);

    static PerArtifactModifierData<IReadOnlyList<T>> Table<T>(Func<ArtifactModifier, int, T> value)
    {
        var table = new PerArtifactModifierData<IReadOnlyList<T>>();
        foreach (var modifier in ArtifactModifierExtensions.AllValidValues)
            table.Add(modifier, [.. Enumerable.Range(1, GameConsts.Artifacts.MAX_RANK).Select(rank => value(modifier, rank))]);
        return table;
    }
}
