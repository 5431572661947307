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
        // The order ensures that the lists of quests are known before a new day begins, and created before other features read them.
        if (!services.Has<IPlayerSideQuestManager>()) services.BindAll<PlayerSideQuestManager>().WithOrder(187);
        services.Bind<ICountLevelUpClassOrFactionHeroesInBattlesNotifier, CountLevelUpClassOrFactionHeroesInBattlesNotifier>();
        services.Bind<BattlePassBattleCompletedHandler>().NonLazy();
    }
}
