using Infrastructure.Localization;

namespace Game.Campaign.Stories;

/// A picture of a story with its text. Props and figures are written "boss 360,980 300": name, position and size. "boss", "front" and "back" are the
/// episode's enemies.
public sealed record CutsceneStep(string LocalizationKey, string[] Props, string[] Figures)
{
    public string Text => LocalizationKey.Translate();
}
