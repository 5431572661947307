using Game.Migrations.Permanent;

namespace Game.Migrations;

public static class Migrations
{
    public static IReadOnlyList<IMigration> GetAllMigrations() => [new ExploreZoneRenameMigration(), new RaiseCharactersToTheirRanks()];

    /// In the order in which they run.
    public static IReadOnlyList<IPermanentMigration> GetAllPermanentMigrations() =>
        [new VerifyAndFixAbilityUpgrades(), new CapDiamondsMineLevel(), new CleanBadArtifacts(), new AddInboxMsgAboutNewHeroes()];
}
