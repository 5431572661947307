using Game.Rewards.Grants;
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.LiveEvents;

sealed class LiveEventsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IMapper, LiveEventDataMapper>();
        services.Bind<RewardGrant, LiveEventPassGrant>();
        services.Bind<ILiveEventsActionsNotifier, NoLiveEventPoints>();
    }
}
