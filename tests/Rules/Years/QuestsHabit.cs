using Game.Missions;
using Game.Passes;

namespace Tests.Years;

/// Takes what quests of all lists and passes bring.
sealed class QuestsHabit : Habit
{
    static readonly SideQuestType[] lists = [.. Enum.GetValues<SideQuestType>().Where(type => type is not (SideQuestType.Lifetime or SideQuestType.Event or SideQuestType.Tournament or SideQuestType.Obsolete))];

    public override int Order => 80;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        var (quests, claims) = (lord.Get<IPlayerSideQuestManager>(), lord.Get<MissionClaims>());
        foreach (var type in lists)
        {
            // A claimed quest may open the next.
            for (var tries = 0; tries < 30 && quests.GetActiveSideQuests(type, []).Find(quest => quest.status == QuestStatus.Completed && claims.Claim(quest) != null) != null; tries++) { }
            if (quests.HasUnclaimedCompleteAllQuest(type)) claims.ClaimAll(type);
            for (var section = 0; section < quests.GetProgressionSectionsCount(type); section++) claims.ClaimSection(section, type);
            claims.TryBeginNextChapter(type);
        }
        foreach (var pass in lord.Get<IReadOnlyList<IBattlePassManager>>().Where(pass => pass.IsCurrentCycleAvailable))
            if (pass.HasRewardsToCollect()) lord.Get<BattlePassRewardsCollectionHandler>().CollectAllEligibleRewards(pass.PassType);
    });
}
