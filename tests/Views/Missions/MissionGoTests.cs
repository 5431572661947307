/*
 * Checks where the Go button of a mission leads. The first test asks the options provider for the
 * places of a mission, then fires the pressed signal and records which answer comes back: a menu,
 * an opened screen, a locked notice or a counted mission. The other two run the quest navigator's
 * action, once following the tutorial hand to its goal and once reading why a place is still
 * locked. Missions are built through MissionTypeRegistry with a goal of 5, so that definitions
 * need to name little more than their type.
 */
using Game.Artifacts.Dressing;
using Game.Campaign;
using Game.Characters;
using Game.MiniEvents;
using Game.Missions;
using Game.Missions.Going;
using Game.Missions.Templates;
using Game.Passes;
using Game.QuickGo;
using Game.Talents;
using Game.Tutorials;
using Infrastructure.Signals;
using Tests.Empire;
using Xunit;
using static Game.Missions.MissionType;
using static Game.QuickGo.GoOptionType;

namespace Tests.Missions;

public sealed class MissionGoTests
{
    [Fact]
    public void A_mission_leads_to_the_only_open_place_or_lets_the_player_choose() => KingdomJourneyTests.Play(day: 30, journey: (game, player) =>
    {
        // At 39 the arena is still locked. All lists it nevertheless, while Go must leave it out,
        // and that difference is what the second half checks.
        player.data.level = 39;                                   // the Raids Arena unlocks at the next level
        var signals = game.Kingdom.Get<IProjectContextSignalBus>();
        var hasOpened = false;
        IReadOnlyList<QuickGoMenuOption> menu = [];
        (Mission? locked, SideQuestType? counted) = (null, null);
        // The handlers write to the locals above, and Go and the assertions read them after a
        // signal has been fired. The set is disposed with the test and ends the subscriptions.
        using var subscriptionSet = new SubscriptionSet();
        subscriptionSet.To<ShowQuickGoMenuSignal>(signals, asked => menu = asked.Options);
        subscriptionSet.To<MissionGoLockedSignal>(signals, signal => locked = signal.mission);
        subscriptionSet.To<BattlePassMissionsChangedSignal>(signals, signal => counted = signal.sideQuestType);

        Assert.Equal([OpenCampaign, OpenRovuvode, OpenRuzOri, OpenTowersArena, OpenPhantomPortals, OpenVazovidi, OpenGuildBoss], All(new() { missionType = CountHealHeroes }));
        // The faction narrows the places: pirates leave four of the seven above, phantoms just
        // their portals.
        Assert.Equal([OpenCampaign, OpenRuzOri, OpenTowersArena, OpenVazovidi], All(new() { missionType = CountDefeatEnemies, optionalEnemyFaction = [CharacterFaction.Pirates] }));
        Assert.Equal([OpenPhantomPortals], All(new() { missionType = CountDefeatEnemies, optionalEnemyFaction = [CharacterFaction.Phantoms] }));
        Assert.Equal([OpenCampaign, OpenSpecificArtifactRovuvode, OpenSpecificArtifactRovuvode, OpenSpecificArtifactRovuvode, OpenVazovidi], All(new() { missionType = CountWinArtifacts }));
        Assert.Equal([OpenEmpireStructure], All(new() { missionType = CountHatchDragonInDragonPitLevel, level = 3 }));
        // GoToKingdom is the answer for a mission without a place of its own, which the search for
        // forgotten types below relies on.
        Assert.Equal([GoToKingdom], All(new() { missionType = CountLoginForDays }));
        // Gathers the daily, weekly and cycle missions of the configured passes, so that newly
        // added content is checked without a change here.
        var tasks =
            from pass in game.Kingdom.Get<PassConfigurationsHolder>().PassConfigurations
            from season in pass.CycleDefinitions
            from slot in season.DailyMissionSlots.Concat(season.WeeklyMissionSlots).Concat(season.CycleMissionsSlots)
            from task in slot.missions.Missions
            select task;
        // A task of a pass or mini event that falls back to GoToKingdom has no known place. Except
        // also removes duplicates, so the failure message names each type once.
        var forgotten = tasks.Concat(RealContent.Tables.Rows<MiniEventDataObject>().Values.SelectMany(one => one.Missions!.Missions))
            .Where(task => All(task).Contains(GoToKingdom)).Select(task => task.missionType)
            .Except([CountLoginForDays]);                         // completed by returning on another day
        Assert.True(!forgotten.Any(), $"MissionGoOptionsProvider doesn't know where to do {string.Join(", ", forgotten)}");

        // Six of the seven places remain for the same mission: the arena needs level 40 and the
        // player has 39.
        Assert.Equal([OpenCampaign, OpenRovuvode, OpenRuzOri, OpenPhantomPortals, OpenVazovidi, OpenGuildBoss], Go(new() { missionType = CountHealHeroes }));
        // A mission with a single open place skips the menu and goes there directly, hence an
        // empty menu together with an opened screen.
        Assert.Empty(Go(new() { missionType = QueryJoinOrCreateGuild }));
        Assert.True(hasOpened);
        // Its one place is locked, so neither a menu nor a choice comes up and the locked signal
        // carries the mission instead.
        Assert.Empty(Go(new() { missionType = CountTowersArenaBattlesPlayed }));
        Assert.Equal(CountTowersArenaBattlesPlayed, locked?.missionType);

        // A login has no place to go to. Pressing Go counts it and reports the list it belongs to.
        Assert.Empty(Go(new() { missionType = CountBattlePassLogin }));
        Assert.Equal(SideQuestType.BattlePassDaily, counted);

        // The same mission opened a screen above as a battle pass mission. As a daily quest it
        // must open nothing through this signal.
        Assert.Empty(Go(new() { missionType = QueryJoinOrCreateGuild }, SideQuestType.DailyTemplate));
        Assert.False(hasOpened);

        // Asks the provider directly, without firing a signal, so locked places are included.
        IEnumerable<GoOptionType> All(MissionDto definition) =>
            game.Kingdom.Get<MissionGoOptionsProvider>().For(Make(definition, SideQuestType.BattlePassDaily)).Select(option => option!.OptionType);

        // The goals are replaced in a copy, so a definition taken from the real tables stays as it
        // is.
        Mission Make(MissionDto definition, SideQuestType type) => MissionTypeRegistry.Create(game.Kingdom, definition with { goals = [new() { target = 5 }] }, type);

        IEnumerable<GoOptionType> Go(MissionDto definition, SideQuestType type = SideQuestType.BattlePassDaily)
        {
            // Emptied first, since a press that shows no menu would otherwise return the options
            // of the press before.
            menu = [];
            signals.Fire(new MissionGoPressedSignal(type, Make(definition, type)));
            // Has to be read before the screens are closed. A screen that is still on its way
            // counts as opened too.
            hasOpened = game.Settled().Stack.TopScreen is not null || game.Stack.IsScreenAboutToShow;
            // Waits for a screen in transition before closing, so that it can't appear during the
            // next press.
            game.Until(() => !game.Stack.IsScreenAboutToShow, "the place").Stack.CloseAllScreens();
            return menu.Select(option => option.OptionType);
        }
    });

