/*
 * Checks when the defending heroes and towers are uploaded, what is sent, and that a failed upload
 * stays owed until a later one succeeds. The test class is itself the backend: it is bound in a
 * scene container on top of the household's container, so the arena rules call it, and it records
 * each call with a typed result in heard. Setting isSilent makes those calls fail while still
 * recording them. Tests usually trigger work by signals on the household's bus, clear heard to
 * drop earlier traffic, and then count calls by function name.
 */
using System.Text.Json.Nodes;
using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Heroes.Card;
using Game.Players;
using Game.Shell;
using Infrastructure.Signals;
using Infrastructure.Values;
using Infrastructure.Versions;
using Infrastructure.Wiring;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

/// The uploaded defenders must be as strong as the heroes at home.
public sealed class DefenseUploadTests : IDisposable, IBackendServices
{
    const string Gate = "ruzori-player-setDefenseParty", Tower = "towersArena-player-setDefenseParty";

    readonly Household home = GrownPlayer.AtHome(180);
    readonly Container sceneContainer;
    /// <summary>
    /// Holds failed attempts as well, so a call in this list does not prove that the upload
    /// arrived. The pending flags in the save tell that.
    /// </summary>
    readonly List<(string Function, Dictionary<string, object?> Sent)> heard = [];
    bool isSilent;

    public DefenseUploadTests()
    {
        // The household's container is the parent, so the rules created here work on the same
        // player and signal bus as the tests, but get this class as their backend.
        sceneContainer = new("Test", home.Get<Container>());
        sceneContainer.BindInstance<IBackendServices>(this);
        sceneContainer.Bind<MainArenaRules>();
        sceneContainer.Bind<TowersArenaRules>();
        // The managers are taken from the rules bound above instead of being bound as types of
        // their own, so whoever asks for a manager gets one that belongs to its arena's rules.
        sceneContainer.BindMethod(arenas => (IRuzOriManager)arenas.Get<MainArenaRules>().Manager);
        sceneContainer.BindMethod(arenas => (ITowersArenaManager)arenas.Get<TowersArenaRules>().Manager);
        sceneContainer.Bind<IPlayerAssignmentManager, PlayerAssignmentManager>();
    }

    IProjectContextSignalBus Signals => home.Get<IProjectContextSignalBus>();
    ICharacter Guard => home.Player.AllCharacters[0];

    public void Dispose()
    {
        // The scene container goes first, because its objects still use services of the household.
        sceneContainer.Dispose();
        home.Dispose();
    }

    [Fact]
    public void A_change_of_gear_is_sent_when_the_card_closes_and_stays_owed_until_it_has_arrived()
    {
        // The guard must stand at the gate before Open, and heard is cleared afterwards because
        // opening may already upload. From here on, each recorded gate call is caused by a signal
        // of this test.
        Guard.Status = CharacterWorldStatus.RuzOriArena;
        Open();
        heard.Clear();
        // This hero is not among the gate's defenders, so a change of their gear must not lead to
        // an upload, even when the card closes.
        Signals.Fire(new CharacterEquipmentChangedSignal(home.Player.AllCharacters[1]));
        Signals.Fire(new CharacterCardClosedSignal());
        Assert.DoesNotContain(heard, call => call.Function == Gate);

        // Two changes while the card is open send nothing yet. They are collected into one upload
        // on closing, which fails here and must leave the pending flag set.
        Signals.Fire(new CharacterEquipmentChangedSignal(Guard));
        Signals.Fire(new CharacterEquipmentChangedSignal(Guard));
        Assert.DoesNotContain(heard, call => call.Function == Gate);
        isSilent = true;
        Signals.Fire(new CharacterCardClosedSignal());
        Assert.True(home.Player.data.ruzOriSaveData.pendingDefensePartyUpload);

        isSilent = false;
        heard.Clear();
        Signals.Fire(new CharacterCardClosedSignal());
        // The second closing must send nothing, since the first has paid the debt. Assert.Single
        // would fail on a repeated upload.
        Signals.Fire(new CharacterCardClosedSignal());
        var (_, sent) = Assert.Single(heard, call => call.Function == Gate);
        // Characters travel as a list of JSON strings, one per hero, while the artifacts are one
        // JSON string holding an array. The inner Assert.Single also shows that the guard is the
        // only hero sent.
        var hero = JsonNode.Parse(Assert.Single((List<string>)sent["characters"]!))!;
        Assert.Equal((Guard.BaseId, Guard.Level, (int)Guard.ClassId), ((int)hero["baseId"]!, (int)hero["level"]!, (int)hero["characterClass"]!));
        Assert.Equal(Guard.EquippedArtifacts.Count, JsonNode.Parse((string)sent["artifacts"]!)!.AsArray().Count);
        Assert.False(home.Player.data.ruzOriSaveData.pendingDefensePartyUpload);
    }

    /// Otherwise other players would still fight against heroes who have left.
    [Fact]
    public async Task A_gate_without_defenders_is_told_too()
    {
        var save = home.Player.data.ruzOriSaveData;
        // The build number is overwritten first, so that the last assertion proves that this
        // upload has stored the current one.
        save.defensePartyBuildNumber = "";
        foreach (var hero in home.Player.AllCharacters) hero.Status = CharacterWorldStatus.Reserves;
        Assert.True(await sceneContainer.Get<IPlayerAssignmentManager>().UploadDefenseParty());
        Assert.Empty((List<string>)Assert.Single(heard, call => call.Function == Gate).Sent["characters"]!);
        Assert.Equal(BuildInfo.BUILD_VERSION, save.defensePartyBuildNumber);
    }

