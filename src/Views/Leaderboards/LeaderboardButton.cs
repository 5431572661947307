/*
 * Adds a leaderboard button to the victory screen and a line with the rank reached. Loaded works
 * out the board of the battle. The rank then comes from OnRunRanked, or from a lookup half a
 * second later if it arrived earlier, and Tell keeps the two ways from adding the line twice.
 */
using Engine;
using Game.Completion;
using Game.Completion.Results;
using Game.Kit;
using Game.Wording;
using Infrastructure.Waiting;

namespace Game.Leaderboards;

/// After a victory on a stage with a board: the way there, and beside the time the place that it has reached, as soon as the server has told it.
sealed class LeaderboardButton(IStageLeaderboardDialogUIController boards, StageLeaderboardRunPoster runs, FrameLoop loop) : IResultAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("Leaderboard", "trophy", Palette.Blue);
        // key is the board of the current result, or null if it has none; told is the board whose
        // rank is already shown.
        StageLeaderboardKey? key = null, told = null;
        // The button is active only while key is set, so a click finds a value.
        button.Clicked += () => boards.Show(default, state: new StageLeaderboardView.State(key!.Value)).Forget();
        result.Loaded += payload =>
        {
            told = null;
            key = payload is { ViewState: CompletionScreenViewState.StageCompletion, Battle: { IsQuickBattle: false } battle }
                ? StageLeaderboardKey.TryCreate(battle.StageData, battle.difficulty) : null;
            button.Object.SetActive(key != null);
            loop.Later(.5, () =>
            {
                if (key is { } board && runs.TryGetLatestRank(board, out var rank, out _)) Tell(rank);
            }, unscaled: true);
        };
        runs.OnRunRanked += TellIfShown;
        // Ends the subscription with the screen, so the poster doesn't keep calling a destroyed
        // result.
        result.DestroyToken.Register(() => runs.OnRunRanked -= TellIfShown);

        void TellIfShown(StageLeaderboardKey board, int rank, long timeMs)
        {
            if (board == key) Tell(rank);
        }

        void Tell(int rank)
        {
            if (!button.IsOn || told == key) return;
            told = key;
            result.titleAreaView.AddLine(new(GameConsts.StageLeaderboard.VictoryRank(rank), null, "trophy"));
        }
    }
}
