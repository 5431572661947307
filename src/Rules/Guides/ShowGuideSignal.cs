namespace Game.Guides;

/// Opens a guide. Source is reported to analytics.
public sealed record ShowGuideSignal(GuideDataObject Guide, string Source);
