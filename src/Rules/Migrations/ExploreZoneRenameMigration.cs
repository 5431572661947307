using Game.Saves;

namespace Game.Migrations;

/// The first land got a new name when others came.
sealed class ExploreZoneRenameMigration : IMigration
{
    public MigrationId Id => MigrationId.ExploreZoneMapRenameMigration;

    public void Apply(PlayerSaveData saveData) =>
        saveData.playerData.ExploreSaveData.MigrationRenameMapId("CampaignExploreZone-E01(Clone)", "CampaignExploreZone-E01-A(Clone)");
}
