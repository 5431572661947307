/*
 * Checks how artifact stats are rolled, raised, validated and repaired. Give and Upgrade go
 * through IPlayerArtifactsManager, and AssertValid asks IArtifactMigrationManager whether each
 * value lies within its bounds. Extreme replaces the random source to reach both ends of the
 * range. The other tests compare results before and after serialization, or run the startup
 * migrations on an artifact without stats.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Migrations.PostInit;
using Infrastructure.Chance;
using MemoryPack;
using Tests.Players;
using Xunit;
using static Game.Artifacts.IArtifactMigrationManager;

namespace Tests.Artifacts;

public sealed class StatRollTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();

    public void Dispose() => home.Dispose();

    /// The first upgrades increase the original sub-stats; then new ones are added until there are four.
    [Theory]
    [InlineData(0, "1 2 3 4")]
    [InlineData(1, "1 2 3 4")]
    [InlineData(2, "2 2 3 4")]
    [InlineData(3, "3 3 3 4")]
    [InlineData(4, "4 4 4 4")]
    public void Every_fourth_level_brings_a_sub_stat_or_raises_one(int hammers, string distinctAfterEach)
    {
        // Each number in the expected text is the count of different sub-stats after levels 4, 8,
        // 12 and 16. With 2 hammers, the first two steps raise old ones and the next two add new
        // ones: 2 2 3 4.
        foreach (var type in ArtifactTypeExtensions.AllValidArtifactValues.Concat(ArtifactTypeExtensions.AllValidAccessoryValues))
        {
            var artifact = Give(type, hammers);
            var distinct = new List<int>();
            for (var level = 1; level <= 16; level++)
            {
                // The prediction is evaluated before Upgrade changes the piece, since arguments
                // run from left to right.
                Assert.Equal(Artifacts.GetUpgradedPrimaryModifierValue(artifact), Upgrade(artifact).primaryModifier!.Value);
                if (level % 4 != 0) continue;
                distinct.Add(artifact.SubModifierUpgradesStartIndex);
                // A raise is stored as a further entry, so the list grows at each fourth level: 2
                // hammers at level 8 make 4 entries.
                Assert.Equal((hammers, hammers + level / 4), (artifact.ExtraSubModifiers, artifact.subModifiers!.Count));
                // Entries before SubModifierUpgradesStartIndex are different stats. Those from
                // there on are raises and may repeat them.
                Assert.Distinct(artifact.subModifiers.Take(artifact.SubModifierUpgradesStartIndex).Select(modifier => modifier.GetFromCharacterModifier()));
            }
            Assert.Equal(distinctAfterEach, string.Join(' ', distinct));
            Assert.Equal(Artifacts.GetMaxPrimaryModifierValue(artifact), artifact.primaryModifier!.Value);
            AssertValid(artifact);
        }
    }

    /// Extreme random values remain valid in a save, and impossible values are corrected.
    [Fact]
    public void The_worst_and_the_best_roll_are_valid_and_nothing_beyond_them()
    {
        foreach (var extreme in new[] { new Extreme(isLowest: true), new Extreme(isLowest: false) })
        {
            // The scope ends with each round, so the lowest and the highest source do not overlap.
            using var randomScope = GameRandom.ScopedOverride(extreme);
            for (var rank = 1; rank <= 6; rank++)
            {
                var artifact = Artifacts.CreateNewArtifact(1, ArtifactType.Weapon, rank, 4);
                // The copy read back is checked, not the original, because the bounds must also
                // hold for what a save returns.
                AssertValid(MemoryPackSerializer.Deserialize<ArtifactInstanceData>(MemoryPackSerializer.Serialize(artifact))!);

                var sub = artifact.subModifiers![0];
                // A tenth beyond the extreme roll must be outside the bounds, and the partial
                // re-roll must bring it back inside.
                sub.UpdateValue(extreme.IsLowest ? sub.Value * .9f : sub.Value * 1.1f);
                var manager = home.Get<IArtifactMigrationManager>();
                Assert.Equal(extreme.IsLowest ? StateValidationResult.BelowBounds : StateValidationResult.AboveBounds, manager.ValidateSubModifier(artifact, 0));
                manager.ReRollSubModifier(artifact, 0, isFullReRoll: false);
                AssertValid(artifact);
            }
        }
    }

    [Fact]
    public void Trying_again_from_an_older_save_brings_the_same()
    {
        // Level 7 is chosen because the next upgrade reaches 8 and so also rolls a sub-stat, not
        // just the primary value.
        var artifact = Give(ArtifactType.Helmet, hammers: 1);
        while (artifact.level < 7) Upgrade(artifact);
        // Upgrade changes the object itself, so the older state must be stored first. Both
        // upgrades must give the same bytes, although the random source is not overridden here.
        var before = MemoryPackSerializer.Serialize(artifact);
        var after = MemoryPackSerializer.Serialize(Upgrade(artifact));
        Assert.Equal(after, MemoryPackSerializer.Serialize(Upgrade(MemoryPackSerializer.Deserialize<ArtifactInstanceData>(before)!)));
    }

    /// Old artifacts have empty stats. At level 8, the third sub-stat has been used to increase one of the others.
    [Theory]
    [InlineData(0, 3)]
    [InlineData(8, 2)]
    public void Artifacts_of_old_saves_get_their_stats_at_the_start(int level, int distinctCount)
    {
        // The dictionary key and serialId must agree. The three sub-stats hold zeros, as in an old
        // save, and there is no primary stat.
        var boots = home.Player.data.artifacts[7] = new()
        {
            serialId = 7,
            artifactSetId = 1,
            artifactType = ArtifactType.Boots,
            rank = 2,
            level = level,
            subModifiers = [.. Enumerable.Range(0, 3).Select(_ => new CharacterModifier(0, 0, 0))],
        };
        foreach (var migration in home.Get<IReadOnlyList<IPostInitPermanentMigration>>()) migration.Apply();
        AssertValid(boots);
        // Three entries at level 8 include two steps, so there was one hammer. Level 4 raised it
        // and level 8 brought a second stat, which makes 2 different ones; at level 0 all 3 are
        // original.
        Assert.Equal(distinctCount, boots.subModifiers!.Select(modifier => modifier.GetFromCharacterModifier()).Distinct().Count());
    }

    ArtifactInstanceData Give(ArtifactType type, int hammers)
    {
        var artifact = Artifacts.CreateNewArtifact(1, type, rank: 3, hammers);
        Artifacts.AddArtifactToPlayer(artifact, new("Test"));
        return artifact;
    }

    ArtifactInstanceData Upgrade(ArtifactInstanceData artifact)
    {
        Artifacts.UpgradeArtifact(artifact);
        return artifact;
    }

    /// <summary>
    /// A missing list of sub-stats is accepted: the comparison with null is false and the loop does
    /// not run.
    /// </summary>
    void AssertValid(ArtifactInstanceData artifact)
    {
        var manager = home.Get<IArtifactMigrationManager>();
        Assert.Equal(StateValidationResult.Valid, manager.ValidatePrimaryModifier(artifact));
        for (var i = 0; i < artifact.subModifiers?.Count; i++) Assert.Equal(StateValidationResult.Valid, manager.ValidateSubModifier(artifact, i));
    }

    /// <summary>
    /// Returns one end of the range each time. Upper limits are exclusive, so the highest values
    /// are .999999 and maxValue - 1.
    /// </summary>
    sealed class Extreme(bool isLowest) : IGameRandom
    {
        public bool IsLowest => isLowest;
        public double NextDouble() => isLowest ? 0 : .999999;
        public int Next(int minValue, int maxValue) => isLowest ? minValue : maxValue - 1;
    }
}
