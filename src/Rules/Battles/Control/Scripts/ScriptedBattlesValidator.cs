/*
 * Checks scripted battles without running them and returns each mistake as a line of text.
 * StageMistakes first compares the required party with the heroes available at that stage; only if
 * they fit does StepMistakes play the steps through against the number of enemies per wave.
 * SpeechMistakes checks the dialog lengths separately, and Mistakes also reports tutorial types
 * shared by several scripts.
 */
using Game.Shell;
using Game.Stages;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Content;
using static Game.Battles.Control.Scripts.ScriptableBattleAction;

namespace Game.Battles.Control.Scripts;

/// Checks the scripts of tutorial battles, which tell the player what to do: every step must be possible whatever the enemies do, and the player must be able
/// to act soon.
sealed class ScriptedBattlesValidator(ScriptedBattlesDataObject scripts, IntroStageData intro, IGameStaticDataContainer content) : IContentValidator
{
    const int MaxLines = 3, MaxStepsInARow = 10;

    public IEnumerable<string> Mistakes() =>
    [
        .. from script in scripts.scriptedBattleData
           from mistake in StageMistakes(script).Concat(SpeechMistakes(script.battleConfig))
           select $"battles/scripted-battles.json: {script.stageId}: {mistake}",
        .. from same in scripts.scriptedBattleData.GroupBy(script => script.tutorialConfig.tutorialType)
           where same.Count() > 1
           select $"battles/scripted-battles.json: several scripts are {same.Key}",
    ];

    IEnumerable<string> StageMistakes(ScriptedBattleData script)
    {
        if (script.stageId == intro.stageObject.StageID)
            return script.validParty.SequenceEqual(intro.characterId)
                ? StepMistakes(script, EnemiesPerWave(intro.stageObject)) : ["validParty must be the heroes of tutorials/prologue.json"];
        if (!content.Campaign.Stages.TryGetValue(script.stageId, out var stage)) return ["there is no such stage"];
        // Collects the recruits of the stages enumerated before this one, so a recruit of the
        // stage itself doesn't count. The order of Stages matters here.
        var roster = content.Campaign.Stages.Values.TakeWhile(earlier => earlier != stage)
            .Where(earlier => earlier.HasRecruit).Select(earlier => earlier.RecruitCharacterId);
        return script.validParty is [_, ..] party && !party.SequenceEqual(GameFlow.InitialParty.Concat(roster))
            ? ["validParty must be all who have joined so far, in that order"]
            : StepMistakes(script, EnemiesPerWave(stage));
    }

    static int[] EnemiesPerWave(CampaignStageData stage) => [.. stage.EnemyDefinition(default).Waves.Select(wave => wave.EnemyIds.Count)];

    /// <summary>
    /// Tracks the wave, the enemies left in it and the heroes who can still act. With two heroes
    /// and waves of 1 and 2 enemies, it starts at wave 0 with 1 enemy and 2 actors; a guaranteed
    /// kill leaves 0 enemies and begins wave 1 with 2 enemies and 2 actors. Two more kills make
    /// wave 2, equal to the number of waves, so any further step is a mistake.
    /// </summary>
    static IEnumerable<string> StepMistakes(ScriptedBattleData script, int[] enemiesPerWave)
    {
        var (wave, enemies, actors, stepsInARow) = (-1, 0, 0, 0);
        BeginWave();
        foreach (var (i, step) in script.battleConfig.actions.Index())
        {
            if (wave == enemiesPerWave.Length)
            {
                yield return $"step {i + 1} comes after the last wave";
                yield break;
            }
            if (actors == 0 && step.IsPositionAction) yield return $"step {i + 1} names a place after the enemies' turn, which may have changed it";
            stepsInARow = step.actionType == ActionType.FreePlayTillNextWave ? 0 : stepsInARow + 1;
            // Compares for equality so that a long run is reported once, at its 11th step.
            if (stepsInARow == MaxStepsInARow + 1) yield return $"more than {MaxStepsInARow} steps without a choice";
            switch (step.actionType)
            {
                case ActionType.FreePlayTillNextWave when wave == enemiesPerWave.Length - 1:
                    yield return $"step {i + 1} waits for a wave after the last one";
                    break;
                case ActionType.FreePlayTillNextWave:
                    BeginWave();
                    break;
                case ActionType.SkipTurn:
                    // The enemies act next, so a following step that names a place is reported.
                    actors = 0;
                    break;
                case ActionType.PerformAction or ActionType.PerformAllyAction:
                    actors--;
                    // Only guaranteed kills lower the count, since other attacks may leave the
                    // enemy alive.
                    if (step.isGuaranteedKillAction && --enemies == 0) BeginWave();
                    break;
            }
        }

        // An empty validParty allows any party, so only one actor is assumed. Past the last wave
        // the enemy count becomes 0.
        void BeginWave() => (wave, enemies, actors) = (wave + 1, enemiesPerWave.ElementAtOrDefault(wave + 1), Math.Max(1, script.validParty.Count));
    }

    static IEnumerable<string> SpeechMistakes(ScriptedBattleConfig script) =>
        from step in script.actions.Index() where step.Item.dialog.Count > MaxLines select $"step {step.Index + 1}: more than {MaxLines} lines at once";
}