    [Fact]
    public async Task A_defense_that_has_not_arrived_is_sent_when_the_player_next_looks()
    {
        var stats = sceneContainer.Get<MainArenaRules>().Stats;
        await stats.UpdateStatsFromBackend();
        isSilent = true;
        // This upload fails and remains owed. The next look at the stats sends it, and the look
        // after that finds nothing owed, so exactly one gate call is left.
        sceneContainer.Get<IPlayerAssignmentManager>().UpdateAssignmentStatusIfNeeded(CharacterWorldStatus.RuzOriArena, shouldUpdateImmediately: true);
        isSilent = false;
        heard.Clear();
        await stats.UpdateStatsFromBackend();
        await stats.UpdateStatsFromBackend();
        Assert.Single(heard, call => call.Function == Gate);
    }

    [Fact]
    public void All_towers_are_sent_once_and_then_whichever_has_changed()
    {
        Open();
        // Sorting makes the order of sending irrelevant, but a tower sent twice would still fail.
        // The empty pending list is why the second Open sends nothing.
        Assert.Equal([0, 1, 2, 3], Towers().Order());
        Assert.Empty(home.Player.data.TowersArenaSaveData.pendingDefensePartyUploads);

        heard.Clear();
        Open();
        Assert.Empty(Towers());
        var tower = home.Get<IEmpireConfigProvider>().GetStructureInstances(EmpireStructureType.DefenseTower).First(tower => tower.StructureClass == CharacterClasses.Wisdom);
        Signals.Fire(new EmpireStructureAssignmentsChangedSignal(tower.StructureId));
        // Distinct allows several calls for the changed tower, but none for a tower of another
        // class.
        Assert.Equal([(int)CharacterClasses.Wisdom], Towers().Distinct());

        IEnumerable<int> Towers() => heard.Where(call => call.Function == Tower).Select(call => (int)call.Sent["towerClass"]!);
    }

    [Fact]
    public void A_tower_that_was_finished_while_the_game_was_closed_is_sent_at_its_new_level()
    {
        var tower = home.Get<IEmpireConfigProvider>().GetStructureInstances(EmpireStructureType.DefenseTower)[0];
        var site = home.Get<IEmpireManager>().GetStructureData(tower);
        (site.level, site.construction) = (1, new EmpireConstructionSaveData { completeAtRoundedTimestamp = 1, targetLevel = 2 });
        var save = home.Player.data.TowersArenaSaveData;
        save.hasSeededInitialDefenseParties = true;
        save.pendingDefensePartyUploads.Clear();

        // Installs the home scene's services and starts them, since the construction is completed
        // at that point. The using declaration disposes this container before its parent, which
        // Dispose ends later.
        using var kingdom = new Container(IGameSceneManager.EMPIRE_SCENE, sceneContainer);
        new ArenaAtHomeInstaller().Install(kingdom);
        new KingdomLifeInstaller().Install(kingdom);
        kingdom.Start();
        Assert.Equal((tower.StructureClass, 2), heard.Where(call => call.Function == Tower)
            .Select(call => ((CharacterClasses?)(int)call.Sent["towerClass"]!, (int)call.Sent["towerLevel"]!)).Distinct().Single());
    }

    void Open() => sceneContainer.Create<DefensePartySyncer>().Initialize();

    string? IBackendServices.UserId { get => "own"; set { } }
    string? IBackendServices.ImpersonateId { get; set; }
    bool IBackendServices.IsAuthenticated => true;
    Dictionary<string, object?> IBackendServices.GetFunctionParamsDict() => [];
    Task<bool> IBackendServices.WaitUntilAuthenticated(CancellationToken cancellationToken, int timeoutMs) => Task.FromResult(true);
    string? IBackendServices.GetLastErrorByFuncName(string funcName) => null;

    /// <summary>
    /// Calls without a typed result succeed without being recorded, so they cannot be found in
    /// heard.
    /// </summary>
    Task IBackendServices.ExecuteRemoteFunctionWithData(
        string funcName, Dictionary<string, object?> paramsToSend, Action<object?>? onSuccess, Action<ErrorData>? onFailure, bool isAdminFunction, bool loginRequired) => Task.CompletedTask;

    Task<Result<T>> IBackendServices.ExecuteRemoteFunctionWithData<T>(string funcName, Dictionary<string, object?> paramsToSend, CancellationToken cancellationToken,
        bool isAdminFunction, bool loginRequired, bool useAdvancedJsonParser, bool ignoreReturnedData)
    {
        // Recording comes before the result is chosen, so a silent call is counted too. The
        // returned tasks are already completed, so awaiting them does not yield, and tests that
        // are not async can check the outcome right after a signal. One JSON answer serves each
        // function and is read as whatever type the caller wants.
        heard.Add((funcName, paramsToSend));
        return Task.FromResult(isSilent ? new Result<T>(new("silent"), ResultErrorReportMode.None) : new Result<T>(BackendJsonSerializer.Read<T>("""{ "success": true, "events": [{ "id": 1, "endDate": 4000000000000 }] }""")!));
    }
}
