/*
 * Binds inactive implementations for features such as cloud saves, summons and tutorials, so that
 * classes that take these interfaces in their constructors can still be created. Callers therefore
 * need no null checks for a missing feature. When a real implementation is added, its binding has
 * to take the place of the one here.
 */
using Game.Analytics;
using Game.Arena;
using Game.Artifacts;
using Game.Cloud;
using Game.CloudSaves;
using Game.Empire;
using Game.Empire.Raids;
using Game.Explore;
using Game.GuildBosses;
using Game.HexIsland;
using Game.Inbox;
using Game.LiveEvents;
using Game.Missions;
using Game.Notifications;
using Game.Passes;
using Game.Stages;
using Game.Summons;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Installers;

/// Stand in their places and do nothing. Each goes when its feature comes.
sealed class FeaturesToComeInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IABTests, NoABTests>();
        services.Bind<IAnalyticsManager, NoAnalytics>();
        services.Bind<IArtifactMigrationManager, NoArtifactMigration>();
        services.Bind<ICloudSaves, NoCloudSaves>();
        services.Bind<IDeviceNotificationsHelper, NoDeviceNotifications>();
        services.Bind<IEmpireManager, NoEmpire>();
        services.Bind<IExploreSceneIntroLoader, NoExploreIntro>();
        services.Bind<IGuildBossBattles, NoGuildBosses>();
        // InboxRewardClaimer takes this interface in its constructor and asks it to suppress
        // points while it grants certain rewards.
        services.Bind<ILiveEventsActionsNotifier, NoLiveEventPoints>();
        services.Bind<IMessagesBackendServices, NoMessagesBackend>();
        services.Bind<IMultiBattleManager, NoMultiBattles>();
        services.Bind<IPassManagerProvider, NoPasses>();
        services.Bind<IPlayerSideQuestManager, NoMissions>();
        services.Bind<IPlayerSummonManager, NoSummons>();
        services.Bind<IPveRecommendedArtifactsManager, NoRecommendedArtifacts>();
        // NoSummons also serves as IPlayerSummonManager above, so both bindings must be replaced
        // before the class can go.
        services.Bind<ISummonsListOpener, NoSummons>();
        services.Bind<IVazovidiManager, NoHexIsland>();
        // No interface is named here, so check what the class implements before removing this
        // line.
        services.BindAll<NoRuzOri>();
        services.Bind<ITowerAttackOrchestrator, NoTowerAttacks>();
        services.Bind<ITutorialService, NoTutorials>();
    }
}
