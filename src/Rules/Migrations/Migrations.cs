using Game.Migrations.Permanent;

namespace Game.Migrations;

public static class Migrations
{
    /// Every save so far has the present form.
    public static IReadOnlyList<IMigration> GetAllMigrations() => [];

    /// In the order in which they run.
    public static IReadOnlyList<IPermanentMigration> GetAllPermanentMigrations() =>
        [new VerifyAndFixAbilityUpgrades(), new CapDiamondsMineLevel(), new CleanBadArtifacts(), new AddInboxMsgAboutNewHeroes()];
}
