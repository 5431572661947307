/*
 * Supplies the migrations that update artifacts in existing saves. One corrects stats and sends
 * the player compensation, one adds a message if the inventory is full, and two run the same link
 * repair under separate ids. Building the list changes nothing, since the work is in delegates
 * that run with their migration.
 */
using Game.Inbox;
using Game.Migrations;
using Game.Migrations.PostInit;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Artifacts;

sealed class ArtifactMigrations(
    ILocalPlayerProvider players, IPlayerArtifactsManager artifacts, IArtifactMigrationManager migrations, ArtifactLinkRepairer links,
    InboxMessagesDataObject inboxMessages,
    ITimeProvider clock) : IPostInitMigrationProvider
{
    /// <summary>
    /// Limits the compensation, which also keeps the cast from long to int in range. Twenty
    /// artifacts of level 16 would give 5,256,000 and are cut to this.
    /// </summary>
    const long MaxGold = 5_000_000;

    /// The gold that the player gets for an artifact whose stats were corrected by an update of the game, by the artifact's level.
    static readonly int[] goldPerLevel = [0, 150, 300, 600, 900, 2100, 3750, 5700, 9900, 15000, 21150, 36300, 53850, 74100, 129000, 191850, 262800];

    public IReadOnlyList<IPostInitMigration> All =>
    [
        new PostInitMigration(PostInitMigrationId.ArtifactMigration1, "1.1.6", () =>
        {
            // The query is lazy: FixStats runs only while Sum goes through it. Enumerating it a
            // second time would run FixStats again on each artifact.
            var changed = artifacts.Artifacts.Values.Where(artifact => VerifyAndFixArtifactStats.FixStats(migrations, artifact));
            // Levels beyond the table count as its last one, 16. Changed artifacts of levels 4 and
            // 20 give 900 + 262800 = 263700 gold.
            var gold = changed.Sum(artifact => (long)goldPerLevel[Math.Clamp(artifact.level, 0, goldPerLevel.Length - 1)]);
            Player.data.Write("migration.artifacts_migration_1",
                "Migrations.ArtifactsBalance.Title".Translate(), "Migrations.ArtifactsBalance.Body".Translate(),
                new PlayerReward(RewardType.gold, (int)Math.Min(gold, MaxGold)), new(RewardType.diamond, 150));
        }),
        new PostInitMigration(PostInitMigrationId.AddArtifactInventoryFullMessage, "1.2.2", () =>
        {
            if (artifacts.IsArtifactInventoryFull)
                Player.AddMessageToCache(inboxMessages.GetInboxMessageData(InboxMessageId.ArtifactInventoryFull)
                    .ToArenaMessage("automated.artifact_inventory_full.1", clock));
        }),
        new PostInitMigration(PostInitMigrationId.SecondAttemptToMendTwoWayConnectionOfArtifacts, "3.2.1", links.Repair),
        new PostInitMigration(PostInitMigrationId.ThirdAttemptToMendTwoWayConnectionOfArtifacts, "3.4.10", links.Repair),
    ];

    /// <summary>
    /// The migrations that use this need a local player to be loaded; links.Repair checks for one
    /// itself.
    /// </summary>
    IPlayer Player => players.LocalPlayer!;
}
