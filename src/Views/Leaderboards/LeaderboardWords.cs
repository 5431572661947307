using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Leaderboards;

/// What a LeaderboardView fills.
public sealed record LeaderboardParts(SmartScroll smartScroll, LiveEventLeaderboardItemView localPlayerScoreView, SceneObject errorContainer, Label errorText);

public static class LeaderboardWords
{
    extension(IPlaced at)
    {
        /// Fills its place: the list, and the player's own row below it. The icon stands beside all points.
        public LeaderboardParts Leaderboard(string scoreIcon, bool isOnDark = false)
        {
            const float own = LiveEventLeaderboardItemView.Height + 16;
            var list = at.Child("Board").Fill(sides: 0, ends: own / 2).Move(y: own / 2);
            var trouble = at.Nothing("trophy", "", isOnDark).Hidden();
            return new(
                list.SmartScroll(spacing: 6, LiveEventLeaderboardItemView.Template(scoreIcon)).Fill(),
                LiveEventLeaderboardItemView.Build(at.Child("Own").Foot(own).Child("Row"), scoreIcon).Hidden(),
                trouble, trouble.GetAll<Label>(includeInactive: true).Single());
        }
    }
}
