using Infrastructure.Content;

namespace Game.Guides;

/// Provides the guides for a game mode's stages. Each is then also shown in the details of the enemy that it is about.
public interface IStageGuideProvider
{
    IEnumerable<StageGuideDataObject> All { get; }
}

sealed class BossGuideProvider(Rows<BossGuide> guides) : IStageGuideProvider
{
    public IEnumerable<StageGuideDataObject> All => guides.Values.Select(guide => guide.StageGuide);
}
