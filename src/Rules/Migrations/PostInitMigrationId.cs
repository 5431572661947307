namespace Game.Migrations;

/// The ids of save migrations that need the player and the services, and therefore run after the game's initialisation.
public enum PostInitMigrationId
{
    None = 0,
    ArtifactMigration1 = 1,
    ArenaDifficultyAdjustedTiersDemoted = 2,
    MarkNormalDifficultyAsVisited = 3,
    AddArtifactInventoryFullMessage = 4,
    FixBadlyMergedCharacters = 5,
    MigrateRuzoriNotificationPrefToFirebase = 7,
    AssignMapIndicesToPersistedPotentialBattles = 8,
    ExtendBattlePassSeasonNotification = 9,
    NewFactionGroupAccessoryRovuvodesMigrationPart1 = 10,
    NewFactionGroupAccessoryRovuvodesMigrationPart2 = 11,
    DeprecatedDragonFoodRovuvodeInitialUnlock = 12,
    DragonFoodRovuvodeInitialUnlock = 13,
    SetTiersInArenaSDOEntries = 14,
    UnlockableDiamondMineMigration = 15,
    ObsoleteMendTwoWayConnectionOfArtifacts = 16,
    SecondAttemptToMendTwoWayConnectionOfArtifacts = 17,
    NormalCampaignFinalRewardChangeGiveawayMigration = 18,
    ThirdAttemptToMendTwoWayConnectionOfArtifacts = 19,
}
