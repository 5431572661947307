/*
 * A lord without a guild only joins one, and uses it from the next visit on. A member refreshes
 * the activities, takes the chest, shops, sends a message if a quest asks for it, and then fights
 * the daily and the weekly boss. Both bosses share the method Fight and differ in category and
 * kind of keys.
 */
using Game.Campaign;
using Game.Chat;
using Game.GuildBosses;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.Guilds.Joining;
using Game.Identity;
using Game.Missions;
using Game.Players.Energy;
using Game.Shop;

namespace Tests.Years;

/// Joins the first open guild, opens its chest, buys in its shop and fights its bosses.
sealed class GuildHabit : Habit
{
    public override void Visit(Lord lord)
    {
        if (!lord.IsOpen(UnlockItemType.Guilds) || lord.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer is not { } player) return;
        if (!player.HasGuild)
        {
            Join(lord);
            return;
        }
        var activities = lord.Get<IGuildActivitiesManager>();
        lord.Manor.Do(activities.RefreshData);
        // Gives the refresh a few frames before the chest and the shop are used.
        lord.Manor.Frames(3);
        lord.Manor.Do(() =>
        {
            activities.GetChest(shouldCollect: true);
            var shop = lord.Get<IGuildShopManager>();
            shop.Refresh();
            shop.HandleClaim();
            var goods = shop.ViewModelItems.Where(tile => !tile.ShouldShowPurchasedOverlay).ToList();
            // This only leaves the lambda, so the message and the boss battles still follow.
            if (goods.Find(tile => lord.IsMissing(tile.Purchasable.Rewards)) is { } dream && !lord.Get<PurchaseService>().CanPay(dream.Purchasable)) return;        // saves guild coins for it
            // True sorts after false, so the descending order puts goods with missing rewards
            // first.
            foreach (var tile in goods.OrderByDescending(tile => lord.IsMissing(tile.Purchasable.Rewards)))
                if (lord.Get<PurchaseService>().CanPay(tile.Purchasable)) lord.Get<PurchaseService>().TryPurchase(tile.Purchasable);
        });
        if (lord.Wishes.Any(quest => quest.questID == MissionType.CountSendMessageToYourGuild))
            lord.Manor.Run(() => lord.Get<GuildChatViewModel>().SendMessage("Good morning!"));
        Fight(lord, GuildBossCategory.DailyGuildBoss, IPlayerEnergyManager.EnergyType.Guild);
        if (lord.IsOpen(UnlockItemType.WeeklyGuildBoss)) Fight(lord, GuildBossCategory.WeeklyGuildBoss, IPlayerEnergyManager.EnergyType.GuildWeeklyRaid);
    }

    static void Join(Lord lord)
    {
        var found = lord.Manor.Run(() => lord.Get<IGuildBackendServices>().GetGuildsForUser(GuildJoinType.Open));
        // The type is checked again on the results, so a guild that isn't open is passed over even
        // if the backend lists it.
        if (!found.IsOk || found.Value.FirstOrDefault(guild => guild.joinType == GuildJoinType.Open) is not { } guild) return;
        var joining = lord.Get<IGuildJoinHandler>();
        // If the checks fail, a completed task takes the place of joining, and the lord tries
        // again on his next visit.
        lord.Manor.Run(() => joining.RunPreJoinChecks(guild.memberCount, guild.requiredPower, isInvite: false) ? joining.HandleGuildJoin(guild.guildId!, guild.displayName!, guild.joinType, new()) : Task.CompletedTask);
    }

    static void Fight(Lord lord, GuildBossCategory category, IPlayerEnergyManager.EnergyType keys)
    {
        var (data, stages) = (lord.Get<IGuildBossDataManager>(), lord.Get<GuildBossStageFactory>());
        lord.Manor.Run(() => data.LoadCurrentCycleDataAsync(category, default));
        // The cycle can only be read after it was loaded. Without one there is neither a battle
        // nor a chest.
        if (data.GetCurrentCycleData(category) is not { } cycle) return;
        // Five battles are the limit for each visit, even if keys remain.
        for (var battles = 0; battles < 5 && lord.Get<IGuildBossBattleService>().IsBossAvailable(category) && lord.Get<IEnergyManagerProvider>().GetEnergyManager(keys).EnergyRemaining > 0; battles++)
        {
            // Read before each battle, as a victory may have unlocked the next difficulty. A boss
            // without an entry starts on Easy.
            var hardest = lord.Data.GuildBossMaxUnlockedDifficultyPerType.TryGetValue(cycle.bossType, out var open) ? open : GuildBossDifficulty.Easy;
            // Only a missing stage or a battle that didn't take place ends the loop. After a
            // defeat he tries again while he has keys.
            if (stages.Make(category, cycle.bossType, hardest, cycle.Group) is not { } stage || lord.Fight(new(stage, SagaDifficulty.Normal)
            {
                battleConfigKey = GuildBossStageFactory.ConfigKey,
                partyKeyPrefix = GuildBossStageFactory.GetPartyKeyPrefix(cycle.bossType, cycle.Group),
                guildBossDifficulty = hardest,
                guildBossCategory = category,
                guildBossType = cycle.bossType,
            }) == null) break;
            lord.Manor.Frames(3);
        }
        // The chests are tried even if no battle was fought in this visit.
        lord.Manor.Run(() => lord.Get<GuildBossChestOpener>().Open(category, cycle.bossType, cycle.Group, GuildBossDifficultyExtensionMethods.ORDERED, default));
    }
}
