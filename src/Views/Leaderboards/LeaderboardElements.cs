using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Leaderboards;

/// The objects of a leaderboard: the list, the player's own row below it, and the message that is shown if it can't be loaded.
public sealed record LeaderboardVisuals(SceneObject Board, SmartScroll smartScroll,
    LiveEventLeaderboardItemView localPlayerScoreView, SceneObject errorContainer, Label errorText)
{
    public const float OwnRow = LiveEventLeaderboardItemView.Height + 16;

    /// Shows or hides the player's own row below the leaderboard.
    public void Show(bool ownRow)
    {
        var below = ownRow ? OwnRow : 0;
        Board.Fill(sides: 0, ends: below / 2).Move(y: below / 2);
        localPlayerScoreView.Object.SetActive(ownRow);
    }
}

public static class LeaderboardElements
{
    extension(ISceneElement parent)
    {
        /// Creates a leaderboard that fills its parent. scoreIcon is shown beside all scores.
        public LeaderboardVisuals Leaderboard(string scoreIcon, bool isOnDark = false)
        {
            var list = parent.Child("Board").Fill();
            var errorState = parent.EmptyState("trophy", "", out var errorText, isOnDark).Hidden();
            return new(
                list, list.SmartScroll(spacing: 6, LiveEventLeaderboardItemView.Template(scoreIcon)).Fill(),
                LiveEventLeaderboardItemView.Build(parent.Child("Own").DockBottom(LeaderboardVisuals.OwnRow).Child("Row"), scoreIcon).Hidden(),
                errorState, errorText);
        }
    }
}
