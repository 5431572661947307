/*
 * Puts a button for the stage's leaderboard on the completion screen and shows the player's rank
 * beside it. The result and the rank can arrive in either order, so both events call ShowRankSoon,
 * which checks after a delay whether everything needed is there. The handlers share `key`, the
 * board of the current result, and `reported`, the board whose rank has been shown.
 */
using Engine;
using Game.Completion;
using Game.Completion.Results;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Waiting;

namespace Game.Leaderboards;

/// Adds a button for the stage's leaderboard to the result of a victory. When the server has sent the player's rank, a tooltip shows it.
sealed class ResultScreenLeaderboardButton(
    IStageLeaderboardDialogUIController boards, StageLeaderboardRunPoster runs, IInfoTooltipManager tooltips, FrameLoop loop) : IResultScreenAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("Leaderboard", "trophy", Palette.Blue);
        StageLeaderboardKey? key = null, reported = null;
        // Relies on the Loaded handler below, which hides the button whenever there is no key.
        button.Clicked += () => boards.Show(default, state: new StageLeaderboardView.State(key!.Value)).Forget();
        result.Loaded += payload =>
        {
            // Cleared for each result, so that a second victory on the same stage shows its rank
            // too.
            reported = null;
            key = payload is { ViewState: CompletionScreenViewState.StageCompletion, Battle: { IsQuickBattle: false } battle }
                ? StageLeaderboardKey.TryCreate(battle.StageData, battle.difficulty) : null;
            button.Object.SetActive(key != null);
            ShowRankSoon();
        };
        runs.OnRunRanked += OnRunRanked;
        // Ends the subscription with the screen, as `runs` would otherwise keep calling a handler
        // for a destroyed button.
        result.DestroyToken.Register(() => runs.OnRunRanked -= OnRunRanked);

        void OnRunRanked(StageLeaderboardKey board, int rank, long timeMs)
        {
            if (board == key) ShowRankSoon();
        }

        // Shows the player's rank in a tooltip, when the buttons have been placed.
        void ShowRankSoon() => loop.Later(.5, () =>
        {
            // All this may have changed during the delay. If a condition fails, `reported` stays
            // as it was, so a later call can still show the rank.
            if (key is not { } board || reported == key || !button.IsOn || !result.IsFocused || !runs.TryGetLatestRank(board, out var rank, out _)) return;
            reported = key;
            tooltips.ShowTooltipUsingPayload(new(button.Object, new()
            {
                Description = GameConsts.StageLeaderboard.VictoryRank(rank),
                WidthOverride = 290,
                AllowHeaderDivider = false,
                IsBrief = true,
            }));
        }, unscaled: true, result.DestroyToken);
    }
}
