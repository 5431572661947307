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
        services.BindAll<ArenaInfoUIController>();
        services.BindAll<RuzOriArenaPlayModesListItemViewModel>();
        services.BindAll<TowersArenaPlayModesListItemViewModel>();
        services.BindAll<GateDefense>().NonLazy();
        services.BindAll<TowerDefense>();
        services.BindAll<ArenaCompletionViews>();
        services.Bind<IGetMoreSource, ArenaGetMoreSource>();
    }
}

/// After a battle the kingdom may still be on its way.
sealed class ArenaResultsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IRuzOriUIController, WayToArena>();
        services.BindAll<ArenaResults>().NonLazy();
        services.BindAll<ArenaActions>();
    }
}

sealed class RuzOriInstaller() : SceneInstaller(ArenaScene.RuzOri)
{
    public override void Install(Container services) => services.InstallArena<RuzOriMode, GateDefense>();
}

sealed class TowersArenaInstaller() : SceneInstaller(ArenaScene.TowersArena)
{
    public override void Install(Container services) => services.InstallArena<TowersArenaMode, TowerDefense>();
}

static class ArenaServices
{
    /// What both screens have, each for its own arena.
    public static void InstallArena<TMode, TDefense>(this Container services) where TMode : ArenaMode where TDefense : class, IArenaDefense
    {
        services.BindMethod<ArenaMode>(scene => scene.Get<TMode>());
        services.BindMethod<IArenaDefense>(scene => scene.Get<TDefense>());
        services.Bind<ArenaOpponents>();
        services.Bind<ArenaAttack>();
        services.Bind<DefenseEditing>();
        services.Bind<ArenaEmptyState>();
        services.Bind<ArenaVictoriesProgressBarViewModel>();
        services.Bind<RuzOriLeaderboardViewModel>();
    }
}

/// A battle of the arenas begins with a mark in the save, and is never fought again from its result.
sealed class ArenaActions(RuzOriMode arena, TowersArenaMode raids, StructurePartyPersistDiagnostics diagnostics, IErrorDialogs errorDialogs, FrameLoop loop)
    : IPartySelectionExtras
{
    public bool NeedsConnection => true;

    public bool Fits(IBattleStageData stage) => stage is RuzOriBattleStageData or TowersArenaBattleStageData;

    /// The next season may have begun while the heroes were chosen.
    public bool IsStillThere(BattleInfo battle)
    {
        var mode = ModeOf(battle);
        if (mode.CycleOf(battle) == mode.Manager.CurrentCycleId) return true;
        if (mode.Stats.IsCycleInProgress) CharacterAlertDialog.LoadOkDialog("Arena.NewCycle".Translate(), "Arena.CycleEndedAfterBattleTitle".Translate());
        else errorDialogs.DisplayCycleEnded();
        return false;
    }

    public bool Start(BattleInfo battle, bool isMultiBattle, IBattleStarter starter)
    {
        var mode = ModeOf(battle);
        if (!mode.Battles.BeginBattle(battle)) return false;
        if (mode == raids) diagnostics.MarkBattleStartAccepted(battle.BattleConfigKey ?? "", (float)loop.UnscaledTime);
        return true;
    }

    ArenaMode ModeOf(BattleInfo battle) => arena.CardOf(battle) is not null ? arena : raids;
}
