using Game.Migrations.Permanent;

namespace Game.Migrations;

/// All migrations of saved data. New games skip them. A new migration needs a new id, higher than all others.
public static partial class Migrations
{
    public static IReadOnlyList<IMigration> GetAllMigrations() => [.. FirstVersions, .. SecondVersions, .. ThirdVersions, .. FourthVersions];

    /// All migrations that run again whenever the game's content has changed, to adapt the save to it. They run in this order.
    public static IReadOnlyList<IPermanentMigration> GetAllPermanentMigrations() =>
        [new VerifyAndFixAbilityUpgrades(), new CapDiamondsMineLevel(), new CleanBadArtifacts(), new AddInboxMsgAboutNewHeroes()];
}
