using Infrastructure.Content;

namespace Game.Guides;

/// The guides of a mode's stages. If a mode binds this, the cards of the characters in the guides show them, too.
public interface IStageGuideProvider
{
    IEnumerable<StageGuideDataObject> All { get; }
}

sealed class BossGuideProvider(Rows<BossGuide> guides) : IStageGuideProvider
{
    public IEnumerable<StageGuideDataObject> All => guides.Values.Select(guide => guide.StageGuide);
}
