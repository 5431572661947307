using Infrastructure.Content;

namespace Game.Guides;

/// Guides to the stages of a mode. Who binds them lets the cards of those whom they are about show them too.
public interface IStageGuides
{
    IEnumerable<StageGuideDataObject> All { get; }
}

sealed class BossGuides(Rows<BossGuide> guides) : IStageGuides
{
    public IEnumerable<StageGuideDataObject> All => guides.Values.Select(guide => guide.StageGuide);
}
