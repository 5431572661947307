/*
 * Supplies the one-time migrations that need the created player and services such as campaign
 * progress and the diamond mine. PostInitMigrationsRunner reads the list, applies the entries
 * whose id is above the last one recorded in the save, in the order of their ids, and records each
 * after it succeeds. An entry that throws stops the run, so the later ones wait for the next
 * start.
 */
using Game.Campaign;
using Game.Campaign.Prizes;
using Game.Characters;
using Game.Characters.Growth;
using Game.DailyDiamonds;
using Game.Offers;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Migrations.PostInit;

sealed class PlayerMigrations(
    ILocalPlayerProvider players, ISagaProgressManager campaign, IStarsProgressDataManager stars, ICharacterProgressionConfigProvider progressionConfig,
    ICharacterFactory characters, DailyDiamondsManager dailyDiamonds) : IPostInitMigrationProvider
{
    const int CAMPAIGN_HERO = 70;

    /// <summary>
    /// The id decides whether and when an entry runs, not its place in this list. An entry with an
    /// id at or below the one recorded in a save is never applied to it, so a new one needs an id
    /// above all others.
    /// </summary>
    public IReadOnlyList<IPostInitMigration> All =>
    [
        new PostInitMigration(PostInitMigrationId.MarkNormalDifficultyAsVisited, "1.1.10",
            () => campaign.GetSagaProgressData(SagaDifficulty.Normal).DidVisitDifficulty = true),
        new PostInitMigration(PostInitMigrationId.FixBadlyMergedCharacters, "1.2.3", FixBadlyMergedCharacters),
        // the notification for the next season is scheduled again at every start anyway
        new PostInitMigration(PostInitMigrationId.ExtendBattlePassSeasonNotification, "2.2.3", () => { }),
        new PostInitMigration(PostInitMigrationId.UnlockableDiamondMineMigration, "3.1.5", OpenDiamondMine),
        new PostInitMigration(PostInitMigrationId.NormalCampaignFinalRewardChangeGiveawayMigration, "3.2.7", () =>
        {
            // Only players who have already collected the final reward of the normal campaign get
            // the hero, and only while its definition is supported.
            if (!stars.IsFinalRewardCollected(SagaDifficulty.Normal) || !DataLoader.GetCharactersBaseDataByID(CAMPAIGN_HERO).IsSupported) return;
            // This hero supplies the starting level and rank for the reward that is attached to
            // the message.
            var hero = characters.CreateWithBaseInitials(CAMPAIGN_HERO, Player);
            Player.AddMessageToPlayer($"normal.stars.final.reward.{CAMPAIGN_HERO}", "Inbox.Message.Normal.Final.Reward.Achilia.Title".Translate(),
                "Inbox.Message.Normal.Final.Reward.Achilia.Description".Translate(), [PlayerReward.PlayerRewardHero(hero.BaseId, hero.Level, hero.Rank)]);
        }),
    ];

    /// <summary>
    /// The runner returns early when there is no local player, so the migrations can rely on one.
    /// </summary>
    IPlayer Player => players.LocalPlayer!;

    /// Corrects ranks above the maximum, which were possible by sacrificing heroes.
    void FixBadlyMergedCharacters()
    {
        foreach (var character in Player.AllCharacters)
        {
            var record = character.Data;
            // The rank is capped before its configuration is looked up, because the level limits
            // below must be those of the corrected rank.
            record.rank = Math.Min(record.rank, GameConsts.Characters.MAX_RANK);
            var rank = progressionConfig.GetRankConfig(record.rank, character.IsDragon);
            // A level below the rank's base is taken as progress within the rank and moved up by
            // the base. With a base of 20 and a maximum of 30, level 5 becomes 25, while 15
            // becomes 35 and is then cut to 30.
            if (record.level < rank.BaseLevel) record.level += rank.BaseLevel;
            record.level = Math.Min(record.level, rank.MaxLevel);
        }
    }

    /// Unlocks the diamond mine in saves from the time when every player had it from the start. Players who had spent real money get an additional level.
    void OpenDiamondMine()
    {
        var record = Player.data.DailyDiamondsData;
        dailyDiamonds.UpgradeMine();
        var isRewarded = PlayerCoreSegmentsExtensions.GetCoreSegment(Player.data.coreSegment) >= PlayerCoreSegments.HealthyPayerHighSpender;
        // The flag marks the free level as given, so a player who already had it gets only the
        // upgrade above.
        if (isRewarded && !record.didGetFreeUpgradeOnPurchase)
        {
            record.didGetFreeUpgradeOnPurchase = true;
            dailyDiamonds.UpgradeMine();
        }
        record.lastCollectTime = 0;
        var text = "Inbox.Message.DiamondMineUnlockMigration.Content".Translate();
        if (isRewarded) text += $"\n{"Inbox.Message.DiamondMineUnlockMigration.ContentPayerAddition".Translate()}";
        Player.AddMessageToPlayer("migration.unlock_diamond_mine.1", "Inbox.Message.DiamondMineUnlockMigration.Title".Translate(), text);
    }
}
