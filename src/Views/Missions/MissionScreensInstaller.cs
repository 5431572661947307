/*
 * Registers the services of the quest screens, the quest tab's badge, the home screen's quest
 * parts and the quest notifications with the container. Consumers that ask for an interface, such
 * as IMissionToastSource, get the quest implementation bound to it here.
 */
using Game.GetMore;
using Game.Home;
using Game.Installers;
using Game.Missions.Bar;
using Game.Missions.Going;
using Game.Missions.List;
using Game.Missions.Toasts;
using Game.Notifications.Toasts;
using Infrastructure.Wiring;

namespace Game.Missions;

sealed class MissionScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        // Transient, since the selected QuestType and the event subscribers belong to one screen
        // and must not be shared.
        services.Bind<MissionsListViewModel>().Transient();
        services.BindAll<MissionsListUIController>();
        services.BindAll<QuestsTabBadge>();
        services.Bind<HeroTaskFinder>();
        services.Bind<QuestNavigator>();
        services.Bind<MissionGoOptionsProvider>();
        services.Bind<IGetMoreSource, QuestsGetMoreSource>();
        services.Bind<MissionsGoHandlerAggregator>().NonLazy();
        services.Bind<NextMissionViewModel>().NonLazy();
        services.Bind<MissionStoryHandler>().NonLazy();
        services.Bind<IHomeHudPart, NextMissionView.Part>();
        services.Bind<IHomeHudPart, QuestsBubbleView.Part>();
        services.Bind<IMissionToastSource, MissionToasts>();
    }
}
