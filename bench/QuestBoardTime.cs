/*
 * Opens the notice board repeatedly in a grown kingdom and times it up to the first drawn frame,
 * then claims the daily quests on the board that the last round left open. For a claim, the
 * slowest of the frames that follow is what counts, because a single long frame is visible as a
 * stutter.
 */
using Engine.Platform;
using Game.Missions;
using Game.Missions.List;
using Game.Screens;
using static SceneTime;

/// Measures the main thread's time for the notice board, without rendering.
static class QuestBoardTime
{
    const int Rounds = 40;

    [Benchmark("missions screen", "measures how long the notice board takes to open, and the longest frame of claiming a reward")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        var (board, stack, quests) = (kingdom.Get<MissionsListUIController>(), kingdom.Get<IScreensStackManager>(), kingdom.Get<IPlayerSideQuestManager>());
        var times = Enumerable.Range(0, Rounds).Select(_ =>
        {
            // Closing and the pause come before the timed part, so a round measures just the
            // opening.
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return Time(() =>
            {
                game.Run(() => board.Open(state: 0));
                DrawingTime.Step(game);
            });
        }).ToList();
        Console.WriteLine($"milliseconds to open the quests: {Median(times):0.0} (goal 50), the first time with their pictures {times[0]:0}");

        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        var longest = new List<double>();
        foreach (var quest in quests.GetActiveSideQuests(SideQuestType.DailyTemplate, []).Where(quest => quest.status != QuestStatus.Claimed))
        {
            // The status is set by hand, which makes the quest claimable without playing it.
            quest.status = QuestStatus.Completed;
            // The row must be on the open board, or First throws.
            var row = game.Scene.Root.GetAll<MissionsListItem>(includeInactive: false).First(row => row.Quest == quest);
            // The click is posted to the loop instead of being called here, so its work falls into
            // a measured frame.
            game.Scene.Loop.Post(_ => row.OnActionButtonClicked!(quest), null);
            longest.Add(Enumerable.Range(0, 120).Max(_ => Time(() => DrawingTime.Step(game))));
        }
        Console.WriteLine($"the longest frame of a claim: {Median(longest):0.0} ms (goal 33), of all {longest.Count} {longest.Max():0.0}");
    }
}
