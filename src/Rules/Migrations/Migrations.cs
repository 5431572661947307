using Game.Migrations.Permanent;

namespace Game.Migrations;

/// All that has ever changed in the form of a save. A new game needs none of it; a new row takes a new number above all others.
public static partial class Migrations
{
    public static IReadOnlyList<IMigration> GetAllMigrations() => [.. FirstVersions, .. SecondVersions, .. ThirdVersions, .. FourthVersions];

    /// In the order in which they run.
    public static IReadOnlyList<IPermanentMigration> GetAllPermanentMigrations() =>
        [new VerifyAndFixAbilityUpgrades(), new CapDiamondsMineLevel(), new CleanBadArtifacts(), new AddInboxMsgAboutNewHeroes()];
}
