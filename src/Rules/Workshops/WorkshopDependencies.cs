/*
 * Bundles the services that the Workshop base class gets through its constructor and shares with
 * subclasses. Kingdom is lazy, so the empire manager is only requested when a workshop first needs
 * its building.
 */
using Game.Analytics;
using Game.Completion;
using Game.Empire;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Workshops;

public sealed record WorkshopDependencies(
    WorkshopConfig Plan, ILocalPlayerProvider Players, Lazy<IEmpireManager> Kingdom, ISimpleRewardsHandler Rewards, ISaveGameService Saves, ITimeProvider Clock,
    IEventScheduler Scheduler, IDeviceNotificationsHelper Reminders,
    IPlayerSideQuestManager Missions, IAnalyticsManager Analytics, IProjectContextSignalBus Signals);
