/*
 * Holds the progress that a regular player has reached by certain days. The shares that build a
 * grown player read their targets from a row, and GrownPlayerTests checks the finished save
 * against the same row.
 */
using Game.Campaign;
using static Game.Campaign.SagaDifficulty;

namespace Tests.Players;

/// The progress of a regular player on a day, according to the first table of docs/economy.md. The stage is the last one won.
sealed record Pace(int Day, int PlayerLevel, (SagaDifficulty Difficulty, int Episode, int Stage) Campaign,
    (int Level, int Rank, int Ascension) BestFive, (int Rank, int Level) Gear, int Castle, int Heroes, int Dragons, int StageGold)
{
    /// <summary>
    /// For day 30, GrownPurse takes level 40 and gives 40 * 2800 = 112000 gold.
    /// </summary>
    static readonly Pace[] days =
    [
        new(1, 14, (Normal, 3, 9), (15, 2, 0), (1, 3), Castle: 4, Heroes: 13, Dragons: 0, StageGold: 710),
        new(7, 25, (Normal, 7, 11), (36, 3, 1), (1, 8), Castle: 9, Heroes: 45, Dragons: 1, StageGold: 1500),
        new(30, 40, (Hard, 6, 1), (71, 4, 2), (2, 8), Castle: 13, Heroes: 70, Dragons: 10, StageGold: 2800),
        new(180, 82, (Nightmare, 9, 1), (149, 5, 5), (5, 12), Castle: 20, Heroes: 92, Dragons: 18, StageGold: 6500),
        new(365, 100, (UltraNightmare, 6, 1), (193, 6, 6), (6, 15), Castle: 20, Heroes: 104, Dragons: 19, StageGold: 7500),
    ];

    /// <summary>
    /// Finds exact days only: day 8 throws and does not fall back on day 7.
    /// </summary>
    public static Pace Of(int day) => Array.Find(days, pace => pace.Day == day)
        ?? throw new ArgumentException($"There are players of the days {string.Join(", ", days.Select(pace => pace.Day))}.", nameof(day));
}
