using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Leaderboards;

/// What a LeaderboardView fills.
public sealed record LeaderboardViewParts(SceneObject Board, SmartScroll smartScroll,
    LiveEventLeaderboardItemView localPlayerScoreView, SceneObject errorContainer, Label errorText)
{
    public const float OwnRow = LiveEventLeaderboardItemView.Height + 16;

    /// Without a row of the player's own the list goes down to the end.
    public void Show(bool ownRow)
    {
        var below = ownRow ? OwnRow : 0;
        Board.Fill(sides: 0, ends: below / 2).Move(y: below / 2);
        localPlayerScoreView.Object.SetActive(ownRow);
    }
}

public static class LeaderboardExtensions
{
    extension(ISceneElement at)
    {
        /// Fills its place: the list, and the player's own row below it. The icon stands beside all points.
        public LeaderboardViewParts Leaderboard(string scoreIcon, bool isOnDark = false)
        {
            var list = at.Child("Board").Fill();
            var trouble = at.Nothing("trophy", "", isOnDark).Hidden();
            return new(
                list, list.SmartScroll(spacing: 6, LiveEventLeaderboardItemView.Template(scoreIcon)).Fill(),
                LiveEventLeaderboardItemView.Build(at.Child("Own").Foot(LeaderboardViewParts.OwnRow).Child("Row"), scoreIcon).Hidden(),
                trouble, trouble.GetAll<Label>(includeInactive: true).Single());
        }
    }
}
