/*
 * Registers the services of live events in the project's container, so that other code receives
 * them by interface instead of creating them. The pass granter is bound under its base class
 * RewardGranterBase, and the mapper under the general IMapper, so they are requested as such and
 * not by their own types. Both managers are marked NonLazy, so they don't wait for a first
 * request.
 */
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.GuildEvents;
using Game.LiveEvents.Online;
using Game.Rewards.Grants;
using Infrastructure.Cloud;
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.LiveEvents;

sealed class LiveEventsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IMapper, LiveEventDataMapper>();
        services.Bind<RewardGranterBase, LiveEventPassGranter>();
        services.BindAll<RecentEventsActivityLogger>();
        services.Bind<ILiveEventsBackendServices, LiveEventsBackendServices>();
        services.Bind<IGuildEventsBackendServices, GuildEventsBackendServices>();
        services.Bind<ILiveEventScheduler, LiveEventScheduler>();
        services.Bind<ILiveEventUnlockCondition, LiveEventUnlockCondition>();
        services.Bind<ILiveEventsSynchronizer, LiveEventsSynchronizer>();
        services.BindAll<DeckLiveEventProvider>();
        services.BindAll<LiveEventsManager>().NonLazy();
        services.BindAll<GuildEventsManager>().NonLazy();
        services.BindAll<LiveEventsActionsNotifier>();
    }
}
