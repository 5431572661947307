namespace Game.Guides;

/// Asks for a guide; the source tells analytics from where.
public sealed record ShowGuideSignal(GuideDataObject Guide, string Source);
