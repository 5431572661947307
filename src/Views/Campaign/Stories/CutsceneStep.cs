using Infrastructure.Localization;

namespace Game.Campaign.Stories;

/// One picture of a story: who and what stands on the shore of a land, as "boss 360,980 300", and what is told of it.
/// A figure is as high as its number says; "boss", "front" and "back" are the episode's enemies.
public sealed record CutsceneStep(string LocalizationKey, string[] Props, string[] Figures)
{
    public string Text => LocalizationKey.Translate();
}
