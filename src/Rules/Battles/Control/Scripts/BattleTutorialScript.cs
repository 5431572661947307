using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.StaticData;
using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// The tutorial script of a battle, if it has one, and whether the player has completed it.
public sealed class BattleTutorialScript
{
    readonly List<TutorialType> completed;

    public BattleTutorialScript(BattleInfo battleInfo, ILocalPlayerProvider players)
    {
        completed = players.LocalPlayer?.data.GetSagaProgressData(SagaDifficulty.Normal).completedTutorialsId ?? [];
        Script = battleInfo.StageData is { } stage ? DataLoader.Table<ScriptedBattlesDataObject>().GetScriptedBattleData(stage.StageID) : null;
        var doesPartyFit = Script is not { validParty: [_, ..] party } || party.SequenceEqual(battleInfo.localPlayerStartingArmy.Select(hero => hero.BaseId));
        // No tutorial for players who have already won this stage or have another party.
        if (battleInfo.DidCompleteBefore || !doesPartyFit) MarkScriptedBattleAsComplete();
        if (battleInfo.DidCompleteBefore || !doesPartyFit || IsCompleted) Script = null;
    }

    public ScriptedBattleData? Script { get; }
    public bool IsCompleted => Script?.tutorialConfig is { isTutorialEnabled: true } tutorial && completed.Contains(tutorial.tutorialType);

    public void MarkScriptedBattleAsComplete()
    {
        if (Script?.tutorialConfig is { isTutorialEnabled: true } tutorial && !IsCompleted) completed.Add(tutorial.tutorialType);
    }
}
