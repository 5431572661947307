/*
 * Supplies the samples of the quest board and of the Go menu for the scene tests. Each sample
 * pairs a scene with a function that brings the game into a state and returns the signal the scene
 * is opened with. Progress is made through the quest manager, so the board shows what the game
 * itself has counted.
 */
using Game.Missions;
using Game.Missions.List;
using Game.Players.Energy;
using Game.QuickGo;
using Tests.Screens;
using static Game.Missions.SideQuestType;

namespace Tests.Missions;

public sealed class MissionsSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(MissionsListScene.Name, InTheMiddle),
        new(MissionsListScene.Name, ClaimAll) { Name = "MissionsListScene-All" },
        new(MissionsListScene.Name, _ => new ShowMissionsListSignal(TabIndex: 3)) { Name = "MissionsListScene-Path" },
        new(QuickGoMenuScene.Name, game => new ShowQuickGoMenuSignal(
            [.. Enum.GetValues<GoOptionType>().Select(type => game.Kingdom.Get<GoActionCreator>().CreateOption(type, () => { })).OfType<QuickGoMenuOption>()])),
    ];

    /// Completes some quests, and claims one.
    static object InTheMiddle(PlayedGame game)
    {
        var quests = game.Kingdom.Get<IPlayerSideQuestManager>();
        quests.PlayerSpentEnergy(IPlayerEnergyManager.EnergyType.PVE, 70);
        quests.PlayerPerformedSummon(3);
        quests.PlayerHeroLevelUp(2);
        // The login quest is claimed only if the day has one, so the sample also works with a day
        // without it.
        if (quests.GetMissionWithId(MissionType.Login, DailyTemplate, null) is { } login) game.Kingdom.Get<MissionRewardClaimer>().Claim(login);
        return new ShowMissionsListSignal();
    }

    static object ClaimAll(PlayedGame game)
    {
        // Sets the status directly, without giving out rewards, to reach the board on which
        // nothing is left to claim.
        foreach (var quest in game.Kingdom.Get<IPlayerSideQuestManager>().GetActiveSideQuests(DailyTemplate, [])) quest.status = QuestStatus.Claimed;
        return new ShowMissionsListSignal();
    }
}
