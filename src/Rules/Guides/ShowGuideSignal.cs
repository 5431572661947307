namespace Game.Guides;

/// Opens a guide, which gives the player advice about an enemy or an event. Source tells analytics where it was opened.
public sealed record ShowGuideSignal(GuideDataObject Guide, string Source);
