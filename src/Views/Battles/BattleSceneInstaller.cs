/*
 * Registers the services of a battle scene around the BattleInfo that the orchestrator currently
 * holds. InstallCommon binds that info, its map, and the engine with its state, controllers and
 * clock; Install then adds preloading, stories and listeners. The larger engine objects are bound
 * through factory methods, which fetch their dependencies from the scene's container. The
 * orchestrator must therefore have been given a battle before either method runs.
 */
using Game.Artifacts;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Shell;
using Game.Stages;
using Game.StaticData;
using Game.Widgets.Stories;
using Infrastructure.Chance;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Installs the services of a battle's scene. The board and the HUD install their own.
public sealed class BattleSceneInstaller() : SceneInstaller(IGameSceneManager.BATTLE_SCENE)
{
    /// <summary>
    /// Ids that tell apart the bindings of one interface, IBattlePlayerActionManager. Controllers
    /// looks up each manager by its id.
    /// </summary>
    public const string ManualActionManager = "ManualActionManager", AutoActionManager = "AutoActionManager", IntroActionManager = "IntroActionManager";

    public override void Install(Container services)
    {
        InstallCommon(services);
        services.Bind<IBattleDataPreloader, BattleDataPreloader>();
        services.Bind<IBattlePreloader, BattleFiguresPreloader>();
        services.Bind<CharacterStoryDialogViewModel>();
        services.BindAll<BattleStoryPresenter>();
        services.Bind<IBattleListener, QuickBattleProgressPresenter>();
        services.Bind<IBattleListener, StageLoadingAnalytics>();
    }

    /// Installs the services that every scene with a battle needs. Throws if the battle is invalid, before anything is displayed.
    public static void InstallCommon(Container services)
    {
        var info = services.Get<IBattleOrchestrator>().currBattleInfo ?? throw new InvalidOperationException("There is no battle to show.");
        // Created here rather than in a factory, because its map data is bound below and also goes
        // into BattleEngineUtils.
        var map = new BattleMapLoader(info, services.Get<IGameStaticDataContainer>());
        services.BindInstance(info);
        services.BindInstance<IBattleMapObjectProvider>(map);
        services.BindInstance(map.BattleMapData);
        services.Bind<ISceneContextSignalBus, SceneSignalBus>();
        // The random generator starts from the battle's own seed, not from a fresh one. The map
        // visuals are fetched with TryGet, so a scene without them can still build the engine.
        services.BindMethod(sceneContainer => new BattleEngineUtils(info, map.BattleMapData, new DefaultGameRandom(info.Seed),
            sceneContainer.TryGet<IBattleMapVisuals>())
        {
            CharacterFactory = sceneContainer.Get<ICharacterFactory>(),
            Artifacts = sceneContainer.Get<IPlayerArtifactsManager>(),
            StartingStatuses = sceneContainer.Get<IReadOnlyList<IStartingStatusSource>>(),
        });
        // The state and the map manager belong to BattleEngineUtils. These two bindings only
        // expose them, so that a service can ask for either one directly.
        services.BindMethod(sceneContainer => sceneContainer.Get<BattleEngineUtils>().BattleState);
        services.BindMethod(sceneContainer => sceneContainer.Get<BattleEngineUtils>().BattleMapManager);
        services.Bind<BattleContentCollector>();
        services.Bind<IBattlePlayerActionManager, AutomatedBattlePlayerActionManager>().WithId(AutoActionManager);
        services.BindMethod(Controllers);
        services.Bind<BattleClock>();
        services.BindMethod(sceneContainer =>
            new BattleEngine(sceneContainer.Get<BattleEngineUtils>(), sceneContainer.Get<BattleControllers>(), sceneContainer.Create<CompositeBattleListener>(),
                sceneContainer.Get<BattleClock>()));
    }

    static BattleControllers Controllers(Container sceneContainer)
    {
        var (info, preferences, multiBattles) = (sceneContainer.Get<BattleInfo>(), sceneContainer.Get<IBattlePreferencesProvider>(),
            sceneContainer.Get<IMultiBattleManager>());
        var scripted = sceneContainer.TryGet<IBattlePlayerActionManager>(IntroActionManager);
        // IsAutoBattleEnabled is a delegate, so each call sees the current values. One of three
        // cases is enough: an intro battle whose script is missing or used up, a running
        // multi-battle that wasn't asked to stop, or an enabled auto button together with the
        // player's setting. For example, a normal battle in a multi-battle with a requested stop
        // depends on the button and the setting alone, and a missing config counts as off.
        return new()
        {
            Automated = sceneContainer.Get<IBattlePlayerActionManager>(AutoActionManager),
            Manual = sceneContainer.TryGet<IBattlePlayerActionManager>(ManualActionManager),
            Scripted = scripted,
            IsAutoBattleEnabled = () => info.IsIntroBattle && scripted?.HasRemainingScriptedActions != true
                || multiBattles is { IsMultiBattleRunning: true, HasStopBeenRequested: false }
                || info.AutoButtonState == ButtonState.Enabled && preferences.GetCurrentBattleConfig()?.isAutoBattleEnabled == true,
        };
    }
}
