using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Missions;

sealed class MissionsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IPlayerActionsCountManager, PlayerActionsCountManager>();
        services.Bind<IMapper, MissionGoalDTOToMissionGoalMapper>();
        services.BindAll<RecentQuestsActivityLogger>();
        services.Bind<IQuestIdSpriteProvider, QuestIdSpriteProvider>();
        services.Bind<QuestAvailabilityFilter>();
        services.Bind<QuestManager>();
        services.Bind<QuestListDependencies>();
        services.Bind<MissionRewardClaimer>();
        // Knows its lists before the new day begins, and draws them before other features look.
        if (!services.Has<IPlayerSideQuestManager>()) services.BindAll<PlayerSideQuestManager>().At(187);
        services.Bind<ICountLevelUpClassOrFactionHeroesInBattlesNotifier, CountLevelUpClassOrFactionHeroesInBattlesNotifier>();
        services.Bind<BattlePassBattleCompletedHandler>().NonLazy();
    }
}
