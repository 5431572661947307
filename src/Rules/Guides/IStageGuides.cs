using Infrastructure.Content;

namespace Game.Guides;

/// The guides of a mode's stages. If a mode binds this, the cards of the characters in the guides show them, too.
public interface IStageGuides
{
    IEnumerable<StageGuideDataObject> All { get; }
}

sealed class BossGuides(Rows<BossGuide> guides) : IStageGuides
{
    public IEnumerable<StageGuideDataObject> All => guides.Values.Select(guide => guide.StageGuide);
}
