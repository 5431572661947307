using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Missions;

sealed class MissionsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IPlayerActionsCountManager, PlayerActionsCountManager>();
        services.Bind<IMapper, MissionGoalDTOToMissionGoalMapper>();
        services.Bind<MissionClaims>();
        if (!services.Has<IPlayerSideQuestManager>()) services.BindAll<NoMissions>();
    }
}
