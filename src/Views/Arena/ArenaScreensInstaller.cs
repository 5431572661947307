using Engine;
using Game.Arena.Attack;
using Game.Arena.Defense;
using Game.Arena.Pages;
using Game.Arena.Results;
using Game.Battles;
using Game.Battles.Starts;
using Game.Completion.Actions;
using Game.GetMore;
using Game.Installers;
using Game.PartySelection;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena;

sealed class ArenaScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<RuzOriUIController>();
        services.BindAll<TowersArenaUIController>();
        services.BindScreen<ArenaInfoPopupView, ArenaInfoPopupPayload, ArenaInfoPopupPayload>(ArenaInfoScene.Name, rules => rules);
        services.BindAll<RuzOriArenaPlayModesListItemViewModel>();
        services.BindAll<TowersArenaPlayModesListItemViewModel>();
        services.BindAll<ArenaDefenseParty>().NonLazy();
        services.BindAll<TowersArenaDefenseParty>();
        services.BindAll<ArenaCompletionViewSource>();
        services.Bind<IGetMoreSource, ArenaGetMoreSource>();
    }
}

/// Installs the arena's services for the whole game, since results can be shown before the kingdom is loaded.
sealed class ArenaResultsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IRuzOriUIController, ArenaScreenOpener>();
        services.BindAll<ArenaResultHandler>().NonLazy();
        services.BindAll<ArenaBattleStartRules>();
    }
}

sealed class RuzOriInstaller() : SceneInstaller(ArenaScene.RuzOri)
{
    public override void Install(Container services) => services.InstallArena<MainArenaRules, ArenaDefenseParty>();
}

sealed class TowersArenaInstaller() : SceneInstaller(ArenaScene.TowersArena)
{
    public override void Install(Container services) => services.InstallArena<TowersArenaRules, TowersArenaDefenseParty>();
}

static class ArenaContainerExtensions
{
    /// Installs the services of an arena's screen. TMode contains the arena's rules, and TDefense manages the party that defends the player there.
    public static void InstallArena<TMode, TDefense>(this Container services) where TMode : ArenaRules where TDefense : class, IArenaDefenseParty
    {
        services.BindMethod<ArenaRules>(sceneContainer => sceneContainer.Get<TMode>());
        services.BindMethod<IArenaDefenseParty>(sceneContainer => sceneContainer.Get<TDefense>());
        services.Bind<ArenaOpponentsService>();
        services.Bind<ArenaAttack>();
        services.Bind<DefensePartySelectionOpener>();
        services.Bind<ArenaUnavailableViewModel>();
        services.Bind<ArenaVictoriesProgressBarViewModel>();
        services.Bind<RuzOriLeaderboardViewModel>();
    }
}

/// The special rules for starting battles in the arenas: they need a connection, and the arena's weekly cycle must not have ended while the player was
/// choosing his party.
sealed class ArenaBattleStartRules(MainArenaRules arena, TowersArenaRules raids, StructurePartyPersistDiagnostics diagnostics,
    IErrorDialogs errorDialogs, FrameLoop loop)
    : IBattleModeOptions
{
    public bool NeedsConnection => true;

    public bool Supports(IBattleStageData stage) => stage is RuzOriBattleStageData or TowersArenaBattleStageData;

    /// True if the battle can still begin. False if the arena's weekly cycle has ended while the player was choosing his party.
    public bool IsStillAvailable(BattleInfo battle)
    {
        var rules = ModeOf(battle);
        if (rules.CycleOf(battle) == rules.Manager.CurrentCycleId) return true;
        if (rules.Stats.IsCycleInProgress) CharacterAlertDialog.LoadOkDialog("Arena.NewCycle".Translate(), "Arena.CycleEndedAfterBattleTitle".Translate());
        else errorDialogs.DisplayCycleEnded();
        return false;
    }

    public bool Start(BattleInfo battle, bool isMultiBattle, IBattleStarter starter)
    {
        var rules = ModeOf(battle);
        if (!rules.Battles.BeginBattle(battle)) return false;
        if (rules == raids) diagnostics.MarkBattleStartAccepted(battle.BattleConfigKey ?? "", (float)loop.UnscaledTime);
        return true;
    }

    ArenaRules ModeOf(BattleInfo battle) => arena.CardOf(battle) is not null ? arena : raids;
}
