using System.Text.RegularExpressions;
using Game.Campaign;
using Game.Stages;

namespace Game.Leaderboards;

/// Identifies the leaderboard of a stage and difficulty. Not every stage has one.
public readonly partial record struct StageLeaderboardKey(string stageId, SagaDifficulty difficulty)
{
    public static StageLeaderboardKey? TryCreate(IStageData? stageData, SagaDifficulty difficulty)
    {
        if (ToBoardStageId(stageData?.StageID) is not { Length: > 0 } boardKey) return null;
        var hasLeaderboard = DungeonStageRegex().IsMatch(boardKey) || PhantomStageRegex().IsMatch(boardKey)
            || (difficulty <= SagaDifficulty.Hard
                ? VazovidiStageRegex().IsMatch(boardKey) : difficulty == SagaDifficulty.UltraNightmare && CampaignStageRegex().IsMatch(boardKey));
        return hasLeaderboard ? new(boardKey, difficulty) : null;
    }

    /// The id under which the leaderboard of this stage is stored. A level of the Phantom Portals can have the id of a dungeon level or that of a portal
    /// level; both lead to the same leaderboard. All other ids are returned unchanged.
    public static string? ToBoardStageId(string? stageId)
    {
        if (string.IsNullOrEmpty(stageId)) return stageId;
        var phantom = PhantomDungeonIdRegex().Match(stageId);
        if (!phantom.Success) phantom = PhantomPortalIdRegex().Match(stageId);
        return phantom.Success ? $"PhantomStage-{phantom.Groups[1]}-{phantom.Groups[2]}" : stageId;
    }

    [GeneratedRegex(@"^DungeonStage-[A-Za-z0-9]+-\d+$")] private static partial Regex DungeonStageRegex();
    [GeneratedRegex(@"^PhantomStage-[A-Za-z0-9]+-\d+$")] private static partial Regex PhantomStageRegex();
    [GeneratedRegex(@"^DungeonStage-Phantom([A-Za-z]+)-(\d+)$")] private static partial Regex PhantomDungeonIdRegex();
    [GeneratedRegex(@"^PhantomStage-([A-Za-z]+)Portal-(\d+)$")] private static partial Regex PhantomPortalIdRegex();
    [GeneratedRegex(@"^CampaignStage-E\d+-S\d+$")] private static partial Regex CampaignStageRegex();
    [GeneratedRegex(@"^VazovidiStage-C\d+-(Boss|Tower)-\d+$")] private static partial Regex VazovidiStageRegex();
}
