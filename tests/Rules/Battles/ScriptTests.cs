/*
 * Plays the scripted battles through a Pupil and checks that the scripts can be followed to
 * victory. One test runs each script with many seeds and a party that has won the earlier stages;
 * the other plays one stage at two reading speeds and compares the battle's time.
 */
using Game.Battles;
using Game.Battles.Control.Scripts;
using Game.StaticData;
using Tests.Campaign;
using Xunit;
using static Game.Battles.Control.Scripts.ScriptableBattleAction;

namespace Tests.Battles;

/// Tests for the scripted battles of tutorials, with many random seeds.
public class ScriptTests
{
    const int Seeds = 1000;

    static readonly ScriptedBattlesDataObject scripts = RealContent.Tables.Table<ScriptedBattlesDataObject>();

    /// <summary>
    /// The cases come from the table itself, so a new script is tested without a change here.
    /// </summary>
    public static TheoryData<string> Stages => [.. scripts.scriptedBattleData.Select(script => script.stageId)];

    /// The intro battle has its own heroes.
    [Theory, MemberData(nameof(Stages))]
    public void Every_step_of_a_script_can_be_played_and_its_battle_is_won(string stageId)
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var (stages, newcomer) = (RealContent.Tables.Campaign.Stages, new Newcomer());
        // The party must be the one a player has on reaching this stage, so the stages before it
        // are won in order.
        if (stages.ContainsKey(stageId)) foreach (var earlier in stages.Values.TakeWhile(stage => stage.StageID != stageId)) newcomer.Win(earlier);
        // Free play asks for no click of its own, so those steps are left out of the number
        // compared with pupil.Clicks.
        var steps = scripts.GetScriptedBattleData(stageId)!.battleConfig.actions.Count(step => step.actionType != ActionType.FreePlayTillNextWave);
        var party = newcomer.Party;

        RandomBattle.ForSeeds(Seeds, seed =>
        {
            using var scope = DataLoader.Replace(RealContent.Tables);
            using var pupil = stages.TryGetValue(stageId, out var stage) ? Pupil.On(stage, party, seed) : Pupil.AtTheGate(seed);
            // The seed is part of both tuples only so that a failure shows which seed caused it.
            Assert.Equal((seed, BattleInfoResult.Victory, steps), (seed, pupil.Play(), pupil.Clicks));
        });
    }

    [Fact]
    public void Nobody_loses_time_by_reading()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var stages = RealContent.Tables.Campaign.Stages.Values;
        var newcomer = new Newcomer();
        newcomer.Win(stages.First());
        // Both runs share the stage, the party and seed 0, so the reading time is the only
        // difference between them.
        Assert.Equal(Time(secondsToRead: 0), Time(secondsToRead: 60));

        long Time(float secondsToRead)
        {
            using var pupil = Pupil.On(stages.ElementAt(1), newcomer.Party, seed: 0, secondsToRead);
            Assert.Equal(BattleInfoResult.Victory, pupil.Play());
            return pupil.Time;
        }
    }
}
