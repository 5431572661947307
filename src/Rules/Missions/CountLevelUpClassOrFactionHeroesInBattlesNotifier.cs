using Game.Battles;
using Game.Characters;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Missions;

public sealed class CountLevelUpClassOrFactionHeroesInBattlesNotifier(ILocalPlayerProvider localPlayerProvider, IPlayerSideQuestManager sideQuestManager)
    : ICountLevelUpClassOrFactionHeroesInBattlesNotifier
{
    readonly List<(ICharacter Hero, int Level)> before = [];

    /// Remembers the levels of the party's heroes before they gain experience, so that their new levels can be counted for quests afterwards. Uses the
    /// player's own heroes, since the battle may use copies, which gain no experience.
    public void CapturePreRewardsState(BattleInfo battleInfo)
    {
        before.Clear();
        if (localPlayerProvider.LocalPlayer is not { } player)
        {
            BugsnagWrapper.Breadcrumb("CapturePreRewardsState: No player available! Can't gather party data to analyze.");
            return;
        }
        foreach (var fighter in battleInfo.localPlayerStartingArmy)
            if (player.GetCharacterBySerialId(fighter.SerialId) is { } hero) before.Add((hero, hero.Level));
    }

    public void AnalyzeAndNotifyPostBattleState()
    {
        if (before.Count == 0)
        {
            VududuzLogger.LogReportedError("AnalyzeAndNotifyPostBattleState: No characters in buffer. Can't calculate level-ups.");
            return;
        }
        sideQuestManager.NotifyCountMission(new CountMissionBattlesLevelUpPayload(Gained(hero => hero.ClassId), Gained(hero => hero.Faction)));
    }

    Dictionary<T, int> Gained<T>(Func<ICharacter, T> kindOf) where T : notnull =>
        before.GroupBy(entry => kindOf(entry.Hero)).ToDictionary(entries => entries.Key, entries => entries.Sum(entry => entry.Hero.Level - entry.Level));
}