    /// <summary>
    /// The number is how many hands have to be followed: the second click must end at the artifact
    /// dialog, the third at the talent tree.
    /// </summary>
    [Theory]
    [InlineData(AttemptUpgradeArtifact, 2, typeof(ArtifactEquipDialogView))]
    [InlineData(UnlockTalents, 3, typeof(TalentTreeView))]
    public void In_the_army_a_hand_leads_on_to_what_is_to_be_done(MissionType type, int clicks, Type goal) => KingdomJourneyTests.Play(day: 1, journey: (game, _) =>
    {
        var mission = MissionTypeRegistry.Create(game.Kingdom, new() { missionType = type, goals = [new() { target = 5 }] }, SideQuestType.DailyTemplate);
        game.Open(() =>
        {
            game.Kingdom.Get<QuestNavigator>().ActionFor(mission)!();
            return Task.CompletedTask;
        });
        for (var click = 1; click <= clicks; click++)
        {
            // The hand is looked for anew before each click, because the click before has led to
            // another place or screen.
            game.Settled().Until(() => TutorialHandTargetFinder.Find(game.Host) is not null, $"the hand, click {click}").SavePicture($"Go-{type}-{click}");
            var point = TutorialHandTargetFinder.Find(game.Host)!.Value;
            game.Click(point.X, point.Y);
        }
        game.Until(() => goal.IsInstanceOfType(game.Stack.TopScreen), goal.Name);
    });

    [Fact]
    public void A_quest_for_a_locked_place_tells_when_that_opens() => KingdomJourneyTests.Play(day: 7, journey: (game, player) =>
    {
        // One level below the arena's 17, while the cleared stages lock what depends on the
        // campaign. Both kinds of reason can thus be read from one player.
        player.data.level = 16;
        player.data.GetSagaProgressData(SagaDifficulty.Normal).stageProgresses.Clear();
        (MissionType, string)[] reasons =
        [
            (FightInArena, "Unlocks at Player level 17"), (WinPhantomPortalBattles, "Unlocks at Player level 24"), (LevelUpHeroes, "Win stage 1-8 first"),
            (QueryUpgradeAnyPillarsOfPowerBonusToLevel, "Win stage 5-12 first"),
        ];
        foreach (var (type, reason) in reasons)
        {
            var mission = MissionTypeRegistry.Create(game.Kingdom, new() { missionType = type, goals = [new() { target = 5 }] }, SideQuestType.DailyTemplate);
            game.Open(() =>
            {
                // A locked place still gives an action; running it is what shows the reason.
                game.Kingdom.Get<QuestNavigator>().ActionFor(mission)!();
                return Task.CompletedTask;
            });
            game.See(reason).Settled().SavePicture($"Go-Locked-{type}");
            // The notice has to be gone before the next quest is tried, so each round starts from
            // the same state.
            game.Tap("OK").Miss(reason);
        }
    });
}
