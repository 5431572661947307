/*
 * Holds the size of a stage's leaderboard and the translated text for a victory's rank.
 */
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class StageLeaderboard
    {
        public const int BOARD_SIZE = 10;

        public static string VictoryRank(int rank) => "Completion.StageLeaderboardRank.Worldwide".Translate(("Rank", rank));
    }
}
