using Game.StaticData;
using Infrastructure.Content;

namespace Game.Campaign;

/// A difficulty opens when nothing is left to win on the one before, so that is where it must be announced.
sealed class MilestonesCheck(IGameStaticDataContainer content) : IContentCheck
{
    public IEnumerable<string> Mistakes()
    {
        var last = content.Campaign.Indices.LastOrDefault(episode => episode.IsAvailable);
        if (last?.GetStageAddress(last.stagesAmount) is { } id && id != content.Milestones.SagaDifficultyUnlockStage)
            yield return $"campaign/milestones.json: sagaDifficultyUnlockStage must be the last stage of the campaign, \"{id}\"";
    }
}
