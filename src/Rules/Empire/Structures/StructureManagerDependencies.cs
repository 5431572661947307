using Game.Analytics;
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Empire.Structures;

/// The services needed by every building. Additional ones are parameters of the building's own constructor.
public sealed record StructureManagerDependencies(
    ILocalPlayerProvider localPlayerProvider,
    IAnalyticsManager analyticsManager,
    ITimeProvider timeProvider,
    ISaveGameService saveGameService,
    IProjectContextSignalBus signalBus,
    IEmpireManager empireManager,
    IEventScheduler constructionScheduler,
    IEmpireConfigProvider configProvider,
    IEmpireStructureAssignmentsManager empireStructureAssignmentsManager,
    IPlayerSideQuestManager sideQuestManager,
    IDeviceNotificationsHelper deviceNotificationsHelper,
    IEmpireBuildersManager buildersManager);
