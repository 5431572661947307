using Infrastructure.Content;

namespace Game.Guides;

/// Provides the guides for a game mode's stages, which explain how to defeat certain enemies. Each guide is also shown in the details of its enemy.
public interface IStageGuideProvider
{
    IEnumerable<StageGuideDataObject> All { get; }
}

sealed class BossGuideProvider(Rows<BossGuide> guides) : IStageGuideProvider
{
    public IEnumerable<StageGuideDataObject> All => guides.Values.Select(guide => guide.StageGuide);
}
