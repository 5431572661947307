/*
 * Plays dungeon battles in three phases: ordinary dungeons for energy, then seasonal bosses for
 * their currency, then phantom portals for crystals. All of them go through Fight, whose result
 * steers the loops: true for a victory, false for a defeat, null if no battle took place. Only a
 * victory keeps the loop of a boss or portal going, while an ordinary dungeon that was lost is
 * just left out for the rest of the visit.
 */
using Game.Battles;
using Game.Campaign;
using Game.Dungeons;
using Game.LiveEvents;
using Game.MiniEvents;
using Game.Missions;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;

namespace Tests.Years;

/// Spends half of the energy in the open dungeons by turns, and every second time in one that counts for a live event. Portals and seasonal bosses have their
/// own keys.
sealed class DungeonsHabit : Habit
{
    public override int Order => 55;

    public override void Visit(Lord lord)
    {
        var dungeons = lord.Get<IRovuvodeDefinitionModelProvider>();
        var open = dungeons.GetAll(includeSeparatePlayModes: false).Where(dungeon => dungeon.IsTimeFrameActive && lord.IsOpen(dungeon.Category.ToMainScreenUnlockableItemType())
            && !lord.Get<IUnlockConditionsManager>().GetLockedDataForRovuvodeCategory(dungeon.Category).IsLocked).ToList();
        var events = lord.Get<ILiveEventsManager>().AllLiveEvents.Where(activeEvent => activeEvent.IsLive).Select(activeEvent => activeEvent.MissionType).ToHashSet();
        // The mission type of the dungeon itself takes precedence over that of its category.
        // Accessories and dragon food also count through events of their own.
        var contested = open.Where(dungeon => (dungeon.Type.GetMissionType() ?? dungeon.Category.GetMissionType()) is { } contest && events.Contains(contest)
            || dungeon.Category == RovuvodeCategory.Accessories && events.Contains(MissionType.AccessoriesHuntEvent)
            || dungeon.Category == RovuvodeCategory.DragonFood && lord.Get<IMiniEventsManager>().ActiveEventsViewModels.Any(running => running.Type == SideQuestType.MiniEventDragons)).ToList();
        // The turn starts at the number of battles so far, so the rotation doesn't begin with the
        // same dungeon on each visit. Half is fixed here: with 101 energy it is 50, and fights go
        // on while more than 50 remain.
        var (half, turn) = (lord.Energy.EnergyRemaining / 2, lord.Battles);
        for (var wins = 0; open.Count > 0 && wins < lord.WinsPerVisit / 2 && lord.Energy.EnergyRemaining > half; turn++)
        {
            // With three open dungeons, the odd turns 1, 3 and 5 take the indices 0, 1 and 2, and
            // the even turns the first contested one. If none is contested, even turns use the
            // same formula, so 2 and 3 both take index 1.
            var dungeon = (turn % 2 == 0 ? open.Find(contested.Contains) : null) ?? open[turn / 2 % open.Count];
            if (Fight(lord, dungeon) is not { } isWon) break;
            if (isWon) wins++;
            else open.Remove(dungeon);
        }

        foreach (var boss in lord.Get<IMiniEventsManager>().ActiveEventsViewModels.Select(running => running.SeasonalBossType).OfType<RovuvodeType>().ToList())
            while (lord.Player.itemAmount(PurchaseableItemTypes.SeasonalBossBattleCurrency, ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY) > 0 && Fight(lord, dungeons.GetByType(boss)!) == true) { }

        if (lord.IsOpen(UnlockItemType.PhantomTrials))
            foreach (var portal in dungeons.GetAllByCategory(RovuvodeCategory.Phantom).Where(portal => portal.IsTimeFrameActive))
                while (lord.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PhantomCrystal).EnergyRemaining > 0 && Fight(lord, portal) == true) { }
    }

    /// Fights on the highest unlocked level or, after a defeat, on the one before. Null if he can't pay for it.
    static bool? Fight(Lord lord, RovuvodeDefinitionModel dungeon)
    {
        var progress = lord.Get<IRovuvodeProgressManager>();
        // At least one difficulty must be unlocked, as Last throws otherwise.
        var difficulty = dungeon.Category.Difficulties.Last(each => progress.IsDifficultyUnlocked(dungeon.Type, each));
        // The level is an index from zero, so with ten definitions it is capped at 9.
        var level = Math.Min(progress.GetRovuvodeLevel(dungeon.Type, difficulty), dungeon.LevelDefinitions.Count - 1);
        // Runs twice at most: a defeat on level 7 leads to one attempt on level 6, and its result
        // is final. On level 0 there is nothing easier, so the first defeat counts.
        for (var isFirst = true; ; isFirst = false, level--)
        {
            var battle = lord.Fight(new(dungeon.LevelDefinitions[level].StageData, difficulty)
            {
                battleConfigKey = PlayerPartyKeyProvider.ROVUVODE_PARTY_KEY,
                partyKeyPrefix = PlayerPartyKeyProvider.GetRovuvodePartyKeyPrefix(dungeon.Type),
                didCompleteBefore = progress.GetRovuvodeProgress(dungeon.Type, difficulty).GetTimesCompleted(level) > 0,
            });
            if (battle == null) return null;
            if (battle.result == BattleInfoResult.Victory) return true;
            if (!isFirst || level == 0) return false;
        }
    }
}
