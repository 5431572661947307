using Game.Characters;
using Game.Missions;
using Game.Missions.Going;
using Game.Missions.Templates;
using Game.Passes;
using Game.QuickGo;
using Game.Screens.Routing;
using Infrastructure.Signals;
using Tests.Empire;
using Xunit;
using static Game.Missions.MissionType;
using static Game.QuickGo.GoOptionType;

namespace Tests.Missions;

/// With places that stand-ins have built.
public sealed class MissionGoTests
{
    [Fact]
    public void A_mission_leads_to_the_only_open_place_or_lets_the_player_choose() => KingdomJourneyTests.Play(day: 30, bindings: services => services.BindAll<Places>(), journey: (game, _) =>
    {
        var (signals, places) = (game.Kingdom.Get<IProjectContextSignalBus>(), game.Kingdom.Get<Places>());
        IReadOnlyList<QuickGoMenuOption> menu = [];
        (Mission? locked, SideQuestType? counted) = (null, null);
        using var listening = new Listening();
        listening.To<ShowQuickGoMenuSignal>(signals, asked => menu = asked.Options);
        listening.To<MissionGoLockedSignal>(signals, signal => locked = signal.mission);
        listening.To<BattlePassMissionsChangedSignal>(signals, signal => counted = signal.SideQuestType);

        Assert.Equal([OpenCampaign, OpenRovuvode, OpenRuzOri, OpenTowersArena, OpenPhantomPortals, OpenVazovidi, OpenGuildBoss], All(new() { missionType = CountHealHeroes }));
        Assert.Equal([OpenCampaign, OpenRuzOri, OpenTowersArena, OpenVazovidi], All(new() { missionType = CountDefeatEnemies, optionalEnemyFaction = [CharacterFaction.Pirates] }));
        Assert.Equal([OpenPhantomPortals], All(new() { missionType = CountDefeatEnemies, optionalEnemyFaction = [CharacterFaction.Phantoms] }));
        Assert.Equal([OpenCampaign, OpenSpecificArtifactRovuvode, OpenSpecificArtifactRovuvode, OpenSpecificArtifactRovuvode, OpenVazovidi], All(new() { missionType = CountWinArtifacts }));
        Assert.Equal([OpenEmpireStructure], All(new() { missionType = CountHatchDragonInDragonPitLevel, level = 3 }));
        Assert.Equal([GoToKingdom], All(new() { missionType = CountLoginForDays }));

        Assert.Equal([OpenCampaign, OpenRovuvode, OpenPhantomPortals, OpenVazovidi, OpenGuildBoss], Go(new() { missionType = CountHealHeroes }));
        Assert.Empty(Go(new() { missionType = QueryJoinOrCreateGuild }));
        Assert.Equal(new ShowGuildTabSignal(GuildTab.Bosses), places.Asked);
        Assert.Empty(Go(new() { missionType = CountTowersArenaBattlesPlayed }));
        Assert.Equal(CountTowersArenaBattlesPlayed, locked?.missionType);

        Assert.Empty(Go(new() { missionType = CountBattlePassLogin }));
        Assert.Equal(SideQuestType.BattlePassDaily, counted);

        places.Asked = null;
        Assert.Empty(Go(new() { missionType = QueryJoinOrCreateGuild }, SideQuestType.DailyTemplate));
        Assert.Null(places.Asked);

        IEnumerable<GoOptionType> All(MissionDto definition) =>
            game.Kingdom.Get<MissionGoOptions>().For(Make(definition, SideQuestType.BattlePassDaily)).Select(option => option!.OptionType);

        Mission Make(MissionDto definition, SideQuestType type) => MissionKinds.Create(game.Kingdom, definition with { goals = [new() { target = 5 }] }, type);

        IEnumerable<GoOptionType> Go(MissionDto definition, SideQuestType type = SideQuestType.BattlePassDaily)
        {
            menu = [];
            signals.Fire(new MissionGoPressedSignal(type, Make(definition, type)));
            game.Settled().Stack.CloseAllScreens();
            return menu.Select(option => option.OptionType);
        }
    });

    sealed class Places : IRoute<ShowRovuvodeSignal>, IRoute<ShowRuzOriSignal>, IRoute<ShowTowersArenaSignal>, IRoute<ShowVazovidiSignal>, IRoute<ShowGuildTabSignal>
    {
        public object? Asked { get; set; }

        public Task Open(ShowRovuvodeSignal signal) => Note(signal);
        public Task Open(ShowRuzOriSignal signal) => Note(signal);
        public Task Open(ShowTowersArenaSignal signal) => Note(signal);
        public Task Open(ShowVazovidiSignal signal) => Note(signal);
        public Task Open(ShowGuildTabSignal signal) => Note(signal);

        Task Note(object signal)
        {
            Asked = signal;
            return Task.CompletedTask;
        }
    }
}
