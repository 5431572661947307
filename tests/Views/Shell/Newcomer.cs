using Xunit;

namespace Tests.Shell;

/// A new player at a desktop who follows dialogs and hands in the real program, and otherwise clicks on the most obvious element.
sealed class Newcomer(WholeGame game)
{
    /// The last text of the tutorials, and the first stage of the second land.
    public const string Farewell = "You know the way now*", SecondLand = "Stage 2-1*";

    public const string Speech = "Touch";
    const string Hand = "hand", Home = "MainBattleButtonView";

    /// These texts identify lands and battles, in which he can act without anything to tap.
    const string Land = "Leave", Battle = "Auto";

    /// The elements that he clicks without guidance, by priority. In battles, he sometimes ends the turn.
    const string Nearest = "Around|TapToOpen|Collect|NextPage|HomeButton|Continue|Battle|Blocking|Blocker|x1@Auto|x2@Auto|Use|target", Moves = "step|hero|End turn";
    const int MovesInATurn = 16, LongestIdle = 16, MostDeeds = 3000;

    /// The window's size changes after this number of actions, whatever is open.
    const int DeedsInASize = 40;
    static readonly string[] sizes = ["1600 900", "1366 768", "500 1000"];

    /// Sequences of clicks that belong together, by a visible text. The last two are the dialogs after a defeat.
    static readonly (string Words, string Deeds)[] habits =
    [
        ("Who helps here?", "tap AllHeroesCell#{0}\nrest .5\ntry Cancel|Done\nrest 1"),
        ("Choose a hero to level up", "try OK|AllHeroesAltarCell\nrest 1"),
        ("Choose helpers*", "try Plus\nrest .5\ntry Plus\nrest .5\ntry Offer\nrest 2\ntry Continue\nrest 1\nkey Escape\nrest 1\ntry HomeButton"),
        ("Equip artifacts", "try Around\nrest 1\ntry Equip\nrest 2\ntry Equip best\nrest 1\nkey Escape\nrest 1\nkey Escape\nrest 1"),
        ("Level up your heroes", "try Around\nrest 1\ntry Level up\nrest 1"),
    ];
    const int MostWorkers = 6;

    int deeds;

    public void Begin() => game.Tell($"size {sizes[0]}\ntap I agree\ntap New game\n{WholeGame.Prologue}");

    /// Plays until this text is visible.
    public async Task PlayTo(string goal)
    {
        string[] signs = [goal, Speech, .. habits.Select(habit => habit.Words), Home, Hand, Land, Battle, "*"];
        for (var idle = 0; await game.See(signs) is var seen && seen != goal; deeds++)
        {
            Assert.True(deeds < MostDeeds, "The way has no end.");
            if (deeds % DeedsInASize == 0) game.Tell($"picture {Path.Combine(Picture.Folder, $"Newcomer-{deeds:0000}.png")}\nsize {sizes[deeds / DeedsInASize % sizes.Length]}");
            idle = seen == "*" ? idle + 1 : 0;
            var usual = seen == Home ? $"NextMission|{Home}" : $"{Nearest}|{(deeds % MovesInATurn == 0 ? "End turn" : Moves)}";
            game.Tell(Array.Find(habits, habit => habit.Words == seen) is { Deeds: { } several } ? string.Format(several, 1 + deeds % MostWorkers)
                : idle > 0 && idle % LongestIdle == 0 ? "key Escape\nrest 1"
                : $"try {Speech}|{Hand}|{usual}\nwalk on .3");
        }
    }
}
