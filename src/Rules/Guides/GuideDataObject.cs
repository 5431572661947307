using Infrastructure.Localization;

namespace Game.Guides;

/// Advice for the player, topic by topic.
public sealed class GuideDataObject
{
    public string guideTitle { get; init; } = "";
    public IReadOnlyList<GuideTopicDataObject> topics { get; init; } = [];

    public string GuideTitle => guideTitle == "" ? "" : guideTitle.Translate();
}

/// How a stage is won. It may be the guide to one of its enemies, too.
public sealed class StageGuideDataObject
{
    public int LinkedCharacterId { get; init; }
    public required GuideDataObject GuideData { get; init; }
}
