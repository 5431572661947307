/*
 * Replays a saved battle from its recorded decisions and compares the new log with the saved one.
 * The exit code is 0 if they agree, otherwise 1.
 */
using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.StaticData;
using Tests.Battles;

static class BattleReplay
{
    [Benchmark("battle replay", "simulates the battle.json of a support mail, and checks whether it has the same result")]
    public static int Print(string file)
    {
        var save = BattleSave.TryLoadBattleSaveFile(file) ?? throw new InvalidDataException($"There is no battle in {file}");
        using var battles = new ContentBattles(GameContentLoader.Load());
        var battle = battles.Restore(save);
        using var engine = new BattleEngine(battle, new() { Automated = new AutomatedBattlePlayerActionManager(battle, save.Decisions) });
        engine.Run().GetAwaiter().GetResult();

        // The first line is the title, in the player's language.
        var log = battle.Log.GetLog().Split('\n');
        var same = 1 + log.Zip(save.Log).Skip(1).TakeWhile(lines => lines.First == lines.Second).Count();
        Console.WriteLine(string.Join('\n', log));
        Console.WriteLine(same == save.Log.Count ? $"All {same} saved lines are the same." : $"Line {same + 1} was: {save.Log[same]}");
        return same == save.Log.Count ? 0 : 1;
    }
}
