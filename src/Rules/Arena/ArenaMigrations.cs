/*
 * Supplies the save migrations of the main arena, each as an id, a version and an action that the
 * migration runner calls. Three of them change the local player's arena save in place: one lowers
 * the tier and sends compensation by message, and two fill in fields of the stored battles. The
 * fourth moves a notification setting from the device to the server. The save is reached through
 * the local player, who must be loaded before an action runs.
 */
using Game.Cloud;
using Game.Migrations;
using Game.Migrations.PostInit;
using Game.Notifications;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Arena;

sealed class ArenaMigrations(
    ILocalPlayerProvider players, IRuzOriTierConfigProvider tiers, RuzOriTierMapsConfig maps, IFirebaseManager backend, IDeviceNotificationsHelper reminders)
    : IPostInitMigrationProvider
{
    /// <summary>
    /// Reading the list changes nothing, since the save, the tiers and the maps are touched only
    /// inside the actions.
    /// </summary>
    public IReadOnlyList<IPostInitMigration> All =>
    [
        new PostInitMigration(PostInitMigrationId.ArenaDifficultyAdjustedTiersDemoted, "1.1.6", Demote),
        new PostInitMigration(PostInitMigrationId.MigrateRuzoriNotificationPrefToFirebase, "1.9.7", MoveNotificationSetting),
        new PostInitMigration(PostInitMigrationId.AssignMapIndicesToPersistedPotentialBattles, "2.1.5", () =>
        {
            foreach (var battle in Battles)
                battle.selectedMapIndex = ArenaBattleCardCompleter.DetermineMapIndex(battle.selectedMapIndex,
                    maps.GetMapsForTierOrFallback(battle.attackerTier).Count);
        }),
        new PostInitMigration(PostInitMigrationId.SetTiersInArenaSDOEntries, "3.0.6", () =>
        {
            // The tier follows from the attacker's stored score. A battle whose score matches no
            // tier keeps the one it has.
            foreach (var battle in Battles)
                if (tiers.GetCurrentTierForScore(battle.attackerScore) is { } tier) battle.attackerTier = tier.Type;
        }),
    ];

    RuzOriSaveData Arena => players.LocalPlayer!.data.ruzOriSaveData;
    /// <summary>
    /// Covers the battles of all saved cycles, not only the latest. It is evaluated lazily, so
    /// loops over it may change a battle's fields but must not add or remove entries.
    /// </summary>
    IEnumerable<PotentialBattleSDO> Battles => Arena.perCycleData.Values.SelectMany(cycle => cycle.potentialBattles.Values);

    /// Lowers the player's arena tier, unless he is a beginner, and compensates him. Needed for saves from before version 1.1.6, in which opponents began to
    /// wear artifacts.
    void Demote()
    {
        // Without a cycle there is nothing to lower, and Max() below would throw on the empty
        // keys. The former tier is read from trophyCliff, not from the cycle's trophies.
        if (Arena.perCycleData.Count == 0 || tiers.GetCurrentTierForScore(Arena.trophyCliff) is not { Type: var formerTier }) return;
        // Tiers that aren't listed, such as Bronze3, give null and end the migration without a
        // demotion or a message.
        TierType? next = formerTier switch
        {
            TierType.Silver1 => TierType.Bronze3,
            TierType.Silver2 => TierType.Bronze4,
            TierType.Silver3 => TierType.Silver1,
            TierType.Silver4 => TierType.Silver2,
            TierType.Gold1 => TierType.Silver2,
            TierType.Gold2 => TierType.Silver3,
            TierType.Gold3 => TierType.Silver4,
            TierType.Gold4 => TierType.Gold1,
            TierType.Gold5 or TierType.Diamond => TierType.Gold2,
            _ => null,
        };
        // The new tier's minimum becomes the cliff, and the cycle with the highest id gets 20
        // trophies more: a minimum of 400 gives 400 and 420. Older cycles keep their trophies.
        if (next is not { } tier || tiers.TierConfigByType(tier) is not { MinScore: var cliff }) return;
        (Arena.trophyCliff, Arena.perCycleData[Arena.perCycleData.Keys.Max()].trophies) = (cliff, cliff + 20);

        // The same amount is paid twice, so a Diamond player gets 30 diamonds and 30 tickets.
        var amount = formerTier == TierType.Diamond ? 30 : 20;
        var tickets = GameConsts.Energy.EnergyItemId(IPlayerEnergyManager.EnergyType.RuzOriArena);
        Write(1, "Migrations.ArenaChanges", new(RewardType.diamond, amount), new(RewardType.energy, amount, tickets));
        // The chest is that of the tier the player had before. It is copied so that the message
        // doesn't share the configuration's object.
        if (tiers.TierConfigByType(formerTier)?.Reward is { } chest) Write(2, "Migrations.ArenaChest", chest.GetCopy());
    }

    /// <summary>
    /// The text is translated now, so the message keeps the language in use when the migration
    /// runs.
    /// </summary>
    void Write(int number, string subject, params PlayerReward[] rewards) =>
        players.LocalPlayer!.AddMessageToPlayer($"migration.arena_demotion.{number}", $"{subject}.Title".Translate(), $"{subject}.Body".Translate(), rewards);

    /// Moves the setting for arena notifications from the device to the server.
    void MoveNotificationSetting()
    {
        const string former = "ln_ruzori";
        if (!PlayerPrefsHelper.GetBool(former)) return;
        try
        {
            // The server comes first: if this call throws, the old notification isn't cleared.
            backend.SetPlayerPref(IDeviceNotificationsHelper.NOTIF_ARENAS, true);
            reminders.ClearNotification(former, "ruzori_cycle_ended");
        }
        catch (Exception e)
        {
            // The exception ends here, so a failure doesn't reach the caller.
            BugsnagWrapper.BreadcrumbException("Failed at migrating player pref to firebase", e);
            VududuzLogger.LogReportedError("Failed at migrating player pref to firebase, check the breadcrumbs for more info");
        }
    }
}
